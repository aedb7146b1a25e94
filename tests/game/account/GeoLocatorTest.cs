using System.Text;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;

namespace Zorvanta.Game.Tests.Account;

public sealed class GeoLocatorTest
{
    [Theory]
    [InlineData("""{"ip": "192.0.2.1", "countryCode": "FR", "city": "Lyon"}""", "FR")]
    [InlineData("""{"countryCode": "nowhere"}""", "ES")]
    [InlineData("""{"error": "Ask less often."}""", "ES")]
    [InlineData("[]", "ES")]
    [InlineData("Welcome to the hotel's network!", "ES")]
    [InlineData(null, "ES")]
    public void ANewPlayersCountryComesFromTheServiceOrElseFromHisSystem(string? answer, string country)
    {
        using var web = new TestWeb { Body = answer == null ? null : Encoding.UTF8.GetBytes(answer) };
        using var game = new OnlineGame(isWhole: false, settings: new GameSettings { GeoLocation = web.Address + "/json" });
        game.Machine.Country = "ES";
        // What runs beside the game takes real time, of which its clock knows nothing.
        game.Ticking += _ =>
        {
            for (var wait = new SpinWait(); game.Get<TaskWaiter>().IsWaiting;) wait.SpinOnce();
        };
        game.WaitFor("Home");
        Assert.Equal(["/json"], web.Requests);
        Assert.Equal(country, game.Get<ISession>().Player!.CountryCode);
    }
}
