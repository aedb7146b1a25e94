using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>Shows what another player is about to do, such as a cue that turns. The game implements it.</summary>
public interface IOptionalActionHandle
{
    void Handle(ActionBase action);
}
