using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Face-down cards, of which the player turns one. The caller then asks the server for the prize and shows it with
/// <see cref="Reveal"/>, or closes the cards with <see cref="Close"/>.
/// </summary>
public sealed class BonusCardContainerView : View, IFrameUpdated
{
    const float ReadingTime = 2.5f, DealInterval = 0.03f, CloseDelay = 0.5f;

    BonusCardView? selectedCard;
    bool isShown;

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;

    /// <summary>Called when the player has turned a card.</summary>
    public Action? Turned { get; set; }

    /// <summary>Called when all cards lie face up.</summary>
    public Action? AllShown { get; set; }

    public Action? Closed { get; set; }

    /// <summary>The instructions, shown until the player has turned a card.</summary>
    public required DisplayObject Heading { get; init; }
    public required IReadOnlyList<BonusCardView> Cards { get; init; }
    public required DisplayObject CloseButton { get; init; }

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = false;
        EscapeTakers.Add(this, () =>
        {
            if (!isShown || !CloseButton.IsActive) return false;
            Close();
            return true;
        });
    }

    public void Show()
    {
        if (isShown) return;
        isShown = Object.IsActive = true;
        selectedCard = null;
        CloseButton.IsActive = false;
        Heading.Alpha = 1;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Short);
        for (int i = 0; i < Cards.Count; i++)
        {
            Cards[i].Reset();
            Cards[i].Object.Scale = 0;
            Cards[i].Object.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = i * DealInterval;
        }
    }

    /// <param name="others">The faces of the other cards, in their order. Cards without one stay face down.</param>
    public void Reveal(BonusCardFace prize, IReadOnlyList<BonusCardFace> others)
    {
        if (!isShown || selectedCard == null) return;
        selectedCard.ShowPrize(prize, shown: () => Object.After(ReadingTime, () => ShowOthers(others)));
    }

    public void Close()
    {
        if (!isShown) return;
        isShown = false;
        Object.FadeTo(0, Motion.Short).Finished = () => Object.IsActive = false;
        Closed?.Invoke();
    }

    internal void SelectCard(BonusCardView card)
    {
        if (card == selectedCard && CloseButton.IsActive) Close();
        if (selectedCard != null || !isShown) return;
        selectedCard = card;
        card.Choose();
        Heading.FadeTo(0, Motion.Short);
        FxManager.Play(FXMiniSlots.SELECT_CARD, 1, unique: true);
        Turned?.Invoke();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (CloseButton.IsActive && Stage.Input.WentDown(Key.Enter)) Close();
    }

    protected override void OnDestroyed()
    {
        EscapeTakers?.Remove(this);
        base.OnDestroyed();
    }

    void ShowOthers(IReadOnlyList<BonusCardFace> others)
    {
        if (!isShown) return;
        selectedCard!.StepBack();
        var left = Cards.Where(card => card != selectedCard).Zip(others).ToArray();
        for (int i = 0; i < left.Length; i++)
        {
            var (card, face) = left[i];
            card.Object.After(i * DealInterval, () => card.ShowLost(face));
        }
        AllShown?.Invoke();
        Object.After(left.Length * DealInterval + CloseDelay, () => CloseButton.IsActive = isShown);
    }
}
