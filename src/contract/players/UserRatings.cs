namespace Zorvanta.Contract.Players;

/// <summary>Whether a player has rated the game, store by store.</summary>
public sealed class UserRatings
{
    public const string RATED = "RATED";
    public const string NONE = "NONE";

    public string googlePlayStatus { get; set; } = NONE;
    public string iosStatus { get; set; } = NONE;
}
