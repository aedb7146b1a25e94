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

/// <summary>The cards that a full red bar opens. The player wins what is on the card that they turn.</summary>
/// <param name="ended">Called when the cards are closed. The value is false if the server didn't answer.</param>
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
        // The book of picture cards, which opens next, must already contain the new card.
        Server.RequestSyncSessionPlayer();
        won = AppConfig.Products.Find(result.prizeProduct.CheckoutId()) as Collectible;
        // The server sorts them by price.
        var others = result.lostProducts.ToArray();
        Random.Shuffle(others);
        var avatar = Session.Player!.Avatar;
        cards.Reveal(
            RedBonusFaces.Create(result.prizeProduct, avatar), [.. others.Select(other => RedBonusFaces.Create(other, avatar))]);
    }
}
