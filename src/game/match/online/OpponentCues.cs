using Zorvanta.Contract;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Gives each opponent the cue that he has chosen: his device keeps its name in a variable of its user.</summary>
public sealed class OpponentCues(ApplicationConfiguration appConfig)
{
    public void Update(GamePlayer player, SfsUser user)
    {
        if (player.IsHuman()) return;
        bool hasChosen = user.Variables.TryGet<string>(UserSfsVariables.SECONDARY_DESIGN, out string? name);
        if (!hasChosen) name = appConfig.SecondaryDesigns.FirstOrDefault();
        // A newer version of the game may know more cues than this one.
        if (name != null && appConfig.SecondaryDesigns.Contains(name)) player.SecondaryDesign = name;
    }
}
