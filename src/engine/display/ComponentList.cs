/*
 * Ties components to one display object and notes its widget, touch area and panel on it, where
 * Arrange reads them without a search.
 */
using System.Collections;

namespace Zorvanta.Engine.Display;

/// <summary>The components of a display object, in the order in which they were added.</summary>
public sealed class ComponentList : IReadOnlyList<Component>
{
    readonly DisplayObject owner;
    readonly List<Component> items = [];

    internal ComponentList(DisplayObject owner) => this.owner = owner;

    public int Count => items.Count;
    public Component this[int index] => items[index];

    public void Add(Component component)
    {
        // Throws if the component has an owner already, before anything here has changed.
        component.Join(owner);
        items.Add(component);
        if (component is Widget widget) owner.Widget = widget;
        if (component is TouchArea area) owner.TouchArea = area;
        if (component is Panel panel) owner.Panel = panel;
        // Comes last, so that OnCreated finds the component in place. Without a stage, the owner's
        // own Enter does this later.
        if (owner.Stage != null) component.Enter(owner.Stage);
    }

    public List<Component>.Enumerator GetEnumerator() => items.GetEnumerator();
    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
