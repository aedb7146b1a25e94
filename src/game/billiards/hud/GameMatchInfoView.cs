/*
 * Shows the bet of the match's venue, settled once in Init; the stake is hidden offline, without a
 * match and in 9-ball.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The stake of an online match.</summary>
public sealed class GameMatchInfoView(Label label) : View
{
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        var match = MatchManager.Match;
        Object.IsActive = match?.IsOnline() == true && !PoolIdentifier.Is9Ball;
        // A missing match fails the online test above, so match isn't null here. An online match
        // must have a Venue, which is read unchecked.
        if (Object.IsActive) label.Text = MyUtils.NumberToPoints(match!.Venue!.Bet);
    }
}
