using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Challenges;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Gifts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Shop;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Social;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game;

/// <summary>Builds the game from its subsystems.</summary>
public static class ZorvantaGame
{
    /// <summary>Shows the start picture, on a stage that is only used until the game is ready.</summary>
    public static void ShowStart(Stage stage, GameSettings settings)
    {
        CoreStartCommand.ChooseLanguage(stage, settings);
        TablePictures.AddTo(stage.Atlases[TablePictures.Atlas], hasPockets: settings.Zone != GameZone.Carambole);
        stage.Root.Add(StartPicture.Build("Start", settings.Zone));
    }

    /// <summary>
    /// Starts the game on a stage. It ends when the stage's root is destroyed. The host program may add subsystems of its own;
    /// the same objects are used again when the player switches to another game kind.
    /// </summary>
    public static void Start(Stage stage, GameSettings settings, params Subsystem[] hostParts)
    {
        CoreStartCommand.ChooseLanguage(stage, settings);
        // The gallery shows invented players, whose log-ins must not replace the real player's.
        bool isGallery = settings.FirstScene == GalleryLayout.SceneName;
        var store = new EngineLocalStoreDriver(settings.DataFolder, new Log(stage.Log), keepsNothing: isGallery);
        Begin(stage, settings, store, operatorMessages: [], hostParts);
    }

    static void Begin(
        Stage stage, GameSettings settings, LocalStoreDriver store, List<string> operatorMessages, Subsystem[] hostParts)
    {
        Subsystem[] subsystems =
        [
            new KernelSubsystem(settings, store, StartOther),
            new StartupSubsystem(settings),
            new UiSubsystem(operatorMessages),
            new AccountSubsystem(),
            new EconomySubsystem(),
            new AvatarsSubsystem(),
            new WardrobeSubsystem(),
            new MatchSubsystem(),
            new NetSubsystem(),
            new BilliardsSubsystem(settings),
            new ShopSubsystem(settings),
            new SocialSubsystem(),
            new LobbySubsystem(settings),
            new GiftsSubsystem(),
            new CollectiblesSubsystem(),
            new ProfilesSubsystem(),
            new ChallengesSubsystem(),
            new ChatSubsystem(),
            new SlotsSubsystem(),
            .. hostParts,
        ];
        var core = new DisplayObject("Core");
        foreach (var subsystem in subsystems)
        {
            subsystem.LoadLayouts(stage);
            subsystem.AddLastingObjects(core);
        }
        core.Add(new CoreStrange(subsystems));
        stage.Kept.Add(core);

        void StartOther(GameSettings others) =>
            stage.StartOver(() => Begin(stage, others, store, operatorMessages, hostParts));
    }
}
