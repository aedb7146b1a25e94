using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Stops sending or receiving messages, to test whether a match recovers.</summary>
public sealed class DebugResyncView : View
{
    [Inject] public SmartfoxServerConnector Connector { get; set; } = null!;

    public required DisplayObject SendButton { get; init; }
    public required DisplayObject ReceiveButton { get; init; }

    public void SwitchSendMessages()
    {
        Connector.IsSending = !Connector.IsSending;
        RefreshLabels();
    }

    public void SwitchReceiveMessages()
    {
        Connector.IsReceiving = !Connector.IsReceiving;
        RefreshLabels();
    }

    [PostConstruct]
    public void RefreshLabels()
    {
        SendButton.SetCaption(() => "Sending " + OnOff(Connector.IsSending));
        ReceiveButton.SetCaption(() => "Receiving " + OnOff(Connector.IsReceiving));
    }

    static string OnOff(bool isOn) => isOn ? "ON" : "OFF";
}
