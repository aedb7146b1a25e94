/*
 * Connects the card collection with the rest of the game. LoadLayouts registers the views' layout
 * builders on the stage, LoadServices shares one CardCollection, and Start links the book to the
 * home menu and the exhibits to the gallery.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>The picture cards that players win and buy, and the book that contains them.</summary>
public sealed class CollectiblesSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        CardPictures.AddTo(stage.Atlases);
        stage.Templates[CollectibleBookView.ResourceName] = CollectibleBookLayout.Build;
        stage.Templates[CardView.ResourceName] = CardLayout.Build;
        CardExhibits.LoadLayouts(stage);
    }

    public override void LoadServices(Context context) => context.Injector.Share<CardCollection>();

    public override void Start(Injector services)
    {
        var panelLoader = services.Get<IPanelLoader>();
        services.Get<HomeMenu>().Add(HomePlace.Collectibles, () => CollectibleBookView.Open(panelLoader));
        var stage = services.Get<Stage>();
        // The drawings come in a bundle of their own, so AddTo runs again when it reports a
        // change, after the first run in LoadLayouts.
        services.Get<IAssetsBundleManager>().LoadAssetBundle(CardPictures.Drawings).Changed
            .Add(() => CardPictures.AddTo(stage.Atlases));
        // A purchase can bring in cards, so the news are counted after product changes.
        services.Get<ProductManager>().Changed.Add(services.Get<CardCollection>().CountNews);
        CardExhibits.AddTo(services.Get<Gallery>());
    }
}
