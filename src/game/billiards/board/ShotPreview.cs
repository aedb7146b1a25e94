/*
 * Sends optional actions to the server during an online match: the aim angle on a timer driven by
 * OnFixedStep, and the cue ball's place when CueBallPutDown fires. Both go out only while IsShown
 * holds.
 */
using Zorvanta.Engine;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows the other players of an online match how this player prepares a shot.</summary>
public sealed class ShotPreview
{
    const double SecondsBetweenAims = 0.5;

    readonly PoolBoardManager boardManager;
    readonly MatchManager matchManager;
    readonly IMatchServer server;
    double sinceLastAim;

    public ShotPreview(PoolBoardManager boardManager, MatchManager matchManager, IMatchServer server)
    {
        (this.boardManager, this.matchManager, this.server) = (boardManager, matchManager, server);
        boardManager.CueBallPutDown.Add(SendPlace);
    }

    bool IsShown => boardManager.IsAiming && matchManager.Match?.IsOnline() == true;

    public void OnFixedStep()
    {
        // Carrying the ball, or a moment when the preview isn't shown, sets the clock back to
        // zero, so more than half a second must then build up again before an angle is sent.
        sinceLastAim = IsShown && !boardManager.IsCueBallCarried ? sinceLastAim + Stage.FixedStep : 0;
        if (sinceLastAim <= SecondsBetweenAims) return;
        sinceLastAim = 0;
        server.SendOptionalAction(new AimAction(boardManager.NextAim.DegAngle()));
    }

    void SendPlace()
    {
        var place = boardManager.GetCueBall().Ball.pos;
        if (IsShown) server.SendOptionalAction(new HandBallAction(place.x, place.y));
    }
}
