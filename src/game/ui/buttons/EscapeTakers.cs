namespace Zorvanta.Game.Ui;

/// <summary>Those who are closed by the Escape key before any panel, such as a drawer over the scene.</summary>
public sealed class EscapeTakers
{
    readonly List<(object Owner, Func<bool> Take)> takers = [];

    /// <param name="take">Closes what is open; false when nothing was.</param>
    public void Add(object owner, Func<bool> take) => takers.Add((owner, take));

    public void Remove(object owner) => takers.RemoveAll(taker => taker.Owner == owner);

    /// <summary>Whether somebody has taken the key.</summary>
    public bool Offer() => takers.ToArray().Any(taker => taker.Take());
}
