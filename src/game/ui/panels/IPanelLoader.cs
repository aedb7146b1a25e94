using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>The panels that are open over the scene, one above the other.</summary>
public interface IPanelLoader
{
    Signal Opened { get; }

    /// <summary>Opens a panel on top and returns its view.</summary>
    /// <param name="blockMe">
    /// Keeps <see cref="Back"/> from closing the panel until the next one opens or the scene changes.
    /// </param>
    T Go<T>(PanelLoaderModel model, bool blockMe = false) where T : Component;

    /// <inheritdoc cref="Go{T}"/>
    DisplayObject Go(PanelLoaderModel model, bool blockMe = false);

    /// <summary>Closes all panels, and opens one that <see cref="Back"/> doesn't close.</summary>
    T GoAndBlockMe<T>(PanelLoaderModel model) where T : Component;

    /// <summary>
    /// Closes the top panel. If none is open, runs the callback of the scene. Does nothing while a panel is still sliding in.
    /// </summary>
    void Back();

    /// <summary>Closes the panel with this object, even if it is below others or <see cref="Back"/> is disabled.</summary>
    void Close(DisplayObject part);

    /// <summary>Closes all panels for something that can't wait, even if <see cref="Back"/> is disabled.</summary>
    void CloseAll();

    /// <summary>Keeps <see cref="Back"/> from doing anything until the same owner allows it again, or is destroyed.</summary>
    void DisableBackButton(object owner);

    void EnableBackButton(object owner);

    /// <summary>The scene's main screen, which the panels cover.</summary>
    void SetBaseDisplayObject(DisplayObject baseObject);

    /// <summary>What <see cref="Back"/> does when no panel is open.</summary>
    void SetCallback(Action callback);

    void ClearCallback();

    /// <summary>Forgets the open panels and the callback, because both end with their scene.</summary>
    void ClearBufferAndCallback();

    /// <summary>Whether the panel of a resource path is open.</summary>
    bool HasPanel(string panelname);

    /// <summary>Whether the scene has called <see cref="SetBaseDisplayObject"/>, so that panels can open.</summary>
    bool IsReady { get; }

    bool IsBufferEmpty();

    /// <summary>The top panel, if it hides all that is below it.</summary>
    DisplayObject? TopWindow { get; }
}
