/*
 * Keeps the stack of panels that are open over the current scene. Unless a model names its own
 * parent, SetBaseDisplayObject has to come first. Go then creates a panel, pushes its model and
 * lets the model animate it, and a timer deactivates what the panel hides. Back, Close and
 * CloseAll lead to the private Close, which removes the model, animates the panel out and shows
 * again what is now in sight. When the scene ends, Leaving empties the stack and Left destroys the
 * objects.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class PanelLoader : IPanelLoader
{
    readonly Stage stage;
    readonly MyTimer timer;
    readonly PlatformInfo platformInfo;
    /// <summary>
    /// Ordered from the lowest panel to the top one. A closed panel leaves this list at once,
    /// though its object lives on until its exit animation is over.
    /// </summary>
    readonly List<PanelLoaderModel> buffer = [];

    /// <summary>
    /// The panels and shields to remove when the scene ends. If the base object is the whole scene, they stand beside it and
    /// would remain.
    /// </summary>
    readonly List<DisplayObject> ofScene = [];

    /// <summary>
    /// Compared by reference, so that two owners that are equal still hold separate locks.
    /// </summary>
    readonly HashSet<object> backLocks = new(ReferenceEqualityComparer.Instance);
    DisplayObject? baseObject;
    Action? sceneBack;
    bool isTopBlocked;

    public PanelLoader(Stage stage, MyTimer timer, PlatformInfo platformInfo, ISceneController sceneController)
    {
        (this.stage, this.timer, this.platformInfo) = (stage, timer, platformInfo);
        // The panels stay on the screen at this point, because only the list is emptied.
        // LeaveScene destroys them through ofScene.
        sceneController.Leaving.Add(ClearBufferAndCallback);
        sceneController.Left.Add(LeaveScene);
    }

    public Signal Opened { get; } = new();

    public bool IsReady { get; private set; }

    public T Go<T>(PanelLoaderModel model, bool blockMe = false) where T : Component
    {
        var panel = Go(model, blockMe);
        return panel.Get<T>()
            ?? throw new InvalidOperationException($"[PanelLoader] The panel \"{panel.Name}\" has no {typeof(T).Name}.");
    }

    public T GoAndBlockMe<T>(PanelLoaderModel model) where T : Component
    {
        CloseAll();
        return Go<T>(model, blockMe: true);
    }

    public DisplayObject Go(PanelLoaderModel model, bool blockMe = false)
    {
        var parent = model.Parent ?? baseObject?.Parent ?? throw new InvalidOperationException(
            "[PanelLoader] The scene has set no base object.");
        var panel = stage.Create(model.ResourceName)
            ?? throw new ArgumentException($"[PanelLoader] There is no panel \"{model.ResourceName}\".");
        // Taken before the new model enters the buffer, or the panel would cover itself. InSight
        // is lazy, so the array fixes the result.
        var covered = InSight().ToArray();

        panel.Name = model.ResourceName;
        (panel.X, panel.Y) = (model.InitialPosition.X, model.InitialPosition.Y);
        // Steps of two leave room for a shield: with two panels open, the third gets +4 and its
        // shield +3, just above the second at +2.
        panel.Depth = Depths.Panels + 2 * buffer.Count;
        if (panel.Get<Panel>() == null) panel.Add(new Panel());
        int layer = Math.Max(panel.Layer, baseObject?.Layer ?? 0);
        LayerHelper.SetLayerRecursively(panel, layer);

        model.Panel = panel;
        buffer.Add(model);
        isTopBlocked = blockMe;
        // Panels that were closed earlier are dropped here, so that the list doesn't grow
        // throughout a long scene.
        ofScene.RemoveAll(static panel => panel.IsDestroyed);
        if (model.HasToHideLowerPanels) ofScene.Add(model.Shield = parent.Add(CreateShield(panel.Depth - 1, layer)));
        ofScene.Add(parent.Add(panel));
        model.Show(panel);
        Opened.Send();
        if (platformInfo.FocusesFirstInput) panel.GetInTree<TextInput>().FirstOrDefault(input => input.IsShown)?.Focus();

        if (!model.HasToHideLowerPanels) return panel;
        // Back does nothing until Cover resets this. Panels that hide nothing skip this step and
        // can be closed while they still move.
        model.IsEntering = true;
        foreach (var lower in covered) model.HideLower(lower);
        timer.SetTimeout(() => Cover(model, covered), (int)(model.AnimationTime * 1000));
        return panel;
    }

    public void Back()
    {
        // A destroyed component can't release its lock any more, so this is done for it.
        backLocks.RemoveWhere(static owner => owner is Component { IsDestroyed: true });
        if (isTopBlocked || backLocks.Count > 0 || buffer is [.., { IsEntering: true }]) return;
        if (buffer.Count == 0)
        {
            sceneBack?.Invoke();
            return;
        }

        Close(buffer[^1]);
    }

    public void Close(DisplayObject part)
    {
        // The part may lie deep inside its panel. If it belongs to no open panel, nothing happens.
        if (buffer.Find(model => part.Ancestors().Contains(model.Panel)) is { } model) Close(model);
    }

    public void CloseAll()
    {
        isTopBlocked = false;
        backLocks.Clear();
        while (buffer.Count > 0) Close(buffer[^1]);
    }

    public void DisableBackButton(object owner) => backLocks.Add(owner);

    public void EnableBackButton(object owner) => backLocks.Remove(owner);

    public void SetBaseDisplayObject(DisplayObject baseObject)
    {
        isTopBlocked = false;
        this.baseObject = baseObject;
        // Further calls in the same scene only replace the base object and keep the open panels.
        if (IsReady) return;
        // The old scene may have opened a panel in its last moment.
        ForgetPanels();
        IsReady = true;
    }

    public void SetCallback(Action callback)
    {
        isTopBlocked = false;
        sceneBack = callback;
    }

    public void ClearCallback() => sceneBack = null;

    public void ClearBufferAndCallback()
    {
        buffer.Clear();
        sceneBack = null;
    }

    public bool HasPanel(string panelname) => buffer.Exists(model => model.Panel?.Name == panelname);

    public bool IsBufferEmpty() => buffer.Count == 0;

    public DisplayObject? TopWindow => buffer is [.., { HasToHideLowerPanels: true } top] ? top.Panel : null;

    /// <summary>
    /// The visible objects: the panels from the top down to the first one that hides what is below it, or else all panels and the
    /// main screen.
    /// </summary>
    IEnumerable<DisplayObject> InSight()
    {
        // If A hides what is below it and B above it doesn't, this yields B and A, but not the
        // main screen.
        for (int i = buffer.Count - 1; i >= 0; i--)
        {
            if (buffer[i].Panel is { IsDestroyed: false } panel) yield return panel;
            if (buffer[i].HasToHideLowerPanels) yield break;
        }
        if (baseObject is { IsDestroyed: false }) yield return baseObject;
    }

    void LeaveScene()
    {
        IsReady = false;
        sceneBack = null;
        ForgetPanels();
    }

    void ForgetPanels()
    {
        buffer.Clear();
        foreach (var panel in ofScene)
            if (!panel.IsDestroyed) panel.Destroy();
        ofScene.Clear();
    }

    /// <summary>Deactivates what a panel covers after it has slid in, so that it isn't drawn any more.</summary>
    void Cover(PanelLoaderModel model, DisplayObject[] covered)
    {
        model.IsEntering = false;
        // The panel has been closed meanwhile, which has shown the lower ones again.
        if (!buffer.Contains(model)) return;
        foreach (var lower in covered) lower.IsActive = false;
    }

    void Close(PanelLoaderModel model)
    {
        // Checked before the removal, while the last entry is still the old top. Closing a lower
        // panel leaves the top one blocked.
        if (model == buffer[^1]) isTopBlocked = false;
        buffer.Remove(model);
        Leave(model);
        if (buffer.Count > 0 && buffer[^1].Panel is { } next)
        {
            // The next panel may still be sliding, and a running tween would move it away from its
            // final position again.
            next.StopTween(TweenKind.Position);
            (next.X, next.Y) = (0, 0);
        }
        if (model.HasToHideLowerPanels)
        {
            // The model is already out of the buffer, so this finds what is visible without it. If
            // a higher panel hides everything, the objects below that one stay inactive.
            foreach (var lower in InSight())
            {
                lower.IsActive = true;
                model.ShowLower(lower);
            }
        }
        // Called last, when the stack is up to date, so that the callback can open another panel.
        model.Closed?.Invoke();
    }

    void Leave(PanelLoaderModel model)
    {
        var panel = model.Panel!;
        model.Shield?.Destroy();
        if (panel.IsDestroyed) return;
        // The panel is still visible while it leaves, but must not react to clicks any more.
        foreach (var area in panel.GetInTree<TouchArea>()) area.IsEnabled = false;
        model.Hide(panel);
        // The panel stays in ofScene until it is destroyed, so it is also removed if the scene
        // ends first.
        timer.SetTimeout(() =>
        {
            model.Panel = null;
            panel.Destroy();
        }, (int)(model.AnimationBackTime * 1000));
    }

    static DisplayObject CreateShield(int depth, int layer) => new("Shield")
    {
        Depth = depth,
        Layer = layer,
        Components = { new ScreenFill { Color = default }, new TouchArea() },
    };
}
