/*
 * Fills the gallery with the challenge panels in several states, from the choice of a venue to the
 * wait for an answer. Each entry is a callback that fetches its services when it runs. The
 * received challenge is handed straight to its view, while the other entries open their panels
 * through ChallengePanels. The custom ones then call the view's own methods to reach a later
 * state.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>The challenge panels in the gallery, with made-up players.</summary>
static class ChallengeExhibits
{
    public static void AddTo(Gallery gallery)
    {
        var player = new Player(Describe("Wilhelmina_Grea"), GameZone.Carambole);
        gallery.Add("Challenge, where to play", services => services.Get<ChallengePanels>().Choose(player));
        gallery.Add("Challenge, received", services =>
        {
            var modes = services.Get<ApplicationConfiguration>();
            // This challenge never enters ChallengeManager's pending list. When the panel is
            // closed, Reject therefore finds nothing to remove and sends nothing to the server.
            services.Get<IPanelLoader>()
                .Go<ChallengeWidgetView>(new PopUpPanelLoaderModel(ChallengeWidgetView.RESOURCES_NAME))
                .ChallengeReceived(new("1", ChallengeMessage.DEFAULT, [player], VenueConfiguration.Standard[1],
                    new(modes.GetDefaultGameModeA()!, modes.GetDefaultPlayersMode()), IsMine: false));
        });
        gallery.Add("Custom challenge, where to play", services => Configure(services));
        gallery.Add("Custom challenge, two players", services => Configure(services).SelectVenue(Venue));
        gallery.Add("Custom challenge, couples", services => Configure(services, new CouplesMode()).SelectVenue(Venue));
        gallery.Add("Custom challenge, waiting", services =>
        {
            var view = Configure(services, new Players3Mode());
            view.SelectVenue(Venue);
            view.ConfirmChallenge();
        });

        // Signs in a made-up visitor, then opens the custom panel. A given mode has to be stored
        // in LastConfiguration before the panel opens, because the panel starts with it.
        CustomChallengeWidgetView Configure(Injector services, IPlayersMode? mode = null)
        {
            services.Get<ISession>().SavePlayer(new(Describe("Visitor"), GameZone.Carambole));
            var (panels, modes) = (services.Get<ChallengePanels>(), services.Get<ApplicationConfiguration>().GetDefinition());
            if (mode != null) panels.LastConfiguration = new ConfigDefinition().AddField(new PlayersField().AddOption(mode));
            panels.Configure(player, mode == null ? modes : OfferMore(modes));
            // Configure returns nothing, so the view is looked up in the scene. First throws if
            // there is none, for instance when an open challenge panel kept this one from opening.
            return services.Get<Engine.Stage>().Scene!.GetInTree<CustomChallengeWidgetView>().First();
        }
    }

    static Venue Venue => VenueConfiguration.Standard[1];

    /// <summary>Adds modes for more than two players. No game kind offers them, but the panel supports them.</summary>
    static IConfigDefinition OfferMore(IConfigDefinition modes) => new ConfigDefinition()
        .AddField(modes.GetField(TypeAField.NAME)!)
        .AddField(new PlayersField().AddOption(new Players2Mode()).AddOption(new Players3Mode())
            .AddOption(new Players4Mode()).AddOption(new CouplesMode()));

    /// <summary>
    /// The id comes from the name, so "Visitor" gets "id of Visitor" and different names give
    /// different players.
    /// </summary>
    static PlayerDto Describe(string name) => new()
    {
        userId = $"id of {name}",
        username = name,
        avatar = HouseAvatar.Create(name).AvatarDto,
        coin = new() { amount = 8000 },
        scores = { new() { zoneAlias = GameZone.Carambole, amount = 20_000 } },
    };
}
