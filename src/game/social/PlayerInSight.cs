using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// Added wherever a player's current status is shown. As long as it exists, the server reports changes of the status.
/// </summary>
public sealed class PlayerInSight : View
{
    [Inject] public PlayersInSight Sight { get; set; } = null!;

    public Player? Player
    {
        get;
        set
        {
            if (field?.UserId == value?.UserId) return;
            if (isThere) Leave();
            field = value;
            if (isThere) Come();
        }
    }

    bool isThere;

    [PostConstruct]
    public void Init()
    {
        isThere = true;
        Come();
    }

    protected override void OnDestroyed()
    {
        if (isThere) Leave();
        base.OnDestroyed();
    }

    void Come()
    {
        if (Player != null) Sight.Add(Player.UserId);
    }

    void Leave()
    {
        if (Player != null) Sight.Remove(Player.UserId);
    }
}
