using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;

namespace Zorvanta.Game.Match;

/// <summary>Gives the player of this device what the match earned.</summary>
public sealed class UpdateSessionPlayerWhenFinishMatchCommand(ISession session) : Command
{
    public override void Execute()
    {
        if (session.Player is not { } player) return;
        var (coins, points) = ((MatchFinishInfo)Data!).GetEarnings(player);
        player.AddCoins(coins);
        player.IncreaseScore(points);
    }
}
