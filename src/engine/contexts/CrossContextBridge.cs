/*
 * Holds a set of event names and an array of joined contexts, which code in this assembly can read
 * to pass events between contexts.
 */
namespace Zorvanta.Engine.Contexts;

/// <summary>The event names that reach every live context, and those contexts.</summary>
public sealed class CrossContextBridge
{
    readonly HashSet<string> names = [];

    /// <summary>
    /// Join and Leave replace the array, so a loop already running over it isn't disturbed.
    /// </summary>
    internal Context[] Contexts { get; private set; } = [];

    public void Add(params ReadOnlySpan<string> eventNames)
    {
        foreach (string name in eventNames) names.Add(name);
    }

    public bool Has(string eventName) => names.Contains(eventName);

    internal void Join(Context context) => Contexts = [.. Contexts, context];

    internal void Leave(Context context) => Contexts = [.. Contexts.Where(other => other != context)];
}
