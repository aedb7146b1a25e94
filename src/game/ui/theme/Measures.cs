namespace Zorvanta.Game.Ui;

/// <summary>The distances, sizes and corners that screens have in common, in UI units.</summary>
public static class Measures
{
    // Distances: between a picture and its text, between neighbours, from a surface's edge to what stands on it.
    public const float Near = 8, Gap = 16, Margin = 28;

    public const float ButtonHeight = 60, SmallButtonHeight = 46, IconButton = 56;
    public const float RowHeight = 68, TitleBar = 72;

    /// <summary>How far a menu above a button at the left moves in, so that the chat's tab at the edge stays free.</summary>
    public const float AsideOfTag = 14;

    // Corners.
    public const float Round = 14, RoundSmall = 10, RoundLarge = 24;
}
