using Zorvanta.Engine.Display;

namespace Zorvanta.Engine;

/// <summary>The components that run with the frames, each kind in the order in which they came.</summary>
sealed class ComponentHooks(Stage stage)
{
    readonly HookList<IStarted> starting = new();
    readonly HookList<IFixedStepped> stepped = new();
    readonly HookList<IFrameUpdated> updated = new();
    readonly HookList<ILateUpdated> lateUpdated = new();
    readonly HookList<ISceneLoaded> sceneLoaded = new();

    public void Add(Component component)
    {
        starting.Add(component);
        stepped.Add(component);
        updated.Add(component);
        lateUpdated.Add(component);
        sceneLoaded.Add(component);
    }

    public void Start()
    {
        for (int i = 0; i < starting.Count; i++)
        {
            if (starting[i] is not { } hook || !((Component)hook).IsShown) continue;
            starting[i] = null;
            try { hook.OnStart(); }
            catch (Exception error) { stage.Report(error); }
        }
        starting.Tidy();
    }

    public void FixedStep()
    {
        for (int i = 0; i < stepped.Count; i++)
            if (stepped[i] is { } hook && ((Component)hook).IsShown)
                try { hook.OnFixedStep(); }
                catch (Exception error) { stage.Report(error); }
        stepped.Tidy();
    }

    public void Update(float seconds)
    {
        for (int i = 0; i < updated.Count; i++)
            if (updated[i] is { } hook && ((Component)hook).IsShown)
                try { hook.OnFrame(seconds); }
                catch (Exception error) { stage.Report(error); }
        updated.Tidy();
    }

    public void LateUpdate()
    {
        for (int i = 0; i < lateUpdated.Count; i++)
            if (lateUpdated[i] is { } hook && ((Component)hook).IsShown)
                try { hook.OnLateFrame(); }
                catch (Exception error) { stage.Report(error); }
        lateUpdated.Tidy();
    }

    public void SceneLoaded(string scene)
    {
        for (int i = 0; i < sceneLoaded.Count; i++)
            if (sceneLoaded[i] is { } hook && !((Component)hook).IsDestroyed)
                try { hook.OnSceneLoaded(scene); }
                catch (Exception error) { stage.Report(error); }
        sceneLoaded.Tidy();
    }

    sealed class HookList<T> where T : class
    {
        readonly List<T?> items = [];

        public int Count => items.Count;

        public T? this[int index]
        {
            get => items[index];
            set => items[index] = value;
        }

        public void Add(Component component)
        {
            if (component is T hook) items.Add(hook);
        }

        // Only between runs, so that a component that goes while its list runs moves no other.
        public void Tidy() => items.RemoveAll(static hook => hook is not Component { IsDestroyed: false });
    }
}
