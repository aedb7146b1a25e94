using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>Takes the player to the reconnection scene, and decides when the game reconnects automatically.</summary>
public sealed class Reconnection(
    ISmartfoxServerMediator sfsMediator, ISystemStatus systemStatus, ISceneController sceneController, Stage stage,
    TimeProvider time)
{
    public const string Scene = "ReconnectionScene";

    static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(1), LongestPause = TimeSpan.FromSeconds(30);

    /// <summary>Short, because after six seconds the server starts to play for a disconnected player.</summary>
    static readonly TimeSpan LongestPauseOfBadLine = TimeSpan.FromSeconds(1.5);

    /// <summary>A connection that lasted this long was successful, so the next attempt needs no pause.</summary>
    static readonly TimeSpan GoodConnection = TimeSpan.FromSeconds(5);

    TimeSpan pause;
    long? lastStart;

    /// <summary>The scene in which the player was disconnected; an empty text if there is none to return to.</summary>
    public string SceneBefore { get; private set; } = "";

    /// <summary>Whether the game reconnects automatically as soon as its window is in the foreground.</summary>
    public bool StartsByItself => sfsMediator.DisconnectionReason != DisconnectionTypes.GAME_ERROR && IsAllowed;

    public bool StartsAtOnce => StartsByItself && !systemStatus.IsOnBackground();

    /// <summary>
    /// Whether automatic attempts are allowed. They aren't after the player has logged in on another computer, because each would
    /// disconnect that one.
    /// </summary>
    public bool IsAllowed => sfsMediator.DisconnectionReason != DisconnectionTypes.USER_LOGIN;

    /// <summary>The scenes to which the player returns after a reconnection. From any other, they return to the lobby.</summary>
    public HashSet<string> ScenesToReturnTo { get; } = [];

    public void Begin()
    {
        if (stage.SceneName != Scene) SceneBefore = stage.SceneName;
        // No other scene works without a connection.
        sceneController.Require(Scene, () => !sfsMediator.IsConnected());
        sceneController.Go(Scene);
    }

    public void ForgetSceneBefore() => SceneBefore = "";

    /// <summary>
    /// Returns the milliseconds to wait before the first attempt: 0 at first, and more each time if connections keep ending
    /// early. The limit is higher if the server gave a reason for the disconnect.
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
