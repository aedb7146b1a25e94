/*
 * Builds the VIP panel: a row for each benefit, with a value for regular, VIP and Premium players,
 * above an explanation, a status text and two buttons. Build creates the parts first, hands those
 * that change to a VipPanelView, and then adds the rows, whose clicks go to that view. The view
 * later moves the mark, switches the buttons and replaces the texts. Positions are measured from
 * the middle of the panel, with y pointing up.
 */
using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>Builds the table that compares regular, VIP and Premium players in three columns.</summary>
static class VipPanelLayout
{
    const float Width = 940, Height = 706, RowWidth = 888, RowHeight = 46;
    /// <summary>
    /// The left edge of the text is 20 inside the row: 20 - 888 / 2 = -424. The width of 848 leaves
    /// the same margin on the right. FootY is 52 above the lower edge: 52 - 706 / 2 = -301.
    /// </summary>
    const float TextX = 20 - RowWidth / 2, TextWidth = RowWidth - 40, ButtonWidth = 196, FootY = 52 - Height / 2;
    /// <summary>
    /// The columns are centred on 50, 204 and 358. The last one ends at 358 + 77 = 435, just inside
    /// the row's edge at 444.
    /// </summary>
    const float FirstColumn = 50, ColumnWidth = 154, HeadingY = 234, FirstRowY = 178;

    /// <summary>Values that are shown as icons: included or not included.</summary>
    const string Yes = "✓", No = "";

    public static DisplayObject Build()
    {
        BonusLadder regular = BonusLadder.Regular, vip = BonusLadder.Vip, premium = BonusLadder.Premium;
        // Titles and explanations are functions, so they can be read again later, but the values
        // are strings that are fixed when the panel is built. The coins and the friend limits come
        // from the game's own rules, so the table follows when those change.
        Benefit[] benefits =
        [
            new(() => Trans.VIP_Shop.daily_coins, () => Trans.VIP_Shop.explanation_dailycoins,
                DailyCoins(regular), DailyCoins(vip), DailyCoins(premium)),
            new(() => Trans.VIP_Shop.monthly_bonus, () => Trans.VIP_Shop.explanation_monthlybonus,
                No, MonthlyCoins(vip), MonthlyCoins(premium)),
            new(() => Trans.VIP_Shop.limit_points, () => Trans.VIP_Shop.explanation_limitpoints,
                Trans.VIP_Shop.limited_by_level, Trans.VIP_Shop.unlimited, Trans.VIP_Shop.unlimited),
            new(() => Trans.VIP_Shop.vip_elements, () => Trans.VIP_Shop.explanation_vipelements, No, Yes, Yes),
            new(() => Trans.VIP_Shop.free_shops, () => Trans.VIP_Shop.explanation_freeshops, No, Yes, Yes),
            new(() => Trans.VIP_Shop.whole_shop, () => Trans.VIP_Shop.explanation_whole_shop, No, No, Yes),
            new(() => Trans.VIP_Shop.friends, () => Trans.VIP_Shop.explanation_friends,
                Friends(new()), Friends(new() { vipEnable = true }), Friends(new() { premiumEnable = true })),
            new(() => Trans.VIP_Shop.public_chat, () => Trans.VIP_Shop.explanation_public_chat, No, Yes, Yes),
        ];
        // The right edge of the Premium button meets that of the rows: 346 + 98 = 444. The VIP
        // button stands one gap to its left.
        const float premiumX = (RowWidth - ButtonWidth) / 2, vipX = premiumX - ButtonWidth - Measures.Gap;
        var status = Texts.Create(() => "", Typography.Body, Palette.Ivory, TextWidth, TextAlign.Left);
        // The mark is centred on 234 - 196 = 38 and reaches from 264, above the headings, down to
        // -188, the lower edge of the eighth row. Its height doesn't follow the number of
        // benefits, so adjust it when you add or remove one. Its X is set by the view's Render.
        var mark = new DisplayObject("Mark")
        {
            Y = HeadingY - 196,
            Components =
            {
                new Frame(ColumnWidth - 6, 452, Measures.Round)
                {
                    Color = Palette.Brass.WithAlpha(0x24),
                    BorderColor = Palette.Brass.WithAlpha(0xA0),
                },
            },
        };
        var explanation = Texts.Create(() => Trans.VIP_Shop.explanation, Typography.Small, Palette.BrassLight, TextWidth, TextAlign.Left);
        // The buttons need the view and the view needs the buttons, so the click handlers capture
        // this variable, which is filled before anyone can click.
        VipPanelView view = null!;
        var vipButton = Button(ButtonLook.Primary, () => Trans.UserProfile.UPGRADE_TO_VIP, () => view.BecomeVip());
        var premiumButton = Button(ButtonLook.Quiet, () => Trans.VIP_Shop.become_premium, () => view.BecomePremium());
        // Beside other things, the view gets ColumnX, so that the mark uses the same positions as
        // the headings and values. The narrow status width keeps room for both buttons, even when
        // only the Premium button is visible.
        view = new VipPanelView
        {
            Mark = mark,
            ColumnX = ColumnX,
            Explanation = explanation.Get<LocalizedText>()!,
            StatusText = status.Get<LocalizedText>()!,
            StatusWidth = (TextWidth - 2 * (ButtonWidth + Measures.Gap), TextWidth),
            VipButton = vipButton,
            PremiumButton = premiumButton,
        };
        var panel = Surfaces.Panel(() => Trans.Shop.VIP_PREMIUM_TITLE, Width, Height).With(view).With(
            mark,
            Heading(() => Trans.VIP_Shop.FREE, Palette.Mist, 0),
            Heading(() => Trans.VIP_Shop.VIP, Palette.Ivory, 1, Icons.Crown),
            Heading(() => Trans.VIP_Shop.PREMIUM, Palette.BrassLight, 2, Icons.Gem),
            explanation.At(TextX, 112 - Height / 2),
            status.At(TextX, FootY),
            vipButton.At(vipX, FootY),
            premiumButton.At(premiumX, FootY));
        // Rows get the view as an argument, so they must be created after it is assigned. They are
        // 49 apart: the first is at 178, the eighth at 178 - 7 * 49 = -165.
        for (int i = 0; i < benefits.Length; i++) panel.Add(Row(benefits[i], view)).At(0, FirstRowY - i * (RowHeight + 3));
        return panel;

        static DisplayObject Button(ButtonLook look, Func<string> text, Action clicked) =>
            Buttons.Create(look, text, clicked, ButtonWidth, Measures.SmallButtonHeight);
    }

    /// <summary>
    /// Joins the login bonus of the first day and that of the last step of the ladder to a range.
    /// </summary>
    static string DailyCoins(BonusLadder ladder) =>
        string.Join('–', ((int[])[1, BonusLadder.Steps]).Select(day => MyUtils.NumberToPoints(ladder.CalculateLoginBonus(day))));

    static string MonthlyCoins(BonusLadder ladder) => MyUtils.NumberToPoints(ladder.CalculateVipBonus(1));

    static string Friends(VipStatusDto status) => MyUtils.NumberToPoints(RelationshipLimits.Friends(status));

    static float ColumnX(int column) => FirstColumn + column * ColumnWidth;

    /// <summary>
    /// A heading with an icon moves 14 to the right, to make room for the icon beside its text.
    /// </summary>
    static DisplayObject Heading(Func<string> text, SKColor color, int column, string? icon = null)
    {
        var heading = Texts.Line(text, Typography.Heading, color, ColumnWidth - 50)
            .At(ColumnX(column) + (icon == null ? 0 : 14), HeadingY);
        return icon == null ? heading : heading.With(Icons.Create(icon, 24, color).With(new BesideText(heading.Get<Label>()!)));
    }

    /// <summary>
    /// The click passes the function stored in the benefit. The view compares it with the one it
    /// shows, so a second click on the same row hides the explanation again.
    /// </summary>
    static DisplayObject Row(Benefit benefit, VipPanelView view) => Buttons.Surface(
        new Frame(RowWidth, RowHeight, Measures.RoundSmall) { Color = new(0x30000000) }, () => view.Explain(benefit.Explanation),
        Texts.Line(benefit.Title, Typography.Body, Palette.Ivory, 330, TextAlign.Left).At(TextX, 0),
        Value(benefit.Free, 0), Value(benefit.Vip, 1), Value(benefit.Premium, 2));

    /// <summary>
    /// The constants Yes and No are matched before the general case, so a benefit's text must
    /// differ from both to appear as text.
    /// </summary>
    static DisplayObject Value(string value, int column) => value switch
    {
        Yes => Icons.Create(Icons.Check, 26, Palette.Green).At(ColumnX(column), 0),
        No => Icons.Create(Icons.Minus, 20, Palette.Faint).At(ColumnX(column), 0),
        _ => Texts.Line(() => value, Typography.Body, Palette.Ivory, ColumnWidth - 16).At(ColumnX(column), 0),
    };

    sealed record Benefit(Func<string> Title, Func<string> Explanation, string Free, string Vip, string Premium);
}
