namespace Zorvanta.Game.Ui;

/// <summary>The titles of the tables and cues that a player can buy.</summary>
public static class TransHelper
{
    /// <summary>The title of a design by its name; a design without a title shows its name.</summary>
    public static string TransDesign(string design) => design switch
    {
        "bclassicgreen" => Trans.Design.B_CLASSIC_GREEN_TITLE,
        "bclassicred" => Trans.Design.B_CLASSIC_RED_TITLE,
        "bclassicblue" => Trans.Design.B_CLASSIC_BLUE_TITLE,
        "bmarble" => Trans.Design.B_MARBLE_TITLE,
        "bneon" => Trans.Design.NEON_TITLE,
        "belvish" => Trans.Design.ELVISH_TITLE,
        "burban" => Trans.Design.B_URBAN_TITLE,
        "bpirate" => Trans.Design.B_PIRATE_TITLE,
        "btribal" => Trans.Design.B_TRIBAL_TITLE,
        "bminimalorange" => Trans.Design.B_MININAL_ORANGE_TITLE,
        "blava" => Trans.Design.B_LAVA,
        "bice" => Trans.Design.B_ICE,
        "bgalaxy" => Trans.Design.B_GALAXY_TITLE,
        "borientnights" => Trans.Design.B_ORIENT_NIGHTS_TITLE,
        "belegant" => Trans.Design.B_ELEGANT,
        "cclassic" => Trans.SecondaryDesign.C_CLASSIC,
        "cfire" => Trans.SecondaryDesign.C_FIRE,
        "charlequin" => Trans.SecondaryDesign.C_HARLEQUIN,
        "clasersword" => Trans.SecondaryDesign.C_LASER_SWORD,
        "cmoonstaff" => Trans.SecondaryDesign.C_MOON_STAFF,
        "cskull" => Trans.SecondaryDesign.C_SKULL,
        "cstandard" => Trans.SecondaryDesign.C_STANDARD,
        "cwhitewizard" => Trans.SecondaryDesign.C_WHITE_WIZARD,
        "ccandyrainbow" => Trans.SecondaryDesign.C_CANDY_RAINBOW,
        "cbasic" => Trans.SecondaryDesign.C_BASIC,
        "cblueluxe" => Trans.SecondaryDesign.C_BLUE_LUXE,
        "ccamo" => Trans.SecondaryDesign.C_CAMO,
        "ccheetah" => Trans.SecondaryDesign.C_CHEETAH,
        "cdiamond" => Trans.SecondaryDesign.C_DIAMOND,
        "celderwand" => Trans.SecondaryDesign.C_ELDER_WAND,
        "cgreenenvy" => Trans.SecondaryDesign.C_GREEN_ENVY,
        "cgreenwand" => Trans.SecondaryDesign.C_GREEN_WAND,
        "cpencil" => Trans.SecondaryDesign.C_PENCIL,
        "cpowerchrystal" => Trans.SecondaryDesign.C_POWER_CHRYSTAL,
        "crhombus" => Trans.SecondaryDesign.C_RHOMBUS,
        "csakurabloom" => Trans.SecondaryDesign.C_SAKURA_BLOOM,
        "cwoodmix" => Trans.SecondaryDesign.C_WOOD_MIX,
        "czebra" => Trans.SecondaryDesign.C_ZEBRA,
        _ => design,
    };
}
