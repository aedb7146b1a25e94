namespace Zorvanta.Contract.Players;

/// <summary>Whether the player has rated the game in each store.</summary>
public sealed class UserRatings
{
    public const string RATED = "RATED";
    public const string NONE = "NONE";

    public string googlePlayStatus { get; set; } = NONE;
    public string iosStatus { get; set; } = NONE;
}
