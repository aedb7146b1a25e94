using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Players;

/// <summary>Draws a player, and redraws whenever their name, avatar or anything else about them changes.</summary>
public sealed class PlayerFollower(Action<Player> draw) : Component
{
    bool isThere;

    public Player? Player
    {
        get;
        set
        {
            if (isThere) field?.Changed.Remove(Draw);
            field = value;
            if (isThere) field?.Changed.Add(Draw);
            Draw();
        }
    }

    protected override void OnCreated()
    {
        isThere = true;
        Player?.Changed.Add(Draw);
    }

    protected override void OnDestroyed() => Player?.Changed.Remove(Draw);

    void Draw()
    {
        if (Player != null) draw(Player);
    }
}
