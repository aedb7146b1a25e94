/*
 * Creates the three kinds of match for MatchSessionConfigurator, which keeps the result. Offline
 * and pre-online matches start without modes or players. An online match is filled from its room's
 * variables: venue and modes first, then the players, because the players mode tells how many
 * seats to read.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

public sealed class MatchFactory(
    ApplicationConfiguration appConfig, GamePlayerFactory playerFactory, ISerializer serializer)
{
    public OfflineMatch CreateOffline() => new();

    public PreOnlineMatch CreatePreOnline() => new();

    /// <summary>Reads the match from the variables of its room.</summary>
    public OnlineMatch CreateOnline(SfsObject roomVariables)
    {
        var match = new OnlineMatch(appConfig.VenueConfiguration.Find(roomVariables.Get<string>(RoomVariables.VENUE)))
        {
            // A variable that the room lacks gives an empty id or a null mode here, as the local
            // functions below turn it into null.
            Id = Text(RoomVariables.MATCH_ID) ?? "",
            TypeModeA = GameMode(1),
            TypeModeB = GameMode(2),
            TypeModeC = GameMode(3),
            PlayersMode = Text(RoomVariables.PLAYERS_MODE) is { } name ? appConfig.FindPlayerMode(name) : null,
        };
        string?[] npcs =
            [.. roomVariables.Get<SfsArray>(RoomVariables.NFC_PLAYER_NAMES_PREFIX).Select(name => name.Content as string)];
        // Without a players mode the bound is null, the comparison is false and nobody is seated.
        // For two players it reads seats 0 and 1, so Players is in seat order.
        for (int seat = 0; seat < match.PlayersMode?.GetNumberPlayers(); seat++)
        {
            var record = roomVariables.Get<SfsObject>(RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + seat);
            var player = playerFactory.CreateOnlinePlayer(serializer.Deserialize<PlayerDto>(record.ToJson()));
            if (npcs.Contains(player.Username)) player.SetAsNpc();
            match.Players.Add(player);
        }
        return match;

        string? Text(string variable) => roomVariables.TryGet<string>(variable, out string? text) ? text : null;

        IGameMode? GameMode(int number) =>
            Text(RoomVariables.GAME_MODE_PREFIX + number) is { } name ? appConfig.FindGameMode(name) : null;
    }
}
