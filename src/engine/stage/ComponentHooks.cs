/*
 * Sorts each added component into lists by the hook interfaces it implements, and walks those
 * lists when Stage.Advance reaches each phase. An IStarted component is held back from the step
 * and frame hooks until Start has called its OnStart. Exceptions are reported to the stage, so one
 * failing component doesn't stop the others.
 */
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine;

/// <summary>Calls the components that run in every frame, in the order in which they were added.</summary>
sealed class ComponentHooks(Stage stage)
{
    readonly List<Component> starting = [];
    readonly HookList<IFixedStepped> stepped = new(stage);
    readonly HookList<IFrameUpdated> updated = new(stage);
    readonly HookList<ILateUpdated> lateUpdated = new(stage);
    readonly HookList<ISceneLoaded> sceneLoaded = new(stage) { IncludesHidden = true };

    public void Add(Component component)
    {
        if (component is IStarted)
        {
            component.IsAwaitingStart = true;
            starting.Add(component);
        }
        stepped.Add(component);
        updated.Add(component);
        lateUpdated.Add(component);
        sceneLoaded.Add(component);
    }

    public void Start()
    {
        // Count is read anew each time, so a component added by an OnStart is reached in this same
        // pass.
        for (int i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            // Hidden components stay in the list and are tried again in the next frame.
            if (!component.IsShown) continue;
            // Cleared before the call, so an OnStart that throws isn't repeated.
            component.IsAwaitingStart = false;
            stage.Guard(((IStarted)component).OnStart);
        }
        starting.RemoveAll(static component => component.IsDestroyed || !component.IsAwaitingStart);
    }

    public void FixedStep() => stepped.Run(static (hook, _) => hook.OnFixedStep(), 0f);

    public void Update(float seconds) => updated.Run(static (hook, passed) => hook.OnFrame(passed), seconds);

    public void LateUpdate() => lateUpdated.Run(static (hook, _) => hook.OnLateFrame(), 0f);

    public void SceneLoaded(string scene) => sceneLoaded.Run(static (hook, name) => hook.OnSceneLoaded(name), scene);

    sealed class HookList<T>(Stage stage) where T : class
    {
        readonly List<Component> items = [];

        public bool IncludesHidden { get; init; }

        public void Add(Component component)
        {
            if (component is T) items.Add(component);
        }

        public void Run<TData>(Action<T, TData> call, TData data)
        {
            for (int i = 0; i < items.Count; i++)
            {
                var component = items[i];
                // Scene hooks ignore IsAwaitingStart too: Stage loads a scene before it calls
                // Start, so a waiting component can get OnSceneLoaded before OnStart.
                if (IncludesHidden ? component.IsDestroyed : !component.IsShown || component.IsAwaitingStart) continue;
                try { call((T)(object)component, data); }
                catch (Exception error) { stage.Report(error); }
            }
            // Removed only after the loop, so that the indices stay valid.
            items.RemoveAll(static component => component.IsDestroyed);
        }
    }
}
