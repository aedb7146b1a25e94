using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>The sound of a click. Every button of the theme has it.</summary>
public sealed class SoundButtonView : View, IStarted
{
    [Inject] public IFXManager? FxManager { get; set; }

    /// <summary>Another sound than that of most buttons; it plays once at a time.</summary>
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
