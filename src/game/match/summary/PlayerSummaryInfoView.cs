using System.Globalization;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A player in the result, with the points that it brought, and a cup for who has won.</summary>
public sealed class PlayerSummaryInfoView : Component
{
    public required AvatarDisplayView Portrait { get; init; }
    public required DisplayObject Vip { get; init; }
    public required Label Name { get; init; }
    public required Label Level { get; init; }
    public required Label Points { get; init; }

    /// <summary>How far he was at the table.</summary>
    public required Label Score { get; init; }
    public required DisplayObject Cup { get; init; }
    public required DisplayObject Bubble { get; init; }

    /// <summary>In the bubble.</summary>
    public required Label Words { get; init; }

    public Player? Player { get; private set; }

    public void BindPlayer(Player player, bool hasWon, int points, int? score)
    {
        Player = player;
        Object.IsActive = true;
        Portrait.BindAvatar(player.Avatar);
        Vip.ShowVip(player);
        Name.Text = player.ShownName();
        Level.Text = $"{Trans.Labels.LEVEL} {LevelCalculator.CalculateLevel(player.Points + points)}";
        Points.Text = Trans.Winner.points_earned(points);
        Score.Text = score?.ToString(CultureInfo.InvariantCulture) ?? "";
        Score.Color = hasWon ? Palette.BrassLight : Palette.Mist;
        Cup.IsActive = hasWon;
    }

    public void Say(string text)
    {
        Words.Text = text;
        Bubble.IsActive = true;
        Bubble.Scale = 0.6f;
        Bubble.ScaleTo(1, Motion.Short, Ease.OutBack);
    }
}
