using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

/// <summary>Tells the player, wherever he is, that the server goes into maintenance.</summary>
public sealed class MaintenanceSign
{
    public Signal Shown { get; } = new();

    public void Show() => Shown.Send();
}
