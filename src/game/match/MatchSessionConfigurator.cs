using System.Globalization;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Sets up the next match, and keeps it until another one replaces it.</summary>
public sealed class MatchSessionConfigurator(
    ApplicationConfiguration appConfig, MatchFactory matchFactory, GamePlayerFactory playerFactory)
{
    AbstractMatch? match;

    AbstractMatch Match =>
        match ?? throw new InvalidOperationException("[MatchSessionConfigurator] There is no match to configure.");

    /// <summary>Sets up an offline match. It keeps the players of the last one until others are chosen.</summary>
    public void SetUpOfflineMatch()
    {
        var last = match as OfflineMatch;
        match = matchFactory.CreateOffline();
        match.Players.AddRange(last?.Players ?? []);
    }

    /// <summary>Sets up the match of the room that the server has joined this client to.</summary>
    public void SetUpOnlineMatch(SfsObject roomVariables) => match = matchFactory.CreateOnline(roomVariables);

    public void SetUpPreOnlineMatch() => match = matchFactory.CreatePreOnline();

    /// <summary>Makes this the current match.</summary>
    public void TakeUp(AbstractMatch launched) => match = launched;

    public AbstractMatch? GetMatch() => match;

    /// <summary>Gives the match the first option of each field; a missing field or option leaves it as it is.</summary>
    public void SetMatchConfig(IConfigDefinition config)
    {
        Match.TypeModeA = Chosen<IGameMode>(config, TypeAField.NAME) ?? Match.TypeModeA;
        Match.TypeModeB = Chosen<IGameMode>(config, TypeBField.NAME) ?? Match.TypeModeB;
        Match.TypeModeC = Chosen<IGameMode>(config, TypeCField.NAME) ?? Match.TypeModeC;
        Match.PlayersMode = Chosen<IPlayersMode>(config, PlayersField.NAME) ?? Match.PlayersMode;
    }

    /// <summary>Seats the players of an offline match, one for each field.</summary>
    public void SetOfflinePlayerConfig(IConfigDefinition config)
    {
        Match.Players.Clear();
        int humans = 0, cpus = 0;
        foreach (var field in config.GetFields())
        {
            bool isHuman = appConfig.IsHumanDefaultOpponnent() || field.GetDefaultOption()?.Name == PlayerHumanOption.NAME;
            Match.Players.Add(isHuman
                ? playerFactory.CreateOfflineHumanPlayer(Name(Trans.Game.player_number, ++humans), isMe: humans == 1)
                : playerFactory.CreateOfflineCpuPlayer(Name(Trans.Game.computer_number, ++cpus)));
        }
    }

    /// <summary>Seats the player at this computer first, then the game's default opponents.</summary>
    public void SetNoConfigurableOfflinePlayerConfig()
    {
        var config = new ConfigDefinition();
        for (int seat = 0; seat < Match.PlayersMode?.GetNumberPlayers(); seat++)
            config.AddField(new PlayerTypeField().AddOption(seat == 0 ? new PlayerHumanOption() : new PlayerCpuOption()));
        SetOfflinePlayerConfig(config);
    }

    static string Name(string text, int number) =>
        Trans.Vars(text, ("number", number.ToString(CultureInfo.InvariantCulture)));

    static T? Chosen<T>(IConfigDefinition config, string fieldName) where T : class, IConfigOption =>
        (T?)config.GetField(fieldName)?.GetDefaultOption();
}
