using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>Passes on messages that the player may want to read again later.</summary>
public sealed class Notices
{
    /// <summary>Sent with the text of each message.</summary>
    public Signal<string> Given { get; } = new();

    public void Give(string text) => Given.Send(text);
}
