/*
 * Hands the scene's music to the injected FxManager in Init, passing compose uncalled, so no clip
 * is made here.
 */
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>The music of a scene.</summary>
public sealed class MusicView(string name, Func<Clip> compose, float volume) : View
{
    [Inject] public IFXManager FxManager { get; set; } = null!;

    [PostConstruct]
    public void Init() => FxManager.PlayMusic(name, compose, volume);
}
