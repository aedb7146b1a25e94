/*
 * Shows one invitation award in either of two states: an offer with a progress bar and a count, or
 * a faded offer with a chip that marks it as received. Create builds both states at once, and
 * Render switches between them according to the invited friends and the player's gifts.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>The coins for a number of invited friends, and how many of them the player has invited.</summary>
public sealed class FacebookAwardView : Component
{
    public const float Width = 290, Height = 158;

    const float Inner = Width - 2 * Measures.Gap;

    readonly InvitationAward award;
    readonly DisplayObject offer, received;
    readonly ProgressBar bar;
    readonly Label count;

    FacebookAwardView(InvitationAward award)
    {
        this.award = award;
        // Positions are measured from the centre, so -Inner / 2 is the left edge. The bar leaves
        // 70 at the right for the count.
        const float coin = 52, textX = coin + 12 - Inner / 2, barWidth = Inner - 70;
        var progress = ProgressBar.Create(barWidth, 14).At((barWidth - Inner) / 2, -46);
        bar = progress.Get<ProgressBar>()!;
        count = new Label { Style = Typography.Small with { EvenDigits = true }, Color = Palette.Mist, Pivot = Pivots.Right };
        offer = new DisplayObject("Offer").With(
            Icons.Create(Icons.Coin, coin).At((coin - Inner) / 2, 22),
            Texts.Line(() => MyUtils.NumberToPoints(award.Coins), Typography.Title, Palette.BrassLight,
                Inner - coin - 12, TextAlign.Left).At(textX, 39),
            Texts.Line(() => Trans.Marketing.facebook_award_friends(award.Friends), Typography.Small, Palette.Ivory,
                Inner - coin - 12, TextAlign.Left).At(textX, 7),
            progress,
            new DisplayObject("Count") { X = Inner / 2, Y = -46, Components = { count } });
        received = Marks.Chip(() => Trans.Marketing.facebook_award_received, Palette.Green, 180, Icons.Check).At(0, -46);
    }

    public static DisplayObject Create(InvitationAward award)
    {
        var view = new FacebookAwardView(award);
        return Surfaces.Bed(Width, Height, Measures.Round).Named(award.Gift).With(view).With(view.offer, view.received);
    }

    public void Render(int invited, SessionPlayer? player)
    {
        // A gift that is still pending doesn't count as received, and neither does anything while
        // there is no player.
        bool isReceived = player?.Gifts.Exists(gift => gift.name == award.Gift && !gift.IsPending()) == true;
        // The cast avoids integer division, which would keep the bar at 0 until the goal: 3 of 5
        // friends gives 0.6.
        bar.Value = (float)invited / award.Friends;
        // The count stops at the goal, so 7 invited friends for an award of 5 read "5 / 5".
        count.Text = $"{Math.Min(invited, award.Friends)} / {award.Friends}";
        // Bar and count give way to the chip, which sits at the same height.
        bar.Object.IsActive = count.Object.IsActive = !isReceived;
        offer.Alpha = isReceived ? 0.5f : 1;
        received.IsActive = isReceived;
    }
}
