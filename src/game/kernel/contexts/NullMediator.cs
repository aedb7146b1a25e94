using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>For views that need injection and nothing else.</summary>
public sealed class NullMediator : Mediator;
