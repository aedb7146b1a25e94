using System.Globalization;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A player in the summary, with the place and the score that he or she reached.</summary>
public sealed class PlayerSummaryView : Component
{
    public required Frame Card { get; init; }

    /// <summary>Portrait and name; they stand in the middle of the card in a game without points.</summary>
    public required DisplayObject Person { get; init; }

    public required Label Name { get; init; }
    public required AvatarDisplayView Portrait { get; init; }
    public required Label Score { get; init; }
    public required DisplayObject Cup { get; init; }

    public void BindPlayer(GamePlayer player, int place, int? score)
    {
        Object.IsActive = true;
        Name.Text = player.ShownName();
        Portrait.BindAvatar(player.Avatar);
        Score.Text = score?.ToString(CultureInfo.InvariantCulture) ?? "";
        Person.Y = score == null ? -32 : 0;
        bool isFirst = place == 1;
        Cup.IsActive = isFirst;
        (Card.BorderColor, Card.BorderWidth) = isFirst ? (Palette.Brass, 3) : (Palette.Edge, 2);
        Score.Color = isFirst ? Palette.BrassLight : Palette.Mist;
    }
}
