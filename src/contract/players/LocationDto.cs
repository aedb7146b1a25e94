namespace Zorvanta.Contract.Players;

public sealed class LocationDto
{
    public string countryCode { get; set; } = "";

    /// <summary>Whether a text has the form of a country code.</summary>
    public static bool IsCountry(string code) => code.Length == 2 && code.All(char.IsAsciiLetter);
}
