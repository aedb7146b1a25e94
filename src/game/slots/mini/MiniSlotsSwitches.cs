/*
 * Flips the music and sound settings when their buttons are clicked, then redraws both icons from
 * the settings. Init needs the injected settings, and its first Render makes the icons match them
 * before any click.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The buttons on the machine that turn music and sounds on and off.</summary>
public sealed class MiniSlotsSwitches(DisplayObject music, DisplayObject sound) : View
{
    [Inject] public Settings Settings { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        music.Get<TouchArea>()!.Clicked += () => Toggle(() => Settings.HasMusic = !Settings.HasMusic);
        sound.Get<TouchArea>()!.Clicked += () => Toggle(() => Settings.HasFx = !Settings.HasFx);
        Render();
    }

    void Toggle(Action change)
    {
        change();
        Render();
    }

    void Render()
    {
        Show(music, Settings.HasMusic ? Icons.Music : Icons.MusicOff);
        Show(sound, Settings.HasFx ? Icons.Sound : Icons.SoundOff);
    }

    /// <summary>
    /// Single throws unless the button's tree holds exactly one sprite, so a button can't get a
    /// second one.
    /// </summary>
    static void Show(DisplayObject button, string icon) => button.GetInTree<Sprite>().Single().Name = icon;
}
