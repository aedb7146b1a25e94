/*
 * Lays out one line of the ranking, with the place on the left, the player's badge in the middle
 * and the prize on the right. Create builds the parts for one player, and Show then updates
 * points, prize and place whenever the panel arranges its rows.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A player in the ranking of a tournament.</summary>
sealed class TournamentRow(PlayerInfoView badge, DisplayObject prize, Label prizeLabel) : Component
{
    public const float Width = 660, Step = Measures.RowHeight + 6;

    const float MarkWidth = 72, PrizeWidth = 148;

    int shownPosition;
    DisplayObject? mark;

    public static DisplayObject Create(Player player, bool isMe)
    {
        // The badge gets 660 - 72 - 148 = 440. Its centre at -38 makes it reach from -258 to 182,
        // exactly between the strips for place and prize.
        var badge = PlayerInfoView.Row(Width - MarkWidth - PrizeWidth).At((MarkWidth - PrizeWidth) / 2, 0);
        var info = badge.Get<PlayerInfoView>()!;
        info.BindPlayer(player);
        info.LevelText.Text = () => $"{Trans.Labels.LEVEL} {LevelCalculator.CalculateSlotsLevel(player.SlotsPoints)}";
        var prize = Marks.Coins("", PrizeWidth - 14, out var prizeLabel).At((Width - PrizeWidth) / 2 - 2, 0);
        var row = new TournamentRow(info, prize, prizeLabel);
        var ground = new Frame(Width, Measures.RowHeight, Measures.RoundSmall)
        {
            Color = isMe ? Palette.Lamp.WithAlpha(0x90) : new(0x48000000),
            BorderColor = isMe ? Palette.Brass : new(0x14FFFFFF),
        };
        return new DisplayObject(player.Username) { Components = { ground, row }, Children = { badge, prize } };
    }

    public void Show(int position, long points, long coins)
    {
        badge.RefreshExtraInfo(MyUtils.NumberToPoints(points));
        prize.IsActive = coins > 0;
        prizeLabel.Text = MyUtils.NumberToPoints(coins);
        // The mark is replaced only when the place changes. The first call always creates one,
        // because places count from 1 and the field starts at 0.
        if (position == shownPosition) return;
        shownPosition = position;
        mark?.Destroy();
        mark = Object.Add(new DisplayObject("Mark") { X = (MarkWidth - Width) / 2, Children = { RankingMark.Create(position) } });
    }
}
