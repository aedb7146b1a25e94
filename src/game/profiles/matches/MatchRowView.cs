using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// A match in a list: the players, the result and the time. A click shows details, a click on a face the actions for that player.
/// </summary>
public sealed class MatchRowView : View
{
    const float VenueSize = 44, FaceSize = 46;

    readonly MatchInfo match;

    MatchRowView(MatchInfo match) => this.match = match;

    [Inject] public PlayerActions Actions { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    /// <param name="now">The server's current time.</param>
    /// <param name="whose">The player for whom the result is a win or a loss. Null for a running match.</param>
    public static DisplayObject Create(float width, MatchInfo match, DateTime now, Player? whose)
    {
        var view = new MatchRowView(match);
        var row = Buttons.Bed(width, Measures.RowHeight, view.SeeMatchInfo).Named(match.Id).With(view);
        // The venue of a running match needs more room than the result of an old one, in some languages even more.
        float sideWidth = match.IsOpen ? 190 : 150;
        float seatWidth = (width - sideWidth - VenueSize - 3 * Measures.Near) / Math.Max(1, match.Players.Count);
        // That player comes first, as in the score.
        foreach (var (i, player) in match.Players.OrderBy(player => player.UserId != whose?.UserId).Index())
            row.Add(view.Seat(player, seatWidth).At(Measures.Near + seatWidth * (i + 0.5f) - width / 2, 0));
        float sideX = (width - sideWidth) / 2 - 4;
        if (VenuePictures.CreateIcon(match.Venue.Name, VenueSize) is { } venue)
            row.Add(venue.At(sideX - (sideWidth + VenueSize) / 2 - 4, 0));
        if (match.IsOpen)
        {
            row.Add(Texts.Line(() => MatchTexts.Venue(match), Typography.Small, Palette.Ivory, sideWidth - 12).At(sideX, 11));
        }
        else
        {
            var outcome = MatchOutcome.Of(match, whose);
            string score = MatchTexts.Score(match, whose);
            row.Add(Marks.Chip(() => $"{outcome.Text()} {score}".TrimEnd(), outcome.Color, sideWidth - 6).At(sideX, 13));
        }
        row.Add(Texts.Line(() => MatchTexts.Ago(match, now), Typography.Caption, Palette.Mist, sideWidth - 12)
            .At(sideX, match.IsOpen ? -13 : -19));
        return row;
    }

    DisplayObject Seat(Player player, float width)
    {
        bool hasWon = MatchOutcome.HasWon(match, player);
        var face = Portraits.Face(FaceSize, ring: hasWon ? Palette.BrassLight : Palette.Faint);
        face.With(new TouchArea { Clicked = () => Actions.Offer(player), DoubleClicked = () => Actions.OfferAgain(player) })
            .With(new Button()).With(new SoundButtonView());
        var name = new Label
        {
            Style = Typography.Small,
            Color = hasWon ? Palette.BrassLight : Palette.Ivory,
            MaxWidth = width - FaceSize - 24,
            ShrinkToFit = true,
            Pivot = Pivots.Left,
        };
        var follower = new PlayerFollower(now =>
        {
            name.Text = now.ShownName();
            face.Get<AvatarDisplayView>()!.BindAvatar(now.Avatar);
        })
        { Player = player };
        return new DisplayObject("Seat").With(follower).With(
            face.At(FaceSize / 2 + 4 - width / 2, 0),
            new DisplayObject("Name") { X = FaceSize + 16 - width / 2, Components = { name } });
    }

    void SeeMatchInfo() =>
        PanelLoader.Go<MatchInfoView>(new AlphaPanelLoaderModel(MatchInfoView.RESOURCES_NAME)).BindMatch(match);
}
