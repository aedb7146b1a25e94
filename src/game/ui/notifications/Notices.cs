using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>What the player was told and may want to read again.</summary>
public sealed class Notices
{
    /// <summary>With the text.</summary>
    public Signal<string> Given { get; } = new();

    public void Give(string text) => Given.Send(text);
}
