using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Something that the game shows, in a state worth looking at.</summary>
public sealed record Exhibit(string Name, Func<DisplayObject> Build);
