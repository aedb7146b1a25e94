using Zorvanta.Game.Billiards;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>The table's screen when nobody looks. It only knows whether a person has a cue in the hand.</summary>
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

    /// <summary>Where others turned the cue to, in degrees.</summary>
    public List<double> Aims { get; } = [];

    /// <summary>Where others moved the ball that they have in hand.</summary>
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
