using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The cards that a full red bar deals. The player gets what is on the one that he turns.</summary>
/// <param name="ended">The cards have gone; false when the server has not answered.</param>
public sealed class MiniSlotsCards(BonusCardContainerView cards, Action<bool> ended) : View
{
    bool isAnswered;
    Collectible? won;

    [Inject] public MiniSlotsManager Manager { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        cards.Turned = () => Manager.GetRedBonusValue(Reveal);
        cards.Closed = () =>
        {
            if (won != null) CollectibleBookView.Open(PanelLoader, won);
            ended(isAnswered);
        };
    }

    public void Show()
    {
        won = null;
        cards.Show();
    }

    void Reveal(MiniRedBonusResult? result)
    {
        if (IsDestroyed) return;
        isAnswered = result != null;
        if (result == null)
        {
            cards.Close();
            return;
        }
        // The book must have the card when it opens.
        Server.RequestSyncSessionPlayer();
        won = AppConfig.Products.Find(result.prizeProduct.CheckoutId()) as Collectible;
        // The server tells the others by their prices.
        var others = result.lostProducts.ToArray();
        Random.Shuffle(others);
        var avatar = Session.Player!.Avatar;
        cards.Reveal(
            RedBonusFaces.Create(result.prizeProduct, avatar), [.. others.Select(other => RedBonusFaces.Create(other, avatar))]);
    }
}
