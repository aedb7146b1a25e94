/*
 * Draws glasses in two passes that share the Styles table: DrawArms paints the arms, and Draw the
 * lenses, bridge and frame. Both derive the same height from the style, so arms and lenses meet.
 * Draw works from back to front: glass, streaks of light, bridge, then frame, so that the frame
 * covers the edge of the glass. An id without an entry draws nothing in either pass.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Glasses
{
    // The right lens of each shape, around its middle.
    const string
        Round = "0,-31 23,-21 31,0 23,21 0,31 -23,21 -31,0 -23,-21",
        Square = "-31,-25 0,-27 32,-25 32,6 25,26 -24,26 -31,6",
        Oblong = "-33,-15 0,-18 35,-16 34,6 24,17 -24,17 -33,5",
        Pilot = "-28,-21 0,-25 34,-21 34,4 18,29 -8,32 -26,14",
        Cat = "-30,-17 4,-24 43,-33! 35,2 18,23 -14,23 -30,6",
        Drop = "-31,-27 0,-30 34,-28 36,0 22,31 -12,32 -32,8",
        Heart = "0,-16! 15,-30 34,-16 22,10 0,33! -22,10 -34,-16 -15,-30",
        Small = "0,-20 15,-14 20,0 15,14 0,20 -15,14 -20,0 -15,-14",
        Shield = "-48,-23! 0,-25 50,-22 46,14 14,20 -48,11!",
        Star = "0,-36! 10,-13! 35,-11! 16,5! 22,30! 0,17! -22,30! -16,5! -35,-11! -10,-13!";

    /// <param name="Dark">The opacity of the lens.</param>
    sealed record Pair(string Lens, float Frame = 6, float Dark = 0, bool IsHalf = false, float Lower = 0, bool IsMirror = false);

    static readonly Dictionary<string, Pair> Styles = new()
    {
        ["1"] = new(Round),
        ["2"] = new(Square, 7),
        ["3"] = new(Shield, 5, 0.8f, IsMirror: true),
        ["4"] = new(Pilot, 5, 0.75f),
        ["5"] = new(Oblong, 5),
        ["6"] = new(Heart, 7, 0.5f),
        ["7"] = new(Square, 8, 0.85f),
        ["8"] = new(Pilot, 4.5f),
        ["9"] = new(Round, 5, 0.8f),
        ["10"] = new(Drop, 9),
        ["11"] = new(Oblong, 6, IsHalf: true, Lower: 12),
        ["12"] = new(Cat, 7),
        ["13"] = new(Cat, 8, 0.8f),
        ["14"] = new(Star, 7, 0.6f),
        ["15"] = new(Pilot, 5, 0.9f, IsMirror: true),
        ["16"] = new(Square, 11),
        ["17"] = new(Small, 5, 0.75f, Lower: 8),
        ["18"] = new(Drop, 6, 0.7f),
        ["19"] = new(Square, 6, IsHalf: true),
        ["20"] = new(Drop, 8, 0.45f),
        ["21"] = new(Small, 5, Lower: 10),
        ["22"] = new(Round, 10),
        ["23"] = new(Shield, 9, 0.55f),
    };

    /// <summary>Draws the arms of the glasses. They are painted before the hair, which covers them.</summary>
    public static void DrawArms(Brush brush, string id)
    {
        if (!Styles.TryGetValue(id, out var pair)) return;
        // Must stay equal to the height in Draw, or the arms come loose from the frame. Lower
        // moves the glasses down, so 8 gives 10.
        float y = 2 + pair.Lower;
        brush.Both(() => brush.Stroke(Shapes.Line($"76,{y - 7} 103,{y - 10}"), brush.Color.Shade(0.8f), pair.Frame));
    }

    public static void Draw(Brush brush, string id)
    {
        if (!Styles.TryGetValue(id, out var pair)) return;
        float y = 2 + pair.Lower;
        var lens = Shapes.Closed(pair.Lens).Moved(47, y);
        var frame = brush.Color;
        var glass = pair.IsMirror ? brush.Color.Mix(new SKColor(0xFF5AA6D8), 0.5f).Shade(0.6f) : brush.Color.Shade(1.5f)
            .Mix(Brush.Ink, 0.55f);
        // Dark 0 means clear glass with a faint white film of alpha 22; otherwise Dark becomes the
        // alpha, so 0.75 gives 191 of 255.
        brush.Both(() =>
            brush.Fill(lens, pair.Dark > 0 ? glass.WithAlpha((byte)(255 * pair.Dark)) : Brush.White.WithAlpha(22)));
        for (int side = -1; side <= 1; side += 2)
        {
            // The streak is moved to either side rather than mirrored, so both lean the same way;
            // the clip is mirrored to fit the left lens.
            var clip = side > 0 ? lens : lens.Mirrored();
            brush.Inside(clip, () => brush.Fill(
                Shapes.Closed("-14,-40! 2,-40! -20,40! -36,40!")
                    .Moved(side * 47, y), Brush.White.WithAlpha((byte)(pair.Dark > 0 ? 65 : 50))));
        }
        brush.Stroke(Shapes.Line($"-17,{y - 5} 0,{y - 11} 17,{y - 5}"), frame, pair.Frame);
        brush.Both(() =>
        {
            // Half frames keep the part of the outline above the middle of the lens. For id 11, y
            // is 14 and the box spans -46 to 14.
            if (pair.IsHalf) brush.Inside(Shapes.Box(0, y - 30, 400, 60), () => brush.Stroke(lens, frame, pair.Frame + 3));
            else brush.Stroke(lens, frame, pair.Frame);
        });
    }
}
