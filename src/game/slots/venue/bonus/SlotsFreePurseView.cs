/*
 * Keeps a coin display in step with the free coins in SlotsUserStatus and hides it when there are
 * none. Create builds the purse and adds the animated number to the object of its label.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows the remaining free coins, which are spent before the player's own.</summary>
public sealed class SlotsFreePurseView(LabelNumberAnimated amount) : View
{
    [Inject] public SlotsUserStatus Status { get; set; } = null!;

    public static DisplayObject Create()
    {
        var chest = new DisplayObject("Chest") { Components = { SlotsPictures.Create(SlotsPictures.OpenChest, 50) } };
        var purse = Marks.Coins("", 160, out var label, chest);
        var amount = label.Object.Add(new LabelNumberAnimated { AllowReverse = true });
        return purse.Named("Free coins").With(new SlotsFreePurseView(amount));
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Status.Changed, Render);
        Render();
    }

    void Render()
    {
        // Render also has to run while the object is inactive, because only this line brings the
        // purse back when free coins arrive.
        Object.IsActive = Status.FreeCoins > 0;
        amount.UpdateValue(Status.FreeCoins);
    }
}
