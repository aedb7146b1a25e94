using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>What the lobby offers besides playing: each subsystem brings its own when it starts.</summary>
public sealed class HomeMenu(IPanelLoader panelLoader, ISession session)
{
    readonly Dictionary<HomePlace, (Action Open, Func<bool>? IsOffered)> places = [];
    readonly Dictionary<HomePlace, int> news = [];

    /// <summary>A place has come, or there is more or less news at one.</summary>
    public Signal Changed { get; } = new();

    /// <param name="open">What a press does. Whoever may not go there hears why from it.</param>
    /// <param name="isOffered">For a place that not every server has.</param>
    public void Add(HomePlace place, Action open, Func<bool>? isOffered = null)
    {
        places[place] = (open, isOffered);
        Changed.Send();
    }

    /// <summary>A panel that needs nothing but to be opened.</summary>
    public void AddPanel(HomePlace place, string resourceName) =>
        Add(place, () => panelLoader.Go(new DefaultPanelLoaderModel(resourceName)));

    /// <summary>How many things wait for the player there, such as unread messages.</summary>
    public void SetNews(HomePlace place, int count)
    {
        if (NewsAt(place) == count) return;
        news[place] = count;
        Changed.Send();
    }

    public int NewsAt(HomePlace place) => news.GetValueOrDefault(place);

    public bool IsTaken(HomePlace place) => places.ContainsKey(place);

    /// <summary>Whether the place is there, and for this player.</summary>
    public bool Has(HomePlace place) => places.TryGetValue(place, out var taken) && taken.IsOffered?.Invoke() != false
        && place.IsFor(session.Player);

    public void Open(HomePlace place)
    {
        if (Has(place)) places[place].Open();
    }
}
