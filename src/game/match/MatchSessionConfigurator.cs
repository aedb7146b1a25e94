using System.Globalization;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Sets up the match that is played next, and holds it until the one after.</summary>
public sealed class MatchSessionConfigurator(
    ApplicationConfiguration appConfig, MatchFactory matchFactory, GamePlayerFactory playerFactory)
{
    AbstractMatch? match;

    AbstractMatch Match =>
        match ?? throw new InvalidOperationException("[MatchSessionConfigurator] There is no match to configure.");

    /// <summary>Until the player seats others, those of the last match at this device sit there.</summary>
    public void SetUpOfflineMatch()
    {
        var last = match as OfflineMatch;
        match = matchFactory.CreateOffline();
        match.Players.AddRange(last?.Players ?? []);
    }

    /// <summary>Takes over the match of the room that the server joined this device to.</summary>
    public void SetUpOnlineMatch(SfsObject roomVariables) => match = matchFactory.CreateOnline(roomVariables);

    public void SetUpPreOnlineMatch() => match = matchFactory.CreatePreOnline();

    /// <summary>This match is played now.</summary>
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

    /// <summary>Seats the players of a match on this device, one a field.</summary>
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

    /// <summary>Seats the player of this device first, and then the opponents that the game gives by itself.</summary>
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
