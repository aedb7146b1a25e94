using Zorvanta.Contract;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// Shows each opponent with the cue that they have chosen. Their client stores its name in a variable of their user.
/// </summary>
public sealed class OpponentCues(ApplicationConfiguration appConfig)
{
    public void Update(GamePlayer player, SfsUser user)
    {
        if (player.IsHuman()) return;
        var cues = appConfig.Products.Cues;
        bool hasChosen = user.Variables.TryGet<string>(UserSfsVariables.SECONDARY_DESIGN, out string? name);
        // A newer version of the game may know more cues than this one.
        if ((hasChosen ? cues.FindProduct(name!) : cues.Default) is { } cue) player.SecondaryDesign = cue.Name;
    }
}
