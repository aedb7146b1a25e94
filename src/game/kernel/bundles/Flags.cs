using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>The flags of the countries. Sprites draw them from the atlas "flags".</summary>
public sealed class Flags(Stage stage, Log log)
{
    public const string ATLAS = "flags";

    /// <summary>The height of a flag of width 1.</summary>
    public const float Shape = 2 / 3f;

    const string NoFlag = "none", Table = $"bundles/{ATLAS}/flags.txt";

    bool isLoaded;

    /// <summary>
    /// Returns the sprite for a two-letter country code: a globe if the country has no flag, and an empty text before the flags
    /// are loaded.
    /// </summary>
    public string SpriteOf(string countryCode) =>
        stage.Atlases[ATLAS] is var flags && flags.Has(countryCode) ? countryCode : flags.Has(NoFlag) ? NoFlag : "";

    /// <summary>Fills the atlas. Only the first call has an effect.</summary>
    public void Load()
    {
        if (isLoaded) return;
        isLoaded = true;
        using var table = stage.Services.Assets.Open(Table);
        if (table != null) new FlagPainter(table).AddTo(stage.Atlases[ATLAS]);
        else log.Error($"The game has no {Table}");
    }
}
