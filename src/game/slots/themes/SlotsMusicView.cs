using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Plays a scene's music as soon as it is written, which takes a moment the first time.</summary>
sealed class SlotsMusicView(Lazy<Clip> music, float volume) : View
{
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public TaskWaiter Tasks { get; set; } = null!;

    [PostConstruct]
    public void Init() => Tasks.Await(Task.Run(() => music.Value), written =>
    {
        if (!IsDestroyed) FxManager.PlayMusic(written.Result, volume);
    });
}
