using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>The game's way to show what another player is about to do, such as a cue that turns.</summary>
public interface IOptionalActionHandle
{
    void Handle(ActionBase action);
}
