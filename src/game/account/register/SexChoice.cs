using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Two faces of which the player takes one: it says which avatars suit him.</summary>
public sealed class SexChoice : Component
{
    readonly DisplayObject man, woman;
    string chosen = SexDto.UNDEFINED;

    SexChoice(float size)
    {
        man = Create(Sex.Man, SexDto.MAN);
        woman = Create(Sex.Woman, SexDto.WOMAN);

        DisplayObject Create(Sex sex, string word)
        {
            var face = Portraits.Face(size, AvatarFactory.CreateFace(Face, sex));
            face.Add(new TouchArea { Clicked = () => Chosen = word });
            face.Add(new Button());
            face.Add(new SoundButtonView());
            return face;
        }
    }

    /// <summary>The number of both faces, from which the server draws the same ones.</summary>
    public int Face { get; } = Random.Shared.Next(1, int.MaxValue);

    /// <summary>One of the words of <see cref="SexDto"/>.</summary>
    public string Chosen
    {
        get => chosen;
        set
        {
            chosen = value;
            man.SetInShadow(chosen != SexDto.MAN);
            woman.SetInShadow(chosen != SexDto.WOMAN);
        }
    }

    /// <param name="size">Of one face.</param>
    public static DisplayObject Create(out SexChoice choice, float size)
    {
        choice = new SexChoice(size) { Chosen = SexDto.MAN };
        return Layout.Row(Measures.Gap, choice.man, choice.woman).With(choice);
    }

    /// <summary>Begins with the face that the player has.</summary>
    public void Show(AvatarProxy avatar)
    {
        if (avatar.Sex == Sex.Undefined) return;
        (avatar.Sex == Sex.Man ? man : woman).Get<AvatarDisplayView>()!.BindAvatar(avatar);
        Chosen = avatar.Sex == Sex.Man ? SexDto.MAN : SexDto.WOMAN;
    }
}
