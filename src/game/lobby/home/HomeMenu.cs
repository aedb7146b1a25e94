using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>What the lobby offers besides playing. Each subsystem adds its places when it starts.</summary>
public sealed class HomeMenu(IPanelLoader panelLoader, ISession session)
{
    readonly Dictionary<HomePlace, (Action Open, Func<bool>? IsOffered)> places = [];
    readonly Dictionary<HomePlace, int> news = [];

    /// <summary>Sent when a place was added or its number of news has changed.</summary>
    public Signal Changed { get; } = new();

    /// <param name="open">Called when the place is clicked. If the player can't go there, it has to tell them why.</param>
    /// <param name="isOffered">Whether the server offers the place. Only needed if some servers don't.</param>
    public void Add(HomePlace place, Action open, Func<bool>? isOffered = null)
    {
        places[place] = (open, isOffered);
        Changed.Send();
    }

    /// <summary>Adds a place that only opens a panel.</summary>
    public void AddPanel(HomePlace place, string resourceName) =>
        Add(place, () => panelLoader.Go(new DefaultPanelLoaderModel(resourceName)));

    /// <summary>Sets how many things wait for the player at a place, such as unread messages.</summary>
    public void SetNews(HomePlace place, int count)
    {
        if (NewsAt(place) == count) return;
        news[place] = count;
        Changed.Send();
    }

    public int NewsAt(HomePlace place) => news.GetValueOrDefault(place);

    public bool IsTaken(HomePlace place) => places.ContainsKey(place);

    /// <summary>Whether the place exists and is available to this player.</summary>
    public bool Has(HomePlace place) => places.TryGetValue(place, out var taken) && taken.IsOffered?.Invoke() != false
        && place.IsFor(session.Player);

    public void Open(HomePlace place)
    {
        if (Has(place)) places[place].Open();
    }
}
