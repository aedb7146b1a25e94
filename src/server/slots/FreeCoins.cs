using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>Coins for the venues that a player may take once a day. They are played before his own.</summary>
sealed class FreeCoins(SlotsStore store, TimeProvider time) : IFeature
{
    const string Name = "free coins";
    const int Grant = 3000;

    static readonly TimeSpan Pause = TimeSpan.FromDays(1);

    public void Register(Requests requests) =>
        requests.OnZone(ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST, (session, _) => session.Respond(
            ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST,
            new SlotFreeCoinsResponse { FreeCoins = session.Account is { } account ? Take(account.Id) : 0 }));

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        answer.NextSlotsFreeCoins = Available(account.Id);
        answer.CanGetSlotsFreeCoins = answer.NextSlotsFreeCoins > 0;
    }

    /// <summary>A guest has none, and gets none.</summary>
    public State Find(long? account)
    {
        var tomorrow = time.GetUtcNow() + Pause;
        if (account is not { } id) return new() { Next = tomorrow };
        var state = store.Load<State>(id, Name);
        if (state.Next > tomorrow)
        {
            // The clock ran ahead when he took the last ones.
            state.Next = tomorrow;
            store.Save(id, Name, state);
        }
        return state;
    }

    /// <summary>The first ones come tomorrow.</summary>
    public void Postpone(long account) => store.Save(account, Name, new State { Next = time.GetUtcNow() + Pause });

    /// <summary>What the player has or may take now.</summary>
    public int Available(long account)
    {
        var state = Find(account);
        return IsDue(state) ? Grant : state.Coins;
    }

    /// <summary>Takes some of what the player has. The rest stays for his next spin.</summary>
    public void Use(long account, int coins)
    {
        var state = Find(account);
        state.Coins -= coins;
        store.Save(account, Name, state);
    }

    int Take(long account)
    {
        var state = Find(account);
        if (!IsDue(state)) return state.Coins;
        (state.Coins, state.Next) = (Grant, time.GetUtcNow() + Pause);
        store.Save(account, Name, state);
        return state.Coins;
    }

    bool IsDue(State state) => state.Coins == 0 && state.Next <= time.GetUtcNow();

    public sealed class State
    {
        public int Coins { get; set; }

        /// <summary>From when there are more.</summary>
        public DateTimeOffset Next { get; set; }
    }
}
