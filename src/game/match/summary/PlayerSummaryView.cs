using System.Globalization;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A player in the summary panel, with their place and score.</summary>
public sealed class PlayerSummaryView : Component
{
    public const float BadgeSize = 54;

    public required Frame Card { get; init; }

    /// <summary>Head, name and level. In a game without points they fill the whole card.</summary>
    public required DisplayObject Person { get; init; }

    /// <summary>The portrait with its marks.</summary>
    public required DisplayObject Head { get; init; }

    public required Label Name { get; init; }
    public required Label Level { get; init; }
    public required AvatarDisplayView Portrait { get; init; }
    public required DisplayObject Vip { get; init; }
    public required Label Score { get; init; }

    /// <summary>Where the medal of the player's place hangs.</summary>
    public required DisplayObject Badge { get; init; }

    public void BindPlayer(GamePlayer player, int place, int? score)
    {
        Object.IsActive = true;
        Name.Text = player.ShownName();
        Portrait.BindAvatar(player.Avatar);
        // Guests who play offline and computer opponents have no account, and so no level.
        var person = player.Person ?? player;
        Level.Text = person.UserId.Length > 0 ? $"{Trans.Labels.LEVEL} {person.Level}" : "";
        Vip.ShowVip(person);
        Score.Text = score?.ToString(CultureInfo.InvariantCulture) ?? "";
        (Person.Y, Head.Y, Head.Scale) = score == null ? (-56, 94, 1.25f) : (0, 74, 1);
        Badge.Add(Marks.Place(place, BadgeSize));
        bool isFirst = place == 1;
        (Card.BorderColor, Card.BorderWidth) = isFirst ? (Palette.Brass, 3) : (Palette.Edge, 2);
        Score.Color = isFirst ? Palette.BrassLight : Palette.Mist;
    }
}
