using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Tests.Match;

/// <summary>A device on which people play the counting game.</summary>
sealed class Device(string username = "me", IMatchServer? server = null)
    : MatchDevice(username, GameZone.Carambole, config => new CountingConfiguration(config), server, seed: 1)
{
    public double Sum => Get<CountingTable>().Sum;
    public GamePlayer TurnPlayer => Get<TurnManager>().GetTurnPlayer()!;

    /// <summary>The person at the device adds a number.</summary>
    public void Play(double number) => Get<ActionProvider>().AddAction(new CountAction { number = number });

    protected override Context CreateScene(Context root) => new CountingContext(root);
}
