using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Players;

/// <summary>Draws a player, and again whenever his name, his face or anything else of him changes.</summary>
public sealed class PlayerFollower(Action<Player> draw) : Component
{
    bool isThere;

    public Player? Player
    {
        get;
        set
        {
            if (isThere && field != null) field.Changed -= Draw;
            field = value;
            if (isThere && field != null) field.Changed += Draw;
            Draw();
        }
    }

    protected override void OnCreated()
    {
        isThere = true;
        if (Player != null) Player.Changed += Draw;
    }

    protected override void OnDestroyed()
    {
        if (Player != null) Player.Changed -= Draw;
    }

    void Draw()
    {
        if (Player != null) draw(Player);
    }
}
