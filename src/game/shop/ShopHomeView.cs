/*
 * Handles the buttons of the shop's home panel: the Show methods each pass one panel key to Open,
 * whereas GoToAvatarometer leaves the shop's panels for the avatar editor.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game.Shop;

public sealed class ShopHomeView : View
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public AvatarEditor AvatarEditor { get; set; } = null!;

    public DisplayObject ChatButton { get; set; } = null!;

    /// <summary>Phrases belong to another subsystem. Without it, the button is hidden.</summary>
    [PostConstruct]
    public void Init() => ChatButton.IsActive = Stage.Templates.ContainsKey(ShopPanels.Phrases);

    public void ShowBuyDesign() => Open(ShopPanels.Tables);

    public void ShowBuySecondaryDesign() => Open(ShopPanels.Cues);

    public void ShowBuyChat() => Open(ShopPanels.Phrases);

    public void ShowBuyVip() => Open(ShopPanels.Vip);

    public void GoToAvatarometer() => AvatarEditor.Open();

    /// <summary>
    /// ShopSubsystem.LoadLayouts registers the templates for Tables, Cues and Vip under these same
    /// keys, so a new panel needs an entry there too.
    /// </summary>
    void Open(string panel) => PanelLoader.Go(new DefaultPanelLoaderModel(panel));
}
