namespace Zorvanta.Game.Ui;

/// <summary>The distances, sizes and corner radii that all screens use, in UI units.</summary>
public static class Measures
{
    // Distances: between a picture and its text, between neighbouring objects, and from the edge of a surface to its contents.
    public const float Near = 8, Gap = 16, Margin = 28;

    public const float ButtonHeight = 60, SmallButtonHeight = 46, IconButton = 56;
    public const float RowHeight = 68, TitleBar = 72;

    /// <summary>
    /// How far a menu above a button at the left edge is moved inwards, so that it doesn't cover the chat's tab.
    /// </summary>
    public const float AsideOfTag = 14;

    // Corners.
    public const float Round = 14, RoundSmall = 10, RoundLarge = 24;
}
