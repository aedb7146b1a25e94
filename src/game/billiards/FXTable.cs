namespace Zorvanta.Game.Billiards;

/// <summary>The sounds of the table.</summary>
public static class FXTable
{
    public const string Ball_Hit_Ball_Soft = "Ball Hit Ball Soft";
    public const string Ball_In_Hand = "Ball In Hand";
    public const string Breaking = "Breaking";
    public const string Foul = "Foul";

    /// <summary>Played when the groups, solids and stripes, have been assigned.</summary>
    public const string Groups = "Groups";

    public const string Pocketing_Ball = "Pocketing Ball";
    public const string Stick_Shot = "Stick Shot";
    public const string Table_Rail = "Table Rail";
}
