/*
 * Shows one player's card in the result panel. The card is hidden until BindPlayer fills and
 * activates it, and BindPlayer also remembers the player, so that the panel can find the right
 * card for a message. Say can then show the message in the card's bubble.
 */
using System.Globalization;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A player in the result panel, with their place and the points earned.</summary>
public sealed class PlayerSummaryInfoView : Component
{
    const float BadgeSize = 38;

    public required AvatarDisplayView Portrait { get; init; }
    public required DisplayObject Vip { get; init; }
    public required Label Name { get; init; }
    public required Label Level { get; init; }
    public required Label Points { get; init; }

    /// <summary>The player's score in the match.</summary>
    public required Label Score { get; init; }

    /// <summary>Where the medal of the player's place hangs.</summary>
    public required DisplayObject Badge { get; init; }
    public required DisplayObject Bubble { get; init; }

    /// <summary>The text in the bubble.</summary>
    public required Label Words { get; init; }

    /// <summary>
    /// Null until BindPlayer runs, and then compared with the sender of a message.
    /// </summary>
    public Player? Player { get; private set; }

    public void BindPlayer(Player player, int place, int points, int? score)
    {
        Player = player;
        Object.IsActive = true;
        Portrait.BindAvatar(player.Avatar);
        Vip.ShowVip(player);
        Name.Text = player.ShownName();
        Level.Text = $"{Trans.Labels.LEVEL} {LevelCalculator.CalculateLevel(player.Points + points)}";
        Points.Text = Trans.Winner.points_earned(points);
        // Without a score the label is empty, while a score of 0 is shown as "0".
        Score.Text = score?.ToString(CultureInfo.InvariantCulture) ?? "";
        Score.Color = place == 1 ? Palette.BrassLight : Palette.Mist;
        // Adds a medal without removing an earlier one, so each card should be bound once.
        Badge.Add(Marks.Place(place, BadgeSize));
    }

    public void Say(string text)
    {
        Words.Text = text;
        Bubble.IsActive = true;
        // Starts small again each time, so a second message also pops up although the bubble is
        // already visible.
        Bubble.Scale = 0.6f;
        Bubble.ScaleTo(1, Motion.Short, Ease.OutBack);
    }
}
