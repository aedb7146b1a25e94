/*
 * Keeps the choice between person and computer in the two radio buttons themselves, without a
 * field of its own. CustomPlayerView reads it through CreateField and returns the player's avatar
 * through Show.
 */
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>A seat of an offline match, for a person or the computer.</summary>
public sealed class CustomSeatView(FormOptionView person, FormOptionView computer, AvatarDisplayView face) : Component
{
    public bool IsComputer
    {
        get => computer.IsOn;
        // Sets both buttons together, so that exactly one of them is on.
        set => (person.IsOn, computer.IsOn) = (!value, value);
    }

    public void Show(AvatarProxy avatar) => face.BindAvatar(avatar);

    public IConfigField CreateField() =>
        new PlayerTypeField().AddOption(IsComputer ? new PlayerCpuOption() : new PlayerHumanOption());
}
