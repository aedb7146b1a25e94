using Zorvanta.Contract.Match;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>
/// A match without a screen. It replays the actions of a match in their order and computes exactly the same state of the table.
/// </summary>
public sealed class PoolMatch : ISeats
{
    readonly ISfsSerializer serializer = new SfsSerializer();
    readonly PoolTable table;
    readonly Referee referee;
    readonly string mode;
    int turnIndex;

    /// <param name="zone">One of <see cref="Contract.GameZone"/>.</param>
    /// <param name="mode">The name of the match's game mode.</param>
    /// <param name="firstPlayer">The name of the player in the first seat.</param>
    /// <param name="secondPlayer">The name of the player in the second seat.</param>
    public PoolMatch(string zone, string mode, string firstPlayer, string secondPlayer)
    {
        this.mode = mode;
        // The first action sets the real positions of the balls.
        table = PoolRules.LayOutTable(zone, new Random(0));
        Board = new PoolBoard(table, this);
        referee = new Referee(PoolRules.GetAnalizer(zone, mode, Board, this), Board, this);
        Players = [new Seat(firstPlayer), new Seat(secondPlayer)];
    }

    public PoolBoard Board { get; }
    public IReadOnlyList<IPoolPlayer> Players { get; }
    public IPoolPlayer TurnPlayer => Players[turnIndex];
    public IPoolPlayer Opponent => Players[1 - turnIndex];
    public bool IsFirstPlayersTurn => turnIndex == 0;

    /// <summary>The number of actions played so far.</summary>
    public int ActionCount { get; private set; }

    /// <summary>How long the balls rolled in the last shot, in seconds.</summary>
    public double RollingTime { get; private set; }

    /// <summary>The result of the last shot; null before the first.</summary>
    public ITurnRulesResult? LastResult { get; private set; }

    public bool IsOver => LastResult is TurnWin or TurnLose or TurnDraw;

    /// <summary>Null while the match runs, and after a draw.</summary>
    public IPoolPlayer? Winner => LastResult switch
    {
        TurnWin => TurnPlayer,
        TurnLose => Opponent,
        _ => null,
    };

    /// <summary>A hash of the table's state, equal on all machines that played the same actions.</summary>
    public ulong Hash => table.Engine.Hash();

    public void MoveToNextPlayer() => turnIndex = 1 - turnIndex;

    /// <inheritdoc cref="PoolRules.GetScore"/>
    public int? GetScore(string username) =>
        PoolRules.GetScore(Board, mode, Players.First(player => player.Username == username));

    /// <summary>The state of the match between two actions, in the form that clients send.</summary>
    public MatchStatus SnapStatus() => new(Board, Players[0], Players[1]) { turnPlayerName = TurnPlayer.Username };

    /// <summary>Returns the shot that a computer player takes for the player who has the turn.</summary>
    /// <param name="id">The match's id. It seeds the random choices, so that the clients find the same shot.</param>
    /// <param name="showsAim">Whether the clients show how the computer player aims before it shoots.</param>
    public ShotAction FindShot(Venue venue, string id, bool showsAim)
    {
        var opponent = PoolRules.GetOpponent(Board, this, venue, ActionCount, showsAim, PoolRules.GetLuck(id, ActionCount));
        return ForTurnPlayer(opponent.GetAction().Last()!);
    }

    /// <summary>
    /// Returns the shot for a player who isn't there: the one that the clock makes for somebody who doesn't move, wherever the cue
    /// points.
    /// </summary>
    /// <param name="id">The match's id. It decides where the cue points.</param>
    public ShotAction GetClockShot(string id)
    {
        var (sin, cos) = Math.SinCos(PoolRules.GetLuck(id, ActionCount).NextDouble() * Math.Tau);
        var cueBall = Board.GetCueBall().Ball.pos;
        return ForTurnPlayer(
            new() { x = cos, y = sin, force = MatchRules.ClockForce, cueBallX = cueBall.x, cueBallY = cueBall.y });
    }

    /// <summary>Reads a received action: the opening board or a shot.</summary>
    /// <exception cref="InvalidDataException">The object is neither.</exception>
    public ActionBase Read(SfsObject action) => action.Get<string>("T") switch
    {
        StatusBoardAction.Code => serializer.Deserialize(new StatusBoardAction(), action),
        ShotAction.Code => serializer.Deserialize(new ShotAction(), action),
        var code => throw new InvalidDataException($"\"{code}\" is no move."),
    };

    /// <summary>Plays the opening board or a shot, up to the moment when the next player may shoot.</summary>
    /// <exception cref="InvalidDataException">The action can't be played now.</exception>
    public void Play(ActionBase action)
    {
        if (IsOver) throw new InvalidDataException($"The match is over, and no place for another {action.GetType().Name}.");
        switch (serializer.Normalize(action))
        {
            case StatusBoardAction board:
                Board.SetBoardStatus(board);
                if (board.startUsername == Opponent.Username) MoveToNextPlayer();
                break;
            case ShotAction shot:
                Shoot(shot);
                break;
            default:
                throw new InvalidDataException($"A {action.GetType().Name} is no move.");
        }
        ActionCount++;
    }

    ShotAction ForTurnPlayer(ShotAction shot)
    {
        (shot.Id, shot.ownerName, shot.IsSimulateAction) = (ActionCount, TurnPlayer.Username, true);
        return shot;
    }

    void Shoot(ShotAction shot)
    {
        Board.HandleShotAction(shot);
        Board.NormalizeBallPositions();
        table.Engine.ResetCollisions();
        RollingTime = table.RunToRest() * PoolTable.Step;
        LastResult = referee.Judge(table.Engine.Collisions);
        if (LastResult is TurnFault) Board.GiveBallInHand();
        else if (LastResult is TurnRestart) Board.StartAgain();
    }

    sealed class Seat(string username) : IPoolPlayer
    {
        public string Username => username;
        public string BallType { get; set; } = PoolBall.TYPE_NONE;
        public int TurnCount { get; set; }
        public int CarambolesCount { get; set; }
        public int CarambolesPoints { get; set; }
    }
}
