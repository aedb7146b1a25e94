using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>An opponent's seat: portraits roll by until he is known, then they slow down and he is there.</summary>
/// <param name="pictures">The portraits of the reel, from the top down, one height apart.</param>
/// <param name="flash">The light in which he comes.</param>
public sealed class LimboRandomPlayerView(
    LimboSeatView seat, DisplayObject reel, IReadOnlyList<DisplayObject> pictures, float height, DisplayObject flash,
    DisplayObject sparks)
    : View, IFrameUpdated
{
    // Units a second, and a second squared.
    const float FullSpeed = 1500, Braking = 433, RevealSpeed = 400;

    const float SearchVolume = 0.4f, MatchingVolume = 0.2f;

    float speed = FullSpeed, way;
    bool isRevealed;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <summary>The opponent can be seen.</summary>
    public Action? Revealed { get; set; }

    [PostConstruct]
    public void Init()
    {
        way = Stage.Services.Random.NextSingle() * height;
        seat.Object.IsActive = false;
        Roll(0);
        FxManager.Play(FXConst.SEARCH_PLAYER, SearchVolume, unique: true, loop: true);
    }

    public void BindPlayer(Player player)
    {
        seat.BindPlayer(player);
        FxManager.Play(FXConst.MATCH_MATCHING, MatchingVolume, unique: true);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (speed <= 0) return;
        Roll(speed * seconds);
        if (seat.Player == null) return;
        speed -= Braking * seconds;
        FxManager.UpdateVolume(FXConst.SEARCH_PLAYER, Math.Max(0, speed / FullSpeed * SearchVolume));
        if (speed < RevealSpeed && !isRevealed) Reveal();
    }

    /// <summary>The portraits go up, and round from the top to the bottom.</summary>
    void Roll(float by)
    {
        float length = height * pictures.Count;
        way = (way + by) % length;
        for (int i = 0; i < pictures.Count; i++) pictures[i].Y = (way + (pictures.Count - i) * height) % length - length / 2;
    }

    void Reveal()
    {
        isRevealed = true;
        reel.FadeTo(0, 0.3f).Finished = () =>
        {
            speed = 0;
            reel.IsActive = false;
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
