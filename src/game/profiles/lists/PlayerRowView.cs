using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// A player in a list: the badge, the flag, and whether they are online, in a match or in another game. A click shows the actions
/// for the player.
/// </summary>
public sealed class PlayerRowView : View
{
    const float FlagWidth = 36, FlagPlace = 62;

    PlayerRowView() { }

    [Inject] public PlayerActions Actions { get; set; } = null!;
    [Inject] public Flags Flags { get; set; } = null!;

    public required Player Player { get; init; }
    public required Sprite Flag { get; init; }

    /// <param name="info">What the list is about, such as the player's points.</param>
    /// <param name="lead">Shown before the badge, such as a position in a ranking.</param>
    /// <param name="chosen">Called when the player is clicked, instead of showing the actions.</param>
    public static DisplayObject Create(
        float width, Player player, string info, DisplayObject? lead = null, Action<Player>? chosen = null, bool hasLevel = true)
    {
        const float height = Measures.RowHeight;
        float leadWidth = lead == null ? 0 : 74, badgeWidth = width - leadWidth - FlagPlace;
        var badge = PlayerInfoView.Row(badgeWidth);
        badge.Get<PlayerInfoView>()!.BindPlayer(player, info, hasLevel);
        badge.Get<PlayerInfoView>()!.TellOtherGame();
        var flag = new Sprite(Flags.ATLAS, "") { Width = FlagWidth, Height = FlagWidth * Flags.Shape };
        PlayerRowView view = null!;
        var row = Buttons.Bed(
            width, height, () => (chosen ?? view.Actions.Offer)(player), () => view.Actions.OfferAgain(player))
            .Named(player.Username).With(
            badge.At((leadWidth - FlagPlace) / 2, 0),
            new DisplayObject("Flag") { Components = { flag } }.At(width / 2 - FlagPlace / 2, 0));
        if (lead != null) row.Add(lead.At(leadWidth / 2 + 4 - width / 2, 0));
        var presence = new DisplayObject("Presence").At(leadWidth + 54 - width / 2, -19);
        var follower = new PlayerFollower(now =>
        {
            foreach (var old in presence.Children.ToArray()) old.Destroy();
            if (now.PlayerStatus.IsOnline())
                presence.Add(now.IsInOtherGame ? OtherGame(now.ZoneAlias) : Presence(now.PlayerStatus));
        })
        { Player = player };
        view = new() { Player = player, Flag = flag };
        return row.With(presence).With(view).With(follower).With(new PlayerInSight { Player = player });
    }

    /// <summary>A green dot for a player who is free, a cue for one in a match.</summary>
    static DisplayObject Presence(PlayerStatusDto status)
    {
        float size = status.IsPlaying() ? 24 : 16;
        var light = new DisplayObject("Online")
        {
            Components =
            {
                new Frame(size, size, size / 2)
                {
                    Color = status.IsPlaying() ? Palette.Brass : Palette.Green,
                    BorderColor = Palette.Night,
                    BorderWidth = 2.5f,
                },
            },
        };
        return status.IsPlaying() ? light.With(Icons.Create(Icons.Cue, 15, Palette.Ink)) : light;
    }

    /// <summary>A ball of the game that the player is in.</summary>
    static DisplayObject OtherGame(string zone)
    {
        const float size = 24;
        string ball = zone switch
        {
            GameZone.EightBall => TablePictures.Ball(8),
            GameZone.NineBall => TablePictures.Ball(9),
            _ => TablePictures.PlayerBall1,
        };
        return new DisplayObject("Other Game")
        {
            Components = { new Frame(size + 5, size + 5, size / 2 + 2.5f) { Color = Palette.Night } },
            Children = { new("Ball") { Components = { new Sprite(TablePictures.Atlas, ball) { Width = size, Height = size } } } },
        };
    }

    [PostConstruct]
    public void Init()
    {
        if (Player.CountryCode.Length > 0) Flag.Name = Flags.SpriteOf(Player.CountryCode);
        if (!Actions.IsMe(Player)) return;
        var frame = Object.Get<Frame>()!;
        (frame.Color, frame.BorderColor) = (Palette.Lamp.WithAlpha(0x90), Palette.Brass);
    }
}
