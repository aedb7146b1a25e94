using Zorvanta.Game.Billiards;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>A table scene without a display. It records whether the player can shoot, and what it was told to show.</summary>
sealed class TableScene : ITableScene, IStick, IBallOnHand
{
    readonly Control powerBar = new();

    public bool IsReadyToShoot => powerBar.IsShown;
    public float TableWidth => 1016;
    public IStick Stick => this;
    public IShotControl ShotGuide { get; } = new Control();
    public IShotControl SpinButton { get; } = new Control();
    public IShotControl PowerBar => powerBar;
    public IBallOnHand BallOnHand => this;
    public List<string> Messages { get; } = [];

    /// <summary>The angles to which other players turned the cue, in degrees.</summary>
    public List<double> Aims { get; } = [];

    /// <summary>The places to which other players moved the ball in hand.</summary>
    public List<(double X, double Y)> Places { get; } = [];

    public void PrintMessage(string text) => Messages.Add(text);
    public void Show() { }
    public void Hide() { }
    public void Reset() { }
    public void MoveToCue() { }
    public void DrawBack(float power) { }
    public void Strike(Action touched) => touched();
    public void AnimateToAngle(double degrees) => Aims.Add(degrees);
    public void AnimateToCue(double x, double y) => Places.Add((x, y));

    sealed class Control : IShotControl
    {
        public bool IsShown { get; private set; }
        public void Show() => IsShown = true;
        public void Hide() => IsShown = false;
    }
}
