namespace Zorvanta.Contract.Players;

public sealed class LocationDto
{
    /// <summary>Of a player whose country is not known.</summary>
    public const string DEFAULT_COUNTRY_CODE = "default_location";

    public string countryCode { get; set; } = "";

    /// <summary>Whether a text has the form of a country's code.</summary>
    public static bool IsCountry(string code) => code.Length == 2 && code.All(char.IsAsciiLetter);
}
