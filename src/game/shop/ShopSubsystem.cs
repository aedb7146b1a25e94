/*
 * Registers the shop's panels and makes them reachable. LoadLayouts stores a build function for
 * each panel in the stage's templates, and Start then refers to those panels by the same
 * ShopPanels keys in the home menu and the gallery. A key used in Start therefore needs its
 * template by the time somebody opens the entry.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>The shop, where players preview, buy and select tables and cues, and see what VIPs get.</summary>
public sealed class ShopSubsystem(GameSettings settings) : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        // The zone is read when a panel is built, not when its template is registered.
        stage.Templates[ShopPanels.Home] = () => ShopHomeLayout.Build(settings.Zone);
        stage.Templates[ShopPanels.Tables] = () => DesignPanelLayout.BuildTables(settings.Zone);
        stage.Templates[ShopPanels.Cues] = () => DesignPanelLayout.BuildCues(settings.Zone);
        stage.Templates[ShopPanels.Preview] = DesignPreviewLayout.Build;
        stage.Templates[ShopPanels.Vip] = VipPanelLayout.Build;
        DesignExhibits.LoadLayouts(stage);
    }

    public override void Start(Injector services)
    {
        var menu = services.Get<HomeMenu>();
        menu.AddPanel(HomePlace.Shop, ShopPanels.Home);
        menu.AddPanel(HomePlace.Vip, ShopPanels.Vip);
        var gallery = services.Get<Gallery>();
        gallery.AddPanel("Shop", ShopPanels.Home);
        gallery.AddPanel("Shop, tables", ShopPanels.Tables);
        gallery.AddPanel("Shop, cues", ShopPanels.Cues);
        gallery.AddPanel("Shop, VIP", ShopPanels.Vip);
        // The exhibits show the last table and the third cue, so the catalogue needs at least one
        // table and three cues.
        AddPreview("Shop, a table", catalogue => catalogue.Tables.Products[^1]);
        AddPreview("Shop, a cue", catalogue => catalogue.Cues.Products[2]);
        DesignExhibits.AddTo(gallery);

        // The product is chosen when the exhibit is opened, from the configuration of the services
        // that the gallery passes in.
        void AddPreview(string name, Func<ProductCatalogue, Product> choose) => gallery.Add(name, services =>
            DesignPreviewView.Open(services.Get<IPanelLoader>(), choose(services.Get<ApplicationConfiguration>().Products)));
    }
}
