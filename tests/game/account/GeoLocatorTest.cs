using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;

namespace Zorvanta.Game.Tests.Account;

public sealed class GeoLocatorTest
{
    const string Service = "http://locate.example/json";

    [Theory]
    [InlineData("""{"ip": "192.0.2.1", "countryCode": "FR", "city": "Lyon"}""", "FR")]
    [InlineData("""{"countryCode": "nowhere"}""", "ES")]
    [InlineData("""{"error": "Ask less often."}""", "ES")]
    [InlineData("[]", "ES")]
    [InlineData("Welcome to the hotel's network!", "ES")]
    [InlineData(null, "ES")]
    public void ANewPlayersCountryComesFromTheServiceOrElseFromTheirSystem(string? answer, string country)
    {
        var web = new Web(answer);
        using var game = new OnlineGame(isWhole: false, settings: new GameSettings { GeoLocation = Service }, web: web);
        game.Machine.Country = "ES";
        game.WaitFor("Home");
        Assert.Equal([Service], web.Requests);
        Assert.Equal(country, game.Get<ISession>().Player!.CountryCode);
    }

    /// <param name="answer">Null for a service that doesn't answer.</param>
    sealed class Web(string? answer) : IHttpGateaway
    {
        public List<string> Requests { get; } = [];

        public void Get(string url, Action<string> callback)
        {
            Requests.Add(url);
            if (answer != null) callback(answer);
        }

        public Task<byte[]> Fetch(Uri address, int most, IProgress<float>? progress) =>
            Task.FromException<byte[]>(new IOException("There is no web."));

        public Task<string> Ask(Uri address, IReadOnlyDictionary<string, string>? form) =>
            Task.FromException<string>(new IOException("There is no web."));
    }
}
