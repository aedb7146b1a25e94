namespace Zorvanta.Physics;

public interface IPoolInitializer
{
    /// <summary>Makes all bodies of the game's table in a fresh world and fills the four lists with what they are.</summary>
    void InitializeTable(List<IPoolBall> poolBalls, List<ICushion> cushions, List<IPocket> pockets, List<IPoolSurface> surfaces);

    /// <summary>Where the cue ball goes for a break, and back to after a pocketing.</summary>
    Vec2 GetHeadSpot();
}
