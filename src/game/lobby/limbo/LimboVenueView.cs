using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Shows the venue and the stake of the match.</summary>
public sealed class LimboVenueView(LocalizedText text) : View
{
    [Inject] public LimboSession LimboSession { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        var venue = LimboSession.Venue;
        text.Text = () => $"{Trans.Get($"Venues/{venue.Name}")} · {Trans.CustomVenue.stake} {MyUtils.NumberToPoints(venue.Bet)}";
    }
}
