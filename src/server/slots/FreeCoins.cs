using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Slots;
using Zorvanta.Server.Economy;

namespace Zorvanta.Server.Slots;

/// <summary>Free coins for the slot venues, once a day. They are used up before the player's own coins.</summary>
sealed class FreeCoins(SlotsStore store, Households households, TimeProvider time) : IFeature
{
    const string Name = "free coins";
    const int Grant = 3000;

    static readonly TimeSpan Pause = TimeSpan.FromDays(1);

    public void Register(Requests requests) =>
        requests.OnZone(ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST, (session, _) => session.Respond(
            ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST,
            new SlotFreeCoinsResponse { FreeCoins = Take(session) }));

    public void OnLogin(Session session, LoginResult answer)
    {
        answer.NextSlotsFreeCoins = Available(session);
        answer.CanGetSlotsFreeCoins = answer.NextSlotsFreeCoins > 0;
    }

    /// <summary>Returns the free coins of a player; guests get none.</summary>
    public State Find(Session session)
    {
        var state = session.Account is { } account ? Find(account.Id) : new();
        if (IsDue(state) && !households.Reach(session)) state.Next = Tomorrow;
        return state;
    }

    public State Find(long account)
    {
        var state = store.Load<State>(account, Name);
        if (state.Next > Tomorrow)
        {
            // The server's clock was ahead when the player last took coins.
            state.Next = Tomorrow;
            store.Save(account, Name, state);
        }
        return state;
    }

    /// <summary>Returns the free coins that the player has or can take now.</summary>
    public int Available(Session session)
    {
        var state = Find(session);
        return IsDue(state) ? Grant : state.Coins;
    }

    /// <summary>Subtracts free coins that the player has staked.</summary>
    public void Use(long account, int coins)
    {
        var state = Find(account);
        state.Coins -= coins;
        store.Save(account, Name, state);
    }

    DateTimeOffset Tomorrow => time.GetUtcNow() + Pause;

    int Take(Session session)
    {
        var state = Find(session);
        if (!IsDue(state)) return state.Coins;
        (state.Coins, state.Next) = (Grant, Tomorrow);
        store.Save(session.Account!.Id, Name, state);
        return state.Coins;
    }

    bool IsDue(State state) => state.Coins == 0 && state.Next <= time.GetUtcNow();

    public sealed class State
    {
        public int Coins { get; set; }

        /// <summary>When the player can take coins again.</summary>
        public DateTimeOffset Next { get; set; }
    }
}
