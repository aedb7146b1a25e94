using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Plays a sound at each click. All buttons of <see cref="Buttons"/> have it.</summary>
public sealed class SoundButtonView : View, IStarted
{
    [Inject] public IFXManager? FxManager { get; set; }

    /// <summary>The sound to play in place of the usual click. It doesn't start again while it is still playing.</summary>
    public string? OnPressSound { get; set; }

    void IStarted.OnStart()
    {
        if (Object.Get<TouchArea>() is { } area) area.Clicked += Play;
    }

    void Play()
    {
        if (OnPressSound != null) FxManager?.Play(OnPressSound, 1, unique: true);
        else FxManager?.Play(FXConst.BUTTON_PRESS_SOUND, 1);
    }
}
