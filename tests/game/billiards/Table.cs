using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>A whole billiards match without a screen, with its own clock. The test shoots for the player.</summary>
sealed class Table : MatchDevice
{
    /// <summary>A match on this device.</summary>
    /// <param name="mode">The position of the game mode in the game's list.</param>
    public Table(string zone = GameZone.Carambole, int mode = 0, int seed = 1) : this("", zone, null, seed) => Launch(mode);

    /// <summary>One of the devices of an online match, before it has begun.</summary>
    public Table(string username, string zone, IMatchServer? server, int seed)
        : base(username, zone, config => new ConfigGame(config), server, seed) { }

    public TableScene Scene { get; } = new();

    public PoolBoardManager Board => Get<PoolBoardManager>();
    public PoolPlayer TurnPlayer => Get<TurnManager>().GetTurnPlayer<PoolPlayer>()!;
    public bool IsMyTurn => State == nameof(ShotCommand) && TurnPlayer.IsHuman() && Scene.IsReadyToShoot
        && Get<ActionProvider>().CountPendingActions() == 0;
    public ulong Hash => Get<PhysicEngine>().Hash();

    /// <summary>Lets the match run until a person has to shoot; false when it ends before.</summary>
    public bool AdvanceToMyTurn()
    {
        const int tenMinutes = 36_000;
        for (int frame = 0; frame < tenMinutes; frame++)
        {
            NextFrame();
            if (Finish != null) return false;
            if (IsMyTurn) return true;
        }
        throw new TimeoutException($"The match hangs in {State}.");
    }

    public void Shoot(ShotAction shot) => Get<ActionProvider>().AddAction(shot);

    /// <summary>Plays the shot that a computer player would choose.</summary>
    /// <param name="nextFrame">Advances an online match by a frame, for both players.</param>
    public void ShootLikeTheComputer(Action? nextFrame = null)
    {
        bool hasShot = false;
        Get<ComputerPlayer>().GetAction(shot =>
        {
            Shoot(shot);
            hasShot = true;
        });
        while (!hasShot) (nextFrame ?? NextFrame)();
    }

    public void Shoot(Vec2 aim, double power, Vec2? spin = null)
    {
        aim.Clone(Board.NextAim);
        Board.SetNextPower(power);
        Board.SetNextSpin(spin ?? new Vec2());
        Board.ComunicateShot();
    }

    public override void NextFrame()
    {
        if (MatchScene != null) Get<GameLoop>().OnFixedStep();
        base.NextFrame();
    }

    protected override Context CreateScene(Context root) => new GameContext(root, Scene);
}
