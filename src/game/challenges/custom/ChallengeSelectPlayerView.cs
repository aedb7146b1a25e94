using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>The seats of a custom match side by side, the player's own first.</summary>
/// <param name="marks">The "VS" between them.</param>
/// <param name="switches">The buttons that swap the second seat with the third, and the third with the fourth.</param>
public sealed class ChallengeSelectPlayerView(
    IReadOnlyList<CustomChallengePlayerView> places, IReadOnlyList<DisplayObject> marks, IReadOnlyList<DisplayObject> switches)
    : Component
{
    public const int Places = 4;

    /// <summary>The distances between the seats, relative to those of <see cref="Seating"/>.</summary>
    const float Scale = 0.83f;

    const float MarkY = 56, SwitchY = 4, MoveTime = 0.6f;

    IPlayersMode? lastPlayerMode;

    /// <summary>Whether a seat is taken by another player.</summary>
    public bool HasInvitees => Invited.Any(place => place.Player != null);

    /// <summary>The seats of the other players that the current mode uses.</summary>
    IEnumerable<CustomChallengePlayerView> Invited => places.Skip(1).Where(place => place.Object.IsActive);

    /// <param name="invite">Receives the index of an invited player's seat, from 0.</param>
    /// <param name="exchange">Receives the index of the first of two neighbouring seats to swap.</param>
    public static DisplayObject Create(Action<int> invite, Action<int> exchange)
    {
        DisplayObject[] places =
        [
            .. Enumerable.Range(0, Places).Select(
                index => CustomChallengePlayerView.Create(index + 1, index == 0 ? null : () => invite(index - 1))),
        ];
        DisplayObject[] marks =
        [
            .. Enumerable.Range(1, Places - 1).Select(number => Marks.Versus(26).At(0, MarkY).Named($"Vs{number}")),
        ];
        DisplayObject[] switches =
        [
            .. Enumerable.Range(0, Places - 2).Select(
                index => Buttons.Icon(Icons.Swap, () => exchange(index), 44).With(new ProtectDoubleClickView())
                    .At(0, SwitchY).Named($"Switch {index + 1}")),
        ];
        return new DisplayObject("Places").With(places).With(marks).With(switches).With(new ChallengeSelectPlayerView(
            [.. places.Select(place => place.Get<CustomChallengePlayerView>()!)], marks, switches));
    }

    /// <param name="players">One for each seat. Null is a free seat.</param>
    public void Render(IReadOnlyList<Player?> players, IPlayersMode mode)
    {
        for (int i = 0; i < Places; i++) places[i].BindPlayer(players[i]);
        if (mode == lastPlayerMode) return;
        bool isFirst = lastPlayerMode == null;
        lastPlayerMode = mode;

        float[] xs = [.. Seating.Places(mode).Order().Select(x => x * Scale)];
        for (int i = 0; i < Places; i++)
        {
            var place = places[i].Object;
            bool wasThere = place.IsActive;
            place.IsActive = i < xs.Length;
            if (!place.IsActive) continue;
            if (isFirst) place.X = xs[i];
            else place.MoveTo(xs[i], 0, MoveTime, Ease.OutExpo);
            if (wasThere) continue;
            place.Alpha = 0;
            place.FadeTo(1, MoveTime);
        }
        Put(marks, [.. Seating.PlacesBetween(mode).Select(x => x * Scale)]);
        Put(switches, [.. Enumerable.Range(1, Math.Max(0, xs.Length - 2)).Select(i => (xs[i] + xs[i + 1]) / 2)]);
    }

    public void RenderWaitingPlayers()
    {
        foreach (var exchange in switches) exchange.IsActive = false;
        foreach (var place in places) place.RenderWaiting();
    }

    public CustomChallengePlayerView? Find(string userId) => Invited.FirstOrDefault(place => place.Player?.UserId == userId);

    /// <summary>Places the marks or buttons, which fade in after the seats have moved.</summary>
    static void Put(IReadOnlyList<DisplayObject> things, float[] xs)
    {
        for (int i = 0; i < things.Count; i++)
        {
            things[i].IsActive = i < xs.Length;
            if (i >= xs.Length) continue;
            (things[i].X, things[i].Alpha) = (xs[i], 0);
            things[i].FadeTo(1, Motion.Long).Delay = MoveTime / 2;
        }
    }
}
