using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The flags of the countries. Sprites draw them from the atlas "flags", which fills once their bundle is there.
/// </summary>
public sealed class Flags(Stage stage)
{
    public const string ATLAS = "flags";

    const string NoFlag = "none";

    /// <summary>The sprite of a two-letter country code; a globe for one without a flag, nothing before they are there.</summary>
    public string SpriteOf(string countryCode) =>
        stage.Atlases[ATLAS] is var flags && flags.Has(countryCode) ? countryCode : flags.Has(NoFlag) ? NoFlag : "";

    public void Take(IAssetsBundleWrapper bundle) => stage.Atlases[ATLAS].Replacement = bundle.GetAtlas(ATLAS);
}
