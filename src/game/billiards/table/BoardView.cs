using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows the table design that the player has chosen, in the matching room.</summary>
public sealed class BoardView(Backdrop backdrop) : View
{
    [Inject] public ActiveDesigns Designs { get; set; } = null!;
    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        backdrop.Table = Designs.Table;
        backdrop.HasPockets = !PoolIdentifier.IsCarambole;
    }
}
