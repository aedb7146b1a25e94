using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// An opponent's seat. Portraits roll by until the opponent is known. Then they slow down and reveal the opponent.
/// </summary>
/// <param name="search">The objects shown during the search, including the reel.</param>
/// <param name="flash">The light in which the opponent appears.</param>
public sealed class LimboRandomPlayerView(
    LimboSeatView seat, DisplayObject search, PortraitReel reel, DisplayObject flash, DisplayObject sparks)
    : View, IFrameUpdated
{
    // In units per second squared, and in units per second.
    const float Braking = 433, RevealSpeed = 400;

    const float SearchVolume = 0.4f;

    bool isRevealed;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <summary>Called when the opponent is revealed.</summary>
    public Action? Revealed { get; set; }

    [PostConstruct]
    public void Init()
    {
        seat.Object.IsActive = false;
        FxManager.Play(FXConst.SEARCH_PLAYER, SearchVolume, unique: true, loop: true);
    }

    public void BindPlayer(Player player)
    {
        seat.BindPlayer(player);
        FxManager.Play(FXConst.MATCH_MATCHING, 1, unique: true);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (reel.Speed <= 0 || seat.Player == null) return;
        reel.Speed -= Braking * seconds;
        FxManager.UpdateVolume(FXConst.SEARCH_PLAYER, Math.Max(0, reel.Speed / PortraitReel.FullSpeed * SearchVolume));
        if (reel.Speed < RevealSpeed && !isRevealed) Reveal();
    }

    void Reveal()
    {
        isRevealed = true;
        search.FadeTo(0, 0.3f).Finished = () =>
        {
            reel.Speed = 0;
            search.IsActive = false;
            FxManager.Stop(FXConst.SEARCH_PLAYER);
        };
        var badge = seat.Object;
        badge.IsActive = true;
        badge.Alpha = 0;
        badge.FadeTo(1, 0.1f);
        badge.Scale = 1.14f;
        badge.ScaleTo(1, Motion.Long, Ease.OutBack);
        flash.Alpha = 0.9f;
        flash.FadeTo(0, 0.7f);
        sparks.IsActive = true;
        FxManager.Play(FXConst.MATCH_STARTING, 1, unique: true);
        Revealed?.Invoke();
    }
}
