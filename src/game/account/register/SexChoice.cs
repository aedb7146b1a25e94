using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>A male and a female face, of which the player chooses one. This determines which avatars they can have.</summary>
public sealed class SexChoice : Component
{
    readonly DisplayObject man, woman;
    string chosen = SexDto.UNDEFINED;

    SexChoice(float size)
    {
        man = Create(SexDto.MAN);
        woman = Create(SexDto.WOMAN);

        DisplayObject Create(string word)
        {
            var face = Portraits.Face(size);
            face.Add(new TouchArea { Clicked = () => Chosen = word });
            face.Add(new Button());
            face.Add(new SoundButtonView());
            return face;
        }
    }

    /// <summary>The random number for both faces. The server creates the same faces from it.</summary>
    public int Face { get; private set; }

    /// <summary>One of the values of <see cref="SexDto"/>.</summary>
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

    /// <param name="size">The size of one face.</param>
    public static DisplayObject Create(out SexChoice choice, float size)
    {
        choice = new SexChoice(size) { Chosen = SexDto.MAN };
        return Layout.Row(Measures.Gap, choice.man, choice.woman).With(choice);
    }

    /// <summary>Creates the faces. If the player already has an avatar, it replaces one of them and is preselected.</summary>
    public void Begin(Random random, AvatarProxy? own)
    {
        Face = random.Next(1, int.MaxValue);
        Bind(man, AvatarFactory.CreateFace(Face, Sex.Man));
        Bind(woman, AvatarFactory.CreateFace(Face, Sex.Woman));
        if (own == null || own.Sex == Sex.Undefined) return;
        Bind(own.Sex == Sex.Man ? man : woman, own);
        Chosen = own.Sex == Sex.Man ? SexDto.MAN : SexDto.WOMAN;
    }

    static void Bind(DisplayObject face, AvatarProxy avatar) => face.Get<AvatarDisplayView>()!.BindAvatar(avatar);
}
