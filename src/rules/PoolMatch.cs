using Zorvanta.Contract.Match;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>
/// A match without a screen: it plays the actions of a real one, in their order, and comes to the same table bit by bit.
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
    /// <param name="firstPlayer">Who sits in the first seat.</param>
    /// <param name="secondPlayer">Who sits in the other one.</param>
    public PoolMatch(string zone, string mode, string firstPlayer, string secondPlayer)
    {
        this.mode = mode;
        // The rack comes with the first action.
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

    /// <summary>How many actions were played.</summary>
    public int ActionCount { get; private set; }

    /// <summary>Seconds for which the balls of the last shot rolled.</summary>
    public double RollingTime { get; private set; }

    /// <summary>What the last shot meant; none before the first.</summary>
    public ITurnRulesResult? LastResult { get; private set; }

    public bool IsOver => LastResult is TurnWin or TurnLose or TurnDraw;

    /// <summary>Nobody while the match runs, and in a draw.</summary>
    public IPoolPlayer? Winner => LastResult switch
    {
        TurnWin => TurnPlayer,
        TurnLose => Opponent,
        _ => null,
    };

    /// <summary>A fingerprint of the table, equal to that of everybody who played the same actions.</summary>
    public ulong Hash => table.Engine.Hash();

    public void MoveToNextPlayer() => turnIndex = 1 - turnIndex;

    /// <inheritdoc cref="PoolRules.GetScore"/>
    public int? GetScore(string username) =>
        PoolRules.GetScore(Board, mode, Players.First(player => player.Username == username));

    /// <summary>The match as the players' machines describe it between two actions.</summary>
    public MatchStatus SnapStatus() => new(Board, Players[0], Players[1]) { turnPlayerName = TurnPlayer.Username };

    /// <summary>What the computer plays for whoever has the turn.</summary>
    /// <param name="id">The match's, which the players' machines know, too.</param>
    /// <param name="showsAim">They show how the computer aims before it shoots.</param>
    public ShotAction FindShot(Venue venue, string id, bool showsAim)
    {
        var opponent = PoolRules.GetOpponent(Board, this, venue, ActionCount, showsAim, PoolRules.GetLuck(id, ActionCount));
        var shot = opponent.GetAction().Last()!;
        (shot.Id, shot.ownerName, shot.IsSimulateAction) = (ActionCount, TurnPlayer.Username, true);
        return shot;
    }

    /// <summary>The action of a received object: the opening board or a shot.</summary>
    /// <exception cref="InvalidDataException">It is neither.</exception>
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
