namespace Zorvanta.Contract.Players;

public sealed class LocationDto
{
    /// <summary>Of a player whose country is not known.</summary>
    public const string DEFAULT_COUNTRY_CODE = "default_location";

    public string countryCode { get; set; } = "";
}
