using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Tips to read in the waiting room.</summary>
public sealed class LimboTipView(LocalizedText text) : View
{
    const int IntervalMillis = 12000;
    const float FadeTime = 0.5f;

    /// <summary>Tips about carambole.</summary>
    static readonly int[] CaromTips = [1, 2, 3, 4, 5, 46, 47];

    /// <summary>Tips about the computer opponent, which only pool has.</summary>
    static readonly int[] PoolTips = [20];

    /// <summary>The tip about adding friends during a match, which guests can't do.</summary>
    const int FriendTip = 25;

    /// <summary>Tips about places of the lobby. They are left out if no subsystem has added the place.</summary>
    static readonly Dictionary<int, HomePlace> PlaceTips = new()
    {
        [21] = HomePlace.Bonus,
        [31] = HomePlace.Avatar,
        [32] = HomePlace.MiniSlots,
        [33] = HomePlace.Collectibles,
        [34] = HomePlace.MiniSlots,
        [44] = HomePlace.Bonus,
    };

    readonly List<int> tips = [];
    int shown, interval;

    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public IZoneConfiguration Zone { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        for (int tip = 1; Trans.Get($"Tips/TIP_{tip}").Length > 0; tip++)
            if (IsOfUse(tip)) tips.Add(tip);
        Object.IsActive = tips.Count > 0;
        SetTip();
        interval = Timer.SetInterval(() => Object.FadeTo(0, FadeTime).Finished = () =>
        {
            SetTip();
            Object.FadeTo(1, FadeTime);
        }, IntervalMillis);
    }

    public void Hide()
    {
        Timer.ClearInterval(interval);
        Object.FadeTo(0, FadeTime).Finished = () => Object.IsActive = false;
    }

    /// <summary>Shows a random tip, but never the same one twice in a row.</summary>
    void SetTip()
    {
        if (tips.Count == 0) return;
        shown = (shown + Stage.Services.Random.Next(1, Math.Max(2, tips.Count))) % tips.Count;
        text.Text = () => Trans.Get($"Tips/TIP_{tips[shown]}");
    }

    bool IsOfUse(int tip) =>
        !(Zone.AppZone == GameZone.Carambole ? PoolTips : CaromTips).Contains(tip)
        && (tip != FriendTip || Session.Player?.IamAnyKindGuest() == false)
        && (!PlaceTips.TryGetValue(tip, out var place) || Menu.IsTaken(place));
}
