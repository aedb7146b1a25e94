using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>The panel with a player whom the gallery makes up.</summary>
static class ChallengeExhibits
{
    public static void AddTo(Gallery gallery)
    {
        const string name = "Wilhelmina_Grea";
        var player = new Player(new PlayerDto
        {
            username = name,
            avatar = HouseAvatar.Create(name).AvatarDto,
            scores = { new() { zoneAlias = GameZone.Carambole, amount = 20_000 } },
        }, GameZone.Carambole);
        gallery.Add("Challenge, where to play", services => services.Get<ChallengePanels>().Choose(player));
        gallery.Add("Challenge, received", services => services.Get<IPanelLoader>()
            .Go<ChallengeWidgetView>(new PopUpPanelLoaderModel(ChallengeWidgetView.RESOURCES_NAME))
            .ChallengeReceived(new("1", player, VenueConfiguration.Standard[1],
                services.Get<ApplicationConfiguration>().GetDefaultGameModeA()!, IsMine: false)));
    }
}
