using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;

namespace Zorvanta.Game.Match;

/// <summary>Gives the player of this device what the match earned.</summary>
public sealed class UpdateSessionPlayerWhenFinishMatchCommand(ISession session, FinishMatchCalculator calculator) : Command
{
    public override void Execute()
    {
        if (session.Player is not { } player) return;
        var earnings = calculator.Calculate((MatchFinishInfo)Data!);
        player.AddCoins(earnings.GetCoinsEarned(player));
        player.IncreaseScore(earnings.GetScoreEarned(player));
    }
}
