using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

/// <summary>The pulse of the match: the scene calls it at every fixed step.</summary>
public sealed class GameLoop(Dispatcher dispatcher)
{
    bool sendUpdates;

    public void Start() => sendUpdates = true;

    public void OnFixedStep()
    {
        if (sendUpdates) dispatcher.Dispatch(GameEvents.GAME_UPDATE);
    }
}
