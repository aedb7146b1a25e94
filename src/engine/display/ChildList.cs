/*
 * Holds the downward half of the tree's links. A child's own JoinParent and Destroy set its Parent
 * and call Take on the old list, so both halves change together.
 */
using System.Collections;

namespace Zorvanta.Engine.Display;

/// <summary>The children of a display object, in the order in which they are drawn.</summary>
public sealed class ChildList : IReadOnlyList<DisplayObject>
{
    readonly DisplayObject owner;
    readonly List<DisplayObject> items = [];

    internal ChildList(DisplayObject owner) => this.owner = owner;

    public int Count => items.Count;
    public DisplayObject this[int index] => items[index];

    public void Add(DisplayObject child)
    {
        if (child.IsDestroyed) throw new InvalidOperationException($"{child.Name} was destroyed and can't be shown again.");
        if (owner.Ancestors().Contains(child)) throw new InvalidOperationException($"{child} can't be put into itself.");
        // Leaves the old parent's list before the new one gets the child, so adding a child again
        // to the same owner moves it to the end.
        child.JoinParent(owner);
        items.Add(child);
        if (owner.Stage != null) child.Enter(owner.Stage);
    }

    /// <summary>Changes a child's position in the drawing order.</summary>
    public void Move(DisplayObject child, int index)
    {
        if (!items.Remove(child)) throw new ArgumentException($"{child.Name} is no child of {owner.Name}.");
        // The index counts without the child: in A, B, C, moving A to 2 or to 9 gives B, C, A.
        items.Insert(Math.Clamp(index, 0, items.Count), child);
    }

    /// <summary>
    /// Each Destroy takes the child out of this list, which ends the loop.
    /// </summary>
    public void DestroyAll()
    {
        while (items.Count > 0) items[^1].Destroy();
    }

    internal void Take(DisplayObject child) => items.Remove(child);

    public List<DisplayObject>.Enumerator GetEnumerator() => items.GetEnumerator();
    IEnumerator<DisplayObject> IEnumerable<DisplayObject>.GetEnumerator() => items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
