using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// The book of picture cards. Open it with <c>CollectibleBookView.Open(panelLoader)</c>, or with a card that the player has just
/// won. Each topic has a tab, and pages with twelve cards each.
/// </summary>
public sealed class CollectibleBookView : View, IFrameUpdated
{
    public const string ResourceName = "Collectibles/Book Panel";

    /// <summary>The cards marked as new. They keep the mark until the book is closed.</summary>
    readonly HashSet<Collectible> news = [];

    readonly Dictionary<Collectible, int> shown = [];
    ProductCategory topic = null!;
    int page;

    [Inject] public CardCollection Cards { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IFXManager Fx { get; set; } = null!;

    public required DisplayObject Spread { get; init; }
    public required PageTurn PageTurn { get; init; }
    public required DisplayObject Tabs { get; init; }
    public required Func<ProductCategory, int, DisplayObject> CreateTab { get; init; }
    public required DisplayObject PreviousButton { get; init; }
    public required DisplayObject NextButton { get; init; }

    public static void Open(IPanelLoader panelLoader, Collectible? won = null)
    {
        bool isAtHome = panelLoader.IsBufferEmpty();
        var book = panelLoader.Go<CollectibleBookView>(new DefaultPanelLoaderModel(ResourceName));
        if (won == null) book.ShowNews(isAtHome);
        else book.ShowWon(won);
    }

    [PostConstruct]
    public void Init()
    {
        for (int i = 0; i < Cards.Topics.Count; i++) Tabs.Add(CreateTab(Cards.Topics[i], i));
        Listen(Products.Changed, Refresh);
    }

    /// <summary>Updates the page if the player has received cards while the book is open.</summary>
    void Refresh()
    {
        var come = shown.Where(entry => Cards.Stock(entry.Key) > entry.Value).Select(entry => entry.Key).ToArray();
        if (come.Length > 0) Render(come);
        else RenderTabs();
    }

    public void ShowTopic(ProductCategory chosen)
    {
        if (!Cards.IsVisible(chosen)) TellHowToOpen(chosen);
        else if (chosen != topic) Turn(chosen, 0);
    }

    /// <summary>Turns the page. The next topic follows after the last page of a topic.</summary>
    public void TurnPage(int step)
    {
        if (PageBeside(step) is var (newTopic, newPage)) Turn(newTopic, newPage);
    }

    /// <summary>Turns one page for each turn of the mouse wheel, however fast it is.</summary>
    public void Scroll(float steps)
    {
        if (!PageTurn.IsRunning) TurnPage(-Math.Sign(steps));
    }

    public void Show(Collectible card) => CardView.Open(PanelLoader, card);

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (PanelLoader.HasPanel(CardView.ResourceName)) return;
        if (Stage.Input.WentDown(Key.Left)) TurnPage(-1);
        if (Stage.Input.WentDown(Key.Right)) TurnPage(1);
        if (Stage.Input.WentDown(Key.Up) && Neighbour(-1) is { } above) ShowTopic(above);
        if (Stage.Input.WentDown(Key.Down) && Neighbour(1) is { } below) ShowTopic(below);
    }

    /// <summary>Opens the page with the first new card.</summary>
    /// <param name="isAtHome">
    /// Whether no other panel was open before the book. If one was, such as the mini slots, the hint to them isn't shown.
    /// </param>
    void ShowNews(bool isAtHome)
    {
        topic = Cards.Topics.FirstOrDefault(topic => Cards.CountNew(topic) > 0) ?? Cards.Topics[0];
        page = topic.Products.OfType<Collectible>().Where(Cards.IsNew).Select(card => card.Page).DefaultIfEmpty().Min();
        Render();
        if (isAtHome && Cards.Topics.All(topic => Cards.CountOwned(topic) == 0) && Menu.Has(HomePlace.MiniSlots))
            Notifications.Toast(Trans.MiniSlots.collectibles_play_minislots);
    }

    void ShowWon(Collectible card)
    {
        (topic, page) = (card.Category, card.Page);
        Render(card);
    }

    ProductCategory? Neighbour(int step)
    {
        var visible = Cards.Topics.Where(Cards.IsVisible).ToList();
        return visible.ElementAtOrDefault(visible.IndexOf(topic) + step);
    }

    (ProductCategory, int)? PageBeside(int step)
    {
        int next = page + step;
        if (next >= 0 && next < CardCollection.CountPages(topic)) return (topic, next);
        return Neighbour(step) is { } other ? (other, step > 0 ? 0 : CardCollection.CountPages(other) - 1) : null;
    }

    void Turn(ProductCategory newTopic, int newPage)
    {
        var topics = Cards.Topics.ToList();
        bool isForward = (topics.IndexOf(newTopic), newPage).CompareTo((topics.IndexOf(topic), page)) > 0;
        PageTurn.Begin(Spread);
        (topic, page) = (newTopic, newPage);
        Render();
        PageTurn.Play(Spread, isForward);
        Fx.Play(FXConst.PAGE_TURN, 0.8f);
    }

    void Render(params Collectible[] come)
    {
        var cards = CardCollection.PageOf(topic, page);
        Collectible[] unseen = [.. cards.Where(Cards.IsNew)];
        news.UnionWith(unseen);
        shown.Clear();
        foreach (var card in cards) shown[card] = Cards.Stock(card);

        foreach (var old in Spread.Children.ToArray()) old.Destroy();
        SpreadLayout.Fill(
            Spread, topic, page, Cards.CountOwned(topic),
            card => Cards.IsVisible(card)
                ? SpreadLayout.Place(card, Cards.Stock(card), news.Contains(card), come.Contains(card), () => Show(card))
                : SpreadLayout.ClosedPlace(() => TellHowToOpen(card.Category)));
        Prepare(PreviousButton, -1);
        Prepare(NextButton, 1);
        if (come.Length > 0) Fx.Play(FXConst.LEVEL_UP, 0.8f, unique: true);

        Cards.NoteSeen(unseen);
        RenderTabs();
    }

    /// <summary>Enables a button if there is a page in its direction, and starts to paint this page.</summary>
    void Prepare(DisplayObject button, int step)
    {
        var beside = PageBeside(step);
        button.SetEnabled(beside != null);
        if (beside is not var (nextTopic, nextPage)) return;
        var pictures = CardCollection.PageOf(nextTopic, nextPage).Select(card => CardFace.PictureOf(card, Cards.Stock(card)));
        CardPictures.Prepare(Stage.Atlases, pictures, SpreadLayout.CardWidth / Stage.Screen.UnitsPerPixel);
    }

    void RenderTabs()
    {
        // The first closed topic has a tab as well, so that players know what comes next.
        var next = Cards.NextTopic;
        int place = 0;
        foreach (var tab in Tabs.GetInTree<TopicTab>())
        {
            tab.Object.IsActive = Cards.IsVisible(tab.Topic) || tab.Topic == next;
            if (!tab.Object.IsActive) continue;
            tab.Show(place++, tab.Topic == topic, Cards.IsOpen(tab.Topic), Cards.CountOwned(tab.Topic), Cards.CountNew(tab.Topic));
        }
    }

    void TellHowToOpen(ProductCategory closed) => Notifications.Toast(Trans.Vars(
        Trans.MiniSlots.collectibles_to_next_topic(Cards.CardsToOpen(closed)),
        ("topic", CardTexts.TitleOf(closed).ToUpperInvariant())));
}
