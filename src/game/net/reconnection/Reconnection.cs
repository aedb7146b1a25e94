using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>The way back to the server, and when the game calls it again without being asked to.</summary>
public sealed class Reconnection(
    ISmartfoxServerMediator sfsMediator, ISystemStatus systemStatus, ISceneController sceneController, Stage stage,
    TimeProvider time)
{
    public const string Scene = "ReconnectionScene";

    static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(1), LongestPause = TimeSpan.FromSeconds(30);

    /// <summary>After a connection that held so long it was the line that broke.</summary>
    static readonly TimeSpan GoodConnection = TimeSpan.FromSeconds(5);

    TimeSpan pause;
    long? lastStart;

    /// <summary>Where the player was when the connection was lost; the empty text when nowhere to return to.</summary>
    public string SceneBefore { get; private set; } = "";

    /// <summary>Whether the game calls as soon as the connection is lost.</summary>
    public bool StartsByItself =>
        sfsMediator.DisconnectionReason != DisconnectionTypes.GAME_ERROR && IsAllowed && !systemStatus.IsOnBackground();

    /// <summary>Who has logged in elsewhere would throw himself out there.</summary>
    public bool IsAllowed => sfsMediator.DisconnectionReason != DisconnectionTypes.USER_LOGIN;

    /// <summary>Where the player goes on after a lost connection; from elsewhere he comes home.</summary>
    public HashSet<string> ScenesToReturnTo { get; } = [];

    public void Begin()
    {
        if (stage.SceneName != Scene) SceneBefore = stage.SceneName;
        // Without a line he would be lost anywhere else.
        sceneController.Expect(Scene, () => !sfsMediator.IsConnected());
        sceneController.Go(Scene);
    }

    public void ForgetSceneBefore() => SceneBefore = "";

    /// <summary>
    /// Milliseconds before the first call: none, but more each time for a server that keeps sending the player away.
    /// </summary>
    public int TakePause()
    {
        bool isAgain = lastStart is { } last && time.GetElapsedTime(last) < pause + GoodConnection;
        lastStart = time.GetTimestamp();
        pause = !isAgain ? TimeSpan.Zero
            : pause == TimeSpan.Zero ? FirstPause
            : pause * 2 < LongestPause ? pause * 2 : LongestPause;
        return (int)pause.TotalMilliseconds;
    }
}
