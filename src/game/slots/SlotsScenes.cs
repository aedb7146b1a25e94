namespace Zorvanta.Game.Slots;

public static class SlotsScenes
{
    public const string Home = Prefix + "Home";

    const string Prefix = "Slots";

    public static string VenueOf(string venueName) => Prefix + venueName[..1].ToUpperInvariant() + venueName[1..];

    /// <summary>Whether the scene is the slots lobby or a slot venue.</summary>
    public static bool Has(string scene) => scene.StartsWith(Prefix, StringComparison.Ordinal);
}
