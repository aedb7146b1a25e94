using SkiaSharp;
using Zorvanta.Contract.Slots;

namespace Zorvanta.Game.Slots;

/// <summary>The colours and positions of the pay lines. Each line starts at a mark beside the reels.</summary>
static class PayLine
{
    public const float MarkX = SlotsSymbolFrameView.Width / 2 + 24, MarkHeight = SlotsSymbolFrameView.Height / MarksOnASide;

    const int MarksOnASide = SlotsBets.MAX_LINES / 2;

    /// <summary>
    /// The lines whose marks are on each side, from the top. Their order keeps crossings between the lines few.
    /// </summary>
    static readonly int[] LeftMarks = Arrange(line => line % 2 == 1, column: 0);
    static readonly int[] RightMarks = Arrange(line => line % 2 == 0, SlotsSymbolFrameView.Columns - 1);

    public static SKColor ColorOf(int line) => SKColor.FromHsl(line * 47 % 360, 92, 69);

    public static bool IsLeft(int line) => line % 2 == 1;

    public static float MarkY(int line) =>
        (MarksOnASide / 2 - Array.IndexOf(IsLeft(line) ? LeftMarks : RightMarks, line)) * MarkHeight;

    /// <summary>
    /// The height at which a line crosses a reel. It differs for each line, so that lines don't cover each other.
    /// </summary>
    public static float YAt(int line, int column) =>
        SlotsSymbolFrameView.MiddleOf(SlotsLineExtractor.GetLineCellIndex(line)[column]) + (line * 11 % 30 - 14.5f) * 2.4f;

    /// <summary>The points of the line, from left to right.</summary>
    public static SKPoint[] Points(int line)
    {
        const int last = SlotsSymbolFrameView.Columns - 1;
        const float edge = SlotsSymbolFrameView.Width / 2;
        var mark = new SKPoint(IsLeft(line) ? -MarkX : MarkX, MarkY(line));
        var reels = Enumerable.Range(0, last + 1)
            .Select(column => new SKPoint(SlotsSymbolFrameView.CenterOf(column), YAt(line, column)));
        return IsLeft(line) ? [mark, .. reels, new(edge, YAt(line, last))] : [new(-edge, YAt(line, 0)), .. reels, mark];
    }

    static int[] Arrange(Func<int, bool> isHere, int column) =>
        [.. Enumerable.Range(1, SlotsBets.MAX_LINES).Where(isHere).OrderByDescending(line => YAt(line, column))];
}
