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

    /// <summary>After five seconds the server plays for a player who isn't there.</summary>
    static readonly TimeSpan LongestPauseOfBadLine = TimeSpan.FromSeconds(2);

    /// <summary>After a connection that held so long it was the line that broke.</summary>
    static readonly TimeSpan GoodConnection = TimeSpan.FromSeconds(5);

    TimeSpan pause;
    long? lastStart;

    /// <summary>Where the player was when the connection was lost; the empty text when nowhere to return to.</summary>
    public string SceneBefore { get; private set; } = "";

    /// <summary>Whether the game reconnects without being asked, as soon as the player looks at it.</summary>
    public bool StartsByItself => sfsMediator.DisconnectionReason != DisconnectionTypes.GAME_ERROR && IsAllowed;

    public bool StartsAtOnce => StartsByItself && !systemStatus.IsOnBackground();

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
    /// Milliseconds before the first attempt: none, but more each time when connections keep ending soon, above all when the
    /// server has ended them and said why.
    /// </summary>
    public int TakePause()
    {
        bool isAgain = lastStart is { } last && time.GetElapsedTime(last) < pause + GoodConnection;
        lastStart = time.GetTimestamp();
        var longest = sfsMediator.DisconnectionReason == null ? LongestPauseOfBadLine : LongestPause;
        pause = !isAgain ? TimeSpan.Zero
            : pause == TimeSpan.Zero ? FirstPause
            : pause * 2 < longest ? pause * 2 : longest;
        return (int)pause.TotalMilliseconds;
    }
}
