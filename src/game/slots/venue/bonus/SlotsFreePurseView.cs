using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>What is left of the free coins, which are spent before the player's own.</summary>
public sealed class SlotsFreePurseView(LabelNumberAnimated amount) : View
{
    [Inject] public SlotsUserStatus Status { get; set; } = null!;

    public static DisplayObject Create()
    {
        const float width = 160;
        var purse = Marks.Coins("", width);
        purse.Find("Icon")!.Destroy();
        var amount = purse.Find("Amount")!.Add(new LabelNumberAnimated { AllowReverse = true });
        return purse.Named("Free coins").With(new SlotsFreePurseView(amount)).With(new DisplayObject("Chest")
        {
            X = 26 - width / 2,
            Components = { SlotsPictures.Create(SlotsPictures.OpenChest, 50) },
        });
    }

    [PostConstruct]
    public void Init()
    {
        Status.Changed += Render;
        Render();
    }

    void Render()
    {
        Object.IsActive = Status.FreeCoins > 0;
        amount.UpdateValue(Status.FreeCoins);
    }
}
