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
    public required Label Name { get; init; }
    public required AvatarDisplayView Portrait { get; init; }
    public required Label Score { get; init; }
    public required DisplayObject Cup { get; init; }

    /// <summary>In the place of the score, in a game without points.</summary>
    public required DisplayObject SecondCup { get; init; }

    public void BindPlayer(GamePlayer player, int place, int? score)
    {
        Object.IsActive = true;
        Name.Text = player.ShownName();
        Portrait.BindAvatar(player.Avatar);
        Score.Text = score?.ToString(CultureInfo.InvariantCulture) ?? "";
        Cup.IsActive = place == 1;
        SecondCup.IsActive = place == 1 && score == null;
    }
}
