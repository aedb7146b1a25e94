using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The events of a billiards match. They stay inside its context.</summary>
public static class GameEvents
{
    /// <summary>The table is built; with the <see cref="PoolBoardProvider"/>.</summary>
    public const string BOARD_READY = "BOARD_READY";

    /// <summary>At every fixed step.</summary>
    public const string GAME_UPDATE = "GAME_UPDATE";

    public const string GAME_STATE_RESTART_MATCH = "GAME_STATE_RESTART_MATCH";
    public const string GAME_STATE_FAULT_TURN = "GAME_STATE_FAULT_TURN";
    public const string GAME_STATE_SHOT_TURN = "GAME_STATE_SHOT_TURN";
    public const string GAME_STATE_SIMULATE_SHOT = "GAME_STATE_SIMULATE_SHOT";
    public const string GAME_STATE_STARTING_PHYSICS = "GAME_STATE_STARTING_PHYSICS";

    /// <summary>The balls are at rest; with every collision of the shot.</summary>
    public const string GAME_STATE_ANALIZE_PHYSICS_RESULTS = "GAME_STATE_ANALIZE_PHYSICS_RESULTS";

    /// <summary>With the collisions of one physics step.</summary>
    public const string STEP_COLLISIONS = "STEP_COLLISIONS";

    /// <summary>With the step's duration in milliseconds (double).</summary>
    public const string SLOW_PHYSIC_STEP = "SLOW_PHYSIC_STEP";

    public const string GAME_BREAK_TURN = "GAME_BREAK_TURN";
    public const string GAME_HAND_BALL_DRAGGING_START = "GAME_START_HAND_BALL_DRAGGING";
    public const string GAME_HAND_BALL_DRAGGING_STOP = "GAME_STOP_HAND_BALL_DRAGGING";
    public const string SHOW_SPIN_SELECTOR = "SHOW_SPIN_SELECTOR";
    public const string HIDE_SPIN_SELECTOR = "HIDE_SPIN_SELECTOR";

    /// <summary>With the power, 0 to 1 (double).</summary>
    public const string POWER_CHANGE = "POWER_CHANGE";

    /// <summary>With the spin of the next shot (Vec2).</summary>
    public const string ON_SPIN_CHANGE = "ON_SPIN_CHANGE";

    /// <summary>A player says something about the turn; with a <see cref="PlayerPhrase"/>.</summary>
    public const string PLAYER_SAYS = "PLAYER_SAYS";

    /// <summary>With the <see cref="AimAction"/> to show.</summary>
    public const string SIMULATE_AIM = "SIMULATE_AIM";

    /// <summary>With the <see cref="HandBallAction"/> to show.</summary>
    public const string SIMULATE_HAND_BALL = "SIMULATE_HAND_BALL";
}
