using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A row of the ranking after a match.</summary>
public sealed class RankingRowMatchSummaryInfoView : Component
{
    public const float UserWidth = 184;

    const float ShowTime = 3.5f;

    public required Label Position { get; init; }
    public required Label User { get; init; }
    public required Label Points { get; init; }
    public required Label Level { get; init; }

    /// <summary>Contains the level. The monthly ranking has none.</summary>
    public required DisplayObject Shield { get; init; }

    /// <summary>The background of the row that shows the player at this computer.</summary>
    public required DisplayObject HighLight { get; init; }
    public required Label RankingEarned { get; init; }

    public void BindHighscore(Highscore highscore, bool isMe, bool hasLevel)
    {
        Position.Text = "# " + MyUtils.NumberToPoints(highscore.Position);
        User.Text = highscore.Player.ShownName();
        User.MaxWidth = UserWidth;
        Points.Text = MyUtils.NumberToPoints(highscore.Points);
        Level.Text = $"{LevelCalculator.CalculateLevel(highscore.Points)}";
        Shield.IsActive = hasLevel;
        HighLight.IsActive = isMe;
        var color = isMe ? Palette.Ink : Palette.Ivory;
        (Position.Color, User.Color, Points.Color) = (color, color, color);
        RankingEarned.Object.IsActive = false;
        Object.IsActive = true;
    }

    /// <summary>
    /// Shows how many places the match has gained. The number stands at the end of the name, which is shortened for it.
    /// </summary>
    public void ShowEarned(long places)
    {
        var mark = RankingEarned.Object;
        RankingEarned.Text = "+" + MyUtils.NumberToPoints(places);
        User.MaxWidth = UserWidth - RankingEarned.Width - Measures.Near;
        (mark.IsActive, mark.Alpha, mark.Scale) = (true, 1, 0.1f);
        mark.ScaleTo(1, 0.5f, Ease.OutBack);
        var leave = mark.FadeTo(0, Motion.Long);
        leave.Delay = ShowTime;
    }
}
