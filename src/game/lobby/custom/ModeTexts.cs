using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Lobby;

/// <summary>What the options of a match are called.</summary>
static class ModeTexts
{
    public static string Title(IConfigOption option) => option switch
    {
        CouplesMode => Trans.CustomMatch.Couples,
        IPlayersMode players => Trans.Get($"CustomMatch/Players_{players.GetNumberPlayers()}"),
        _ => Trans.GameGet($"Limbo/title_{option.Name.ToLowerInvariant()}"),
    };

    /// <summary>That two play needs no word.</summary>
    public static string Title(MatchConfiguration match) =>
        string.Join(" · ", match.Options.Where(option => option is not Players2Mode).Select(Title));

    /// <summary>What the game is about; empty where nobody has to ask.</summary>
    public static string Goal(IConfigOption option) => option.Name switch
    {
        PoolRules.FrenchMode => TransGame.Match.goal_french,
        PoolRules.CaramboleMode => TransGame.Match.goal_carambole,
        _ => "",
    };
}
