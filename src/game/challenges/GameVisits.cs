using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Takes the player to another game kind, where somebody is whom he wants to play.</summary>
public sealed class GameVisits(GameChange gameChange)
{
    /// <summary>Lets him say there where he wants to play somebody.</summary>
    public void GoTo(Player player)
    {
        string id = player.UserId;
        gameChange.GoTo(player.ZoneAlias, services => OnArrival(services, () =>
            services.Get<PlayerInfoProvider>().RequestPlayerInfoList([id], found =>
            {
                if (services.Get<ChallengeManager>().CanPlayerBeChallenged(found[0]))
                {
                    services.Get<ChallengePanels>().Choose(found[0]);
                    return;
                }
                services.Get<INotificationPanelLauncher>().Toast(Trans.Vars(
                    Trans.Challenge.challenge_cancel_reason_player_is_offline, ("name", found[0].ShownName())));
            })));
    }

    /// <summary>Accepts a challenge where it is to be played.</summary>
    public void Accept(Challenge challenge)
    {
        var message = new ChallengePlayerResponse
        {
            Id = challenge.Id,
            Type = challenge.Type,
            PlayerNames = [challenge.Opponent.Username],
            PlayerIds = [challenge.Opponent.UserId],
            Venue = challenge.Venue.Name,
            GameModes = [.. challenge.Match.Options.Select(option => option.Name)],
            Zone = challenge.OtherGame,
        };
        gameChange.GoTo(challenge.OtherGame, services =>
            OnArrival(services, () => services.Get<ChallengeManager>().Receive(message, isAccepted: true)));
    }

    static void OnArrival(Injector services, Action act)
    {
        bool hasArrived = false;
        services.Get<HomeGreetings>().Add(Greeting.Visit, () =>
        {
            if (hasArrived) return false;
            hasArrived = true;
            act();
            return true;
        });
    }
}
