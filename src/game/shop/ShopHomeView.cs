using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

public sealed class ShopHomeView : View
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;

    public DisplayObject ChatButton { get; set; } = null!;
    public DisplayObject AvatarButton { get; set; } = null!;

    /// <summary>Some doors lead to other subsystems, which a game may lack.</summary>
    [PostConstruct]
    public void Init()
    {
        ChatButton.IsActive = Stage.Templates.ContainsKey(ShopPanels.Phrases);
        AvatarButton.IsActive = Stage.Scenes.ContainsKey(Kernel.SceneController.AVATAROMETER_SCENE_NAME);
    }

    public void ShowBuyDesign() => Open(ShopPanels.Tables);

    public void ShowBuySecondaryDesign() => Open(ShopPanels.Cues);

    public void ShowBuyChat() => Open(ShopPanels.Phrases);

    public void ShowBuyVip() => Open(ShopPanels.Vip);

    /// <summary>An avatar is a man's or a woman's: who has an account says so first.</summary>
    public void GoToAvatarometer()
    {
        if (Session.Player is { } player && !player.IamGuest() && player.Sex == SexDto.UNDEFINED)
            LiveRegister.LaunchDefineAvatarGender();
        else SceneController.GoToAvatarometer();
    }

    void Open(string panel) => PanelLoader.Go(new DefaultPanelLoaderModel(panel));
}
