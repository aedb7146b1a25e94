using System.Text.Json;
using Zorvanta.Engine;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>Finds the country of a new player: from a web service if one is set, otherwise from the operating system.</summary>
public sealed class GeoLocator(GameSettings settings, Stage stage, IHttpGateaway web, MyTimer timer, Log log)
{
    /// <summary>The longest time to wait for the service, in milliseconds.</summary>
    const int LongestWait = 2000;

    /// <summary>Calls back once, with a two-letter code or, if the country is unknown, an empty string.</summary>
    public void GetCountry(Action<string> callback)
    {
        string system = stage.Services.Machine.Country;
        if (settings.GeoLocation.Length == 0)
        {
            callback(system);
            return;
        }
        bool isAnswered = false;
        timer.SetTimeout(() => Answer(system), LongestWait, persistent: true);
        web.Get(settings.GeoLocation, place => Answer(Read(place) ?? system));

        void Answer(string country)
        {
            if (isAnswered) return;
            isAnswered = true;
            callback(country);
        }
    }

    string? Read(string place)
    {
        try
        {
            using var answer = JsonDocument.Parse(place);
            if (answer.RootElement.GetProperty("countryCode").GetString() is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] country)
                return country;
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            // The answer doesn't have the expected format.
        }
        log.Warning($"{settings.GeoLocation} returned no country: {place}");
        return null;
    }
}
