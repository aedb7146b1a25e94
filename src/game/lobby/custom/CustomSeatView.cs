using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>A seat of a match at this computer, for a person or for the computer.</summary>
public sealed class CustomSeatView(
    FormOptionView person, FormOptionView computer, AvatarDisplayView personFace, DisplayObject computerFace) : Component
{
    public bool IsComputer
    {
        get => computer.IsOn;
        set
        {
            (person.IsOn, computer.IsOn) = (!value, value);
            (personFace.Object.IsActive, computerFace.IsActive) = (!value, value);
        }
    }

    /// <summary>Whoever is signed in sits here, if it is a person.</summary>
    public void BindPerson(Player player) => personFace.BindAvatar(player.Avatar);

    public IConfigField CreateField() =>
        new PlayerTypeField().AddOption(IsComputer ? new PlayerCpuOption() : new PlayerHumanOption());
}
