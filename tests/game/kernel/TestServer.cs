using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A server that answers in the next frame, while it is there.</summary>
sealed class TestServer(TestGame game) : ISmartfoxServerMediator, ISystemStatus
{
    bool isConnected;

    public bool IsThere { get; set; } = true;
    public List<string> Requests { get; } = [];
    public string? DisconnectionReason { get; set; }

    public bool IsConnected() => isConnected;

    public void Reconnect()
    {
        Requests.Add("connect");
        game.Timer.SetTimeout(() =>
        {
            isConnected = IsThere;
            game.Root.Dispatcher.Dispatch(IsThere ? CoreEvents.ON_CONNECTION : CoreEvents.ON_CONNECTION_FAIL);
        }, 0, persistent: true);
    }

    public void Disconnect(string reason)
    {
        DisconnectionReason = reason;
        isConnected = false;
    }

    public void SubmitGuestLogin() => Requests.Add("guest");

    public void RequestServerDatetime() => Requests.Add("time");

    public bool IsOnBackground() => false;

    public int NetworkLagMillis() => 0;
}
