using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Lobby;

/// <summary>The names and explanations of a match's options.</summary>
static class ModeTexts
{
    public static string Title(IConfigOption option) => option switch
    {
        CouplesMode => Trans.CustomMatch.Couples,
        IPlayersMode players => Trans.Get($"CustomMatch/Players_{players.GetNumberPlayers()}"),
        _ => Trans.GameGet($"Limbo/title_{option.Name.ToLowerInvariant()}"),
    };

    /// <summary>Returns the names of a match's options. The usual mode for two players is left out.</summary>
    public static string Title(MatchConfiguration match) =>
        string.Join(" · ", match.Options.Where(option => option is not Players2Mode).Select(Title));

    /// <summary>Explains the aim of a mode. Empty if it needs no explanation.</summary>
    public static string Goal(IConfigOption option) => option.Name switch
    {
        PoolRules.FrenchMode => TransGame.Match.goal_french,
        PoolRules.CaramboleMode => TransGame.Match.goal_carambole,
        _ => "",
    };
}
