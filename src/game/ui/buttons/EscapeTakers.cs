namespace Zorvanta.Game.Ui;

/// <summary>The objects that the Escape key closes before any panel, such as a drawer over the scene.</summary>
public sealed class EscapeTakers
{
    readonly List<(object Owner, Func<bool> Take)> takers = [];

    /// <param name="take">Closes the object. Returns false if it wasn't open.</param>
    public void Add(object owner, Func<bool> take) => takers.Add((owner, take));

    public void Remove(object owner) => takers.RemoveAll(taker => taker.Owner == owner);

    /// <summary>Closes the first object that is open. Returns false if none was.</summary>
    public bool Offer() => takers.ToArray().Any(taker => taker.Take());
}
