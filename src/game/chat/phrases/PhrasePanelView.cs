using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The shop's panel for phrase sets, two in a row. Each has a button to buy it or to use it.</summary>
public sealed class PhrasePanelView : View
{
    const float Width = 984, Height = 728, ListWidth = 904, ListHeight = 548, Gap = 12, Edge = 14;
    const float ItemWidth = (ListWidth - Gap) / 2, ItemHeight = 256, LineHeight = 26, ButtonWidth = 162;

    readonly ListView list;
    IReadOnlyList<PhraseSet> sets = [];

    PhrasePanelView() => list = new(ListWidth, ListHeight, ItemHeight, CreateLine) { Gap = Gap };

    [Inject] public PhraseManager PhraseManager { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Checkout Checkout { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new PhrasePanelView();
        return Surfaces.Panel(() => Trans.Shop.CHAT_TITLE, Width, Height).With(view).With(
            PlayerCoinsView.Create().At(116 - Width / 2, (Height - Measures.TitleBar) / 2),
            new DisplayObject("Sets").With(view.list).At(-8, 2),
            Buttons.Secondary(() => Trans.Shop.SORT_PHRASES, view.ShowSortPhrases, 320, Icons.Edit).At(0, 50 - Height / 2));
    }

    [PostConstruct]
    public void Init()
    {
        // Activates the default set if it is in use for lack of another. Otherwise the first set that the player adds would
        // replace it.
        foreach (var used in PhraseManager.FindActivedSets()) PhraseManager.ActivatePhraseSet(used);
        sets = PhraseManager.FindAllSets();
        list.Show((sets.Count + 1) / 2);
        Listen(Products.Changed, list.Renew);
        Listen(Session.PlayerSaved, list.Renew);
    }

    void ShowSortPhrases() => PanelLoader.Go(new PopUpPanelLoaderModel(PhraseSortPanelView.RESOURCES_NAME));

    void ShowBuyVip() => PanelLoader.Go(new DefaultPanelLoaderModel(ShopPanels.Vip));

    DisplayObject CreateLine(int line) => Layout.Row(Gap, [.. sets.Skip(2 * line).Take(2).Select(CreateItem)]);

    DisplayObject CreateItem(PhraseSet set)
    {
        const float left = Edge - ItemWidth / 2, top = ItemHeight / 2 - Edge - Measures.SmallButtonHeight / 2;
        var item = Surfaces.Bed(ItemWidth, ItemHeight, Measures.Round).Named(set.Name).With(
            Texts.Line(() => Trans.GetPhrase($"{set.Name}_title"), Typography.Heading, Palette.BrassLight,
                ItemWidth - ButtonWidth - 3 * Edge, TextAlign.Left).At(left, top),
            CreateButton(set).At((ItemWidth - ButtonWidth) / 2 - Edge, top));
        foreach (var (i, phrase) in set.Phrases.Index())
        {
            item.Add(
                Texts.Line(() => Trans.GetPhrase(phrase), Typography.Small, Palette.Ivory, ItemWidth - 2 * Edge, TextAlign.Left)
                .At(left, top - 42 - i * LineHeight));
        }
        return item;
    }

    /// <summary>Returns the mark of a set in use, or the button for what the player can do with the set now.</summary>
    DisplayObject CreateButton(PhraseSet set)
    {
        var used = PhraseManager.FindActivedSets();
        // The default set can't be removed while it is the only one.
        if (used.Contains(set) && used.Count == 1 && set == set.Category.Default) return InUse(ButtonWidth);
        if (used.Contains(set))
        {
            const float size = 32, width = ButtonWidth - size - 4;
            return new DisplayObject("Used").With(
                InUse(width).At((width - ButtonWidth) / 2, 0),
                Buttons.Icon(Icons.Close, () => PhraseManager.DeactivatePhraseSet(set), size, ButtonLook.Quiet)
                    .With(new ProtectDoubleClickView()).At((ButtonWidth - size) / 2, 0));
        }
        if (Products.IsProductActivable(set))
            return Create(ButtonLook.Secondary, () => Trans.Shop.USE, () => PhraseManager.ActivatePhraseSet(set));
        if (set.IsVipProduct && Session.Player?.IsVip() != true)
            return Create(ButtonLook.Quiet, () => Trans.Shop.ONLY_FOR_VIP, ShowBuyVip, Icons.Crown);
        return Create(Session.Player?.Coins >= set.SaleCost ? ButtonLook.Primary : ButtonLook.Quiet,
            () => MyUtils.NumberToPoints(set.SaleCost), () => Checkout.Submit(set), Icons.Coin);

        static DisplayObject InUse(float width) => Marks.Chip(() => Trans.Shop.SELECTED, Palette.Green, width, Icons.Check);

        static DisplayObject Create(ButtonLook look, Func<string> text, Action clicked, string? icon = null) =>
            Buttons.Create(look, text, clicked, ButtonWidth, Measures.SmallButtonHeight, icon)
                .With(new ProtectDoubleClickView());
    }
}
