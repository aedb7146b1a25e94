/*
 * Connects the wardrobe to the engine by registering its layouts, services and session handlers,
 * along with gallery entries for viewing its screens. LoadLayouts stores the build methods under
 * their names without calling them. Start fetches the AvatarConfigurator that LoadServices shares,
 * so LoadServices must run first.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The avatar editor.</summary>
public sealed class WardrobeSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        // DefineAvatarGenderView opens the editor through this same constant, so the key must stay
        // in step with it.
        stage.Scenes[AvatarEditor.Scene] = AvatarometerLayout.Build;
        stage.Templates[AvatarCartView.RESOURCES_NAME] = AvatarCartLayout.Build;
        stage.Templates[DefineAvatarGenderView.RESOURCES_NAME] = DefineAvatarGenderView.Build;
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<AvatarConfigurator>();
        context.Injector.Share<AvatarEditor>();
    }

    public override void Start(Injector services)
    {
        var (session, configurator) = (services.Get<ISession>(), services.Get<AvatarConfigurator>());
        session.Ended.Add(configurator.Forget);
        session.LoggedIn.Add(configurator.SaveAgain);
        services.Get<AssetsLoaderResolver>().AddHandle(AvatarEditor.Scene, CategoryList.Atlas);
        var gallery = services.Get<Gallery>();
        gallery.AddPanel("Define the avatar", DefineAvatarGenderView.RESOURCES_NAME);
        gallery.AddScene("Avatar editor", AvatarEditor.Scene);
        gallery.Add("Avatar editor, order", all =>
        {
            var configurator = all.Get<AvatarConfigurator>();
            configurator.Begin();
            // Each entry completes a product key, such as avatar_family|hair|1, which must exist
            // in the product list. The pieces go on after Begin and before the cart panel opens.
            foreach (string piece in (string[])["hair|1", "glasses|3", "headpiece|14", "eyes|19"])
                configurator.Wear(all.Get<ApplicationConfiguration>().Products.Find($"avatar_family|{piece}")!);
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(AvatarCartView.RESOURCES_NAME));
        });
    }
}
