/*
 * Drives the pop-up with a single card. Open loads the panel and calls Show, which sets the card
 * that the other steps rely on and renders it. Later changes of the products or the player arrive
 * in Refresh, which compares the stock with the last one noted to tell a new copy from a mere
 * change of coins. Buy only submits the card to the Checkout, and the panel changes once Refresh
 * runs.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// Shows one card in large, with its price if the player doesn't own it. The arrows lead to the other cards of the topic.
/// </summary>
public sealed class CardView : View, IFrameUpdated
{
    public const string ResourceName = "Collectibles/Card Panel";

    Collectible card = null!;
    int stock;

    [Inject] public CardCollection Cards { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public Checkout Checkout { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IFXManager Fx { get; set; } = null!;

    public required DisplayObject Picture { get; init; }
    public required Func<Collectible, int, bool, DisplayObject> CreateFace { get; init; }
    public required LocalizedText Title { get; init; }
    public required LocalizedText TopicText { get; init; }
    public required LocalizedText StockText { get; init; }
    public required DisplayObject BuyButton { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Products.Changed, Refresh);
        Listen(Session.PlayerChanged, Refresh);
    }

    public static void Open(IPanelLoader panelLoader, Collectible card) =>
        panelLoader.Go<CardView>(new PopUpPanelLoaderModel(ResourceName)).Show(card);

    public void Show(Collectible shown)
    {
        card = shown;
        stock = Cards.Stock(card);
        Title.Text = () => CardTexts.TitleOf(shown);
        TopicText.Text = () => $"{CardTexts.TitleOf(shown.Category)} · {shown.Number}/{shown.Category.Products.Count}";
        Render(hasCome: false);
    }

    public void ShowNext(int step)
    {
        // The current card stays in the list even if it isn't visible, so that IndexOf finds it.
        var cards = card.Category.Products.Cast<Collectible>().Where(other => other == card || Cards.IsVisible(other))
            .OrderBy(other => other.Number).ToList();
        // Adding the count keeps the index from going negative, so the two ends join: with 5
        // cards, a step of -1 from index 0 gives (0 - 1 + 5) % 5 = 4.
        Show(cards[(cards.IndexOf(card) + step + cards.Count) % cards.Count]);
        Fx.Play(FXConst.PAGE_TURN, 0.4f);
    }

    public void Buy() => Checkout.Submit(card);

    /// <summary>Updates the panel after a purchase or a change of the player's coins.</summary>
    void Refresh()
    {
        // Compared before the field is overwritten, or a rise would never be noticed.
        bool hasCome = Cards.Stock(card) > stock;
        stock = Cards.Stock(card);
        if (hasCome) Render(hasCome);
        else RenderButton();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Stage.Input.WentDown(Key.Left)) ShowNext(-1);
        if (Stage.Input.WentDown(Key.Right)) ShowNext(1);
    }

    void Render(bool hasCome)
    {
        // The array is a copy, so the loop doesn't depend on Children while the old faces are
        // destroyed.
        foreach (var old in Picture.Children.ToArray()) old.Destroy();
        Picture.Add(CreateFace(card, stock, hasCome));
        StockText.Text = () =>
            stock == 0 ? Trans.Collectibles.not_yet : Trans.Vars(Trans.Collectibles.you_have, ("count", $"{stock}"));
        StockText.Object.Get<Label>()!.Color = stock == 0 ? Palette.Mist : Palette.Green;
        RenderButton();
    }

    /// <summary>
    /// Hides the button if the player owns the card, because a second copy is useless. It is highlighted if they have enough
    /// coins.
    /// </summary>
    void RenderButton()
    {
        BuyButton.IsActive = stock == 0;
        BuyButton.SetCaption(() => MyUtils.NumberToPoints(card.SaleCost));
        // Without a player the comparison with null is false, so the look is quiet. Coins equal to
        // the price are enough.
        BuyButton.SetLook(Session.Player?.Coins >= card.SaleCost ? ButtonLook.Primary : ButtonLook.Quiet);
    }
}
