namespace Zorvanta.Game.Billiards;

/// <summary>The drawing order of things on the table.</summary>
static class TableDepths
{
    public const int UnderTable = 0, BreakArea = 1, Shadows = 2, Guide = 3, Balls = 4, Marks = 5, Cue = 6;
}
