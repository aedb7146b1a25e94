/*
 * Plays a match on a headless stage by moving, pressing and releasing a mouse, so that a test
 * exercises input, scene and rules together. The constructor starts the game and returns when the
 * match scene is ready. A test then calls WaitForMyTurn and, if that returns true, Play, which
 * gets a shot from the game's ComputerPlayer and passes its parts to DragCueBall, ChooseSpin and
 * Shoot, in that order. Score bypasses the mouse and writes to the player's state. Dispose ends
 * the game and removes its data folder.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>A match in the real game, played with the mouse. A computer player chooses the shots.</summary>
sealed class MousePlayer : IDisposable
{
    const float FullPull = StickWpState.MAX_MOUSE_DISTANCE;

    readonly string dataFolder = Directory.CreateTempSubdirectory("match").FullName;

    public MousePlayer(string zone, bool isTouch = false, string language = "English", int width = 1280, int height = 720)
    {
        Host = new HeadlessStage(width: width, height: height);
        ZorvantaGame.Start(Host.Stage, new GameSettings
        {
            Zone = zone,
            Language = language,
            TouchScreen = isTouch,
            FirstScene = MatchScenes.DebugMatch,
            DataFolder = dataFolder,
        });
        WaitForMatch();
    }

    public HeadlessStage Host { get; }
    public PoolBoardManager Board => Get<PoolBoardManager>();
    public bool IsOver => Host.Stage.Root.GetInTree<MatchSummaryView>().Any();
    /// <summary>
    /// The state alone isn't enough, because the turn must also belong to the human. Shoot relies
    /// on this turning false as soon as the mouse is released.
    /// </summary>
    public bool IsMyTurn =>
        Get<StateMachine>().Is<ShotCommand>() && Get<TurnManager>().IsHumanTurn;

    /// <summary>
    /// Resolves from the scene shown at the moment of the call, so don't keep a result across
    /// PlayAgain. Fails while the scene has no ContextView.
    /// </summary>
    public T Get<T>() => Host.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<T>();

    public DisplayObject Find(string name) =>
        Host.Stage.Root.Descend().FirstOrDefault(child => child.Name == name && child.IsActiveInTree)
        ?? throw new InvalidOperationException($"There is no \"{name}\" in sight.");

    public void WaitForMatch()
    {
        // The scene name alone could still match the finished game after PlayAgain, so the summary
        // must be gone too.
        Host.RunUntil(() => Host.Stage.SceneName == MatchScenes.Match && !IsOver, "match");
        Host.Run(1);
    }

    /// <summary>Goes from the summary to the next match, with the proposed game and seats.</summary>
    public void PlayAgain()
    {
        Host.Click(Find("Play Again"));
        Host.RunUntil(() => Host.Reads(Trans.Buttons.PLAY), "choice");
        Host.Run(1);
        Host.Click(Trans.Buttons.PLAY);
        WaitForMatch();
    }

    /// <summary>Waits until this player has to shoot. Returns false if the match ends before.</summary>
    public bool WaitForMyTurn()
    {
        Host.RunUntil(() => IsOver || IsMyTurn, "turn", atMost: 180);
        // The cue and the tools are sliding in.
        Host.Run(0.7);
        return !IsOver;
    }

    public void Play()
    {
        ShotAction? shot = null;
        Get<ComputerPlayer>().GetAction(found => shot = found);
        Host.RunUntil(() => shot != null, "shot");
        // Placing the ball comes first, because the shot was computed from that place and Shoot
        // measures from where the cue then is.
        if (Board.IsFaultShot || Board.IsBreakShot) DragCueBall(shot!.cueBallX, shot.cueBallY);
        if (shot!.spinX != 0 || shot.spinY != 0) ChooseSpin((float)shot.spinX, (float)shot.spinY);
        Shoot(new Vec2(shot.x, shot.y), (float)shot.force);
    }

    /// <summary>Points the cue, pulls back and lets go.</summary>
    public void Shoot(Vec2 aim, float force)
    {
        var unit = aim.Unit();
        var direction = new SKPoint((float)unit.x, (float)unit.y);
        // The press has to land on the bare table, as a ball or a control there could take it
        // instead.
        var start = PointAhead(direction);
        Host.MoveTo(start.X, start.Y);
        Host.Press();
        // The pull goes against the shot: with direction (1, 0) and force 0.5, the mouse ends half
        // of FullPull to the left of the start.
        Host.MoveTo(start.X - direction.X * FullPull * force, start.Y - direction.Y * FullPull * force);
        Host.Release();
        Assert.False(IsMyTurn, "The shot was not played.");
    }

    /// <summary>Gives the current player the points of one or more turns of cushion caroms.</summary>
    public void Score(int points, int turns = 1)
    {
        var seat = (PoolPlayer)Get<TurnManager>().GetTurnPlayer()!;
        (seat.CarambolesPoints, seat.TurnCount) = (seat.CarambolesPoints + points, seat.TurnCount + turns);
    }

    public void ChooseSpin(float x, float y)
    {
        Host.Click(Find("Ui-Spin"));
        Host.Run(0.4);
        var selector = Find("Spin Selector").Get<SpinSelectorView>()!;
        // Relies on the selector being centred at (0, 0). A spin of (0.5, 0) is dragged half of
        // MaxDistance along x.
        Host.MoveTo(0, 0);
        Host.Press();
        Host.MoveTo(x * selector.MaxDistance, y * selector.MaxDistance);
        Host.Release();
        Host.Run(0.4);
    }

    public void DragCueBall(double x, double y)
    {
        var hand = Find("Hand");
        Host.MoveTo(hand);
        Host.Press();
        // Turns centimetres on the table into units of the hand's parent, then into stage
        // coordinates, which the mouse needs.
        var target = hand.Parent!.ToStage.MapPoint(
            (float)x * TableMeasures.UnitsPerCentimetre, (float)y * TableMeasures.UnitsPerCentimetre);
        Host.MoveTo(target.X, target.Y);
        Host.Release();
        Host.Run(0.7);
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(dataFolder, recursive: true);
    }

    /// <summary>Finds a point in the direction of the shot where nothing but the table is under the mouse.</summary>
    SKPoint PointAhead(SKPoint direction)
    {
        var ball = Find("Stick").StagePosition;
        // Tries 20, 25, 30 and so on up to 995 units from the cue, and takes the first free point.
        for (float distance = 20; distance < 1000; distance += 5)
        {
            var point = new SKPoint(ball.X + direction.X * distance, ball.Y + direction.Y * distance);
            if (Host.Stage.Find(point)?.Object.Name == "Room") return point;
        }
        throw new InvalidOperationException("The table can't be touched in the direction of the shot.");
    }
}
