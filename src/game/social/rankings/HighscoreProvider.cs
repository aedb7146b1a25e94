/*
 * Sends ranking requests to the server and matches the answers with the callbacks that wait for
 * them. A page arrives as ids and scores, so AddResponse first stores what it tells about the
 * players, then has PlayerInfoProvider find them and joins both into rows. A player's positions
 * need no such step and go straight to the callback.
 */
using System.Globalization;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>Requests pages of the rankings, and a player's positions in them.</summary>
public sealed class HighscoreProvider(
    ISmartfoxServerMediator server, PlayerInfoManager players, PlayerInfoProvider provider, IZoneConfiguration zone,
    ISceneController scenes, Log log)
{
    readonly RequestBuffer<HighscoreBufferRequest> requestBuffer = new(scenes, log);
    readonly RequestBuffer<RankingBufferRequest> requestRankingBuffer = new(scenes, log);

    public void RequestHighscores(HighscoreRequest request, Action<IReadOnlyList<Highscore>> callback)
    {
        // The request is buffered before it is sent, so that an answer finds it however soon it
        // comes.
        requestBuffer.Add(new(request, callback));
        server.RequestHighscore(request);
    }

    public void RequestRanking(Player player, Action<RankingResponse> callback)
    {
        requestRankingBuffer.Add(new(player.UserId, callback));
        server.RequestRanking(new() { UserId = player.UserId, CountryCode = player.CountryCode });
    }

    public void AddResponse(HighscoreResponse answer)
    {
        var ids = answer.GetPlayerIds();
        // A score that is no whole number throws here, before any player is updated or any request
        // completed.
        long[] points = [.. answer.GetScores().Select(score => long.Parse(score, CultureInfo.InvariantCulture))];
        // Last month's points are not a player's present ones, so they must not overwrite the
        // known scores.
        if (answer.Temporality != HighscoreRequest.TEMPORALITY_LAST_MONTH) Learn(answer, ids, points);
        // Player i belongs to points[i] because the provider keeps the requested order. FromIndex
        // counts from 0 and positions from 1: with FromIndex 20, the first player gets position 20
        // + 0 + 1 = 21.
        requestBuffer.Complete(request => request.IsAnsweredBy(answer), request =>
            provider.RequestPlayerInfoList(ids, found => request.Callback(
                [.. found.Select((player, i) => new Highscore(answer.FromIndex + i + 1, points[i], player))])));
    }

    public void AddRankingResponse(RankingResponse answer) => requestRankingBuffer.Complete(
        request => request.UserId == answer.UserId, request => request.Callback(answer));

    void Learn(HighscoreResponse answer, List<string> ids, long[] points)
    {
        for (int i = 0; i < ids.Count; i++)
        {
            // The status lists may be shorter than the ids. A missing entry leaves the zone as it
            // is and counts as offline in the next line.
            if (answer.PlayerOnlineStatus.ElementAtOrDefault(i)) players.UpdatePlayerZoneAlias(ids[i], zone.AppZone);
            players.UpdatePlayerOnlineStatus(ids[i], answer.PlayerStatus.ElementAtOrDefault(i) ?? PlayerStatusDto.OFFLINE);
            players.UpdatePlayerScores(ids[i], points[i]);
        }
    }

    sealed record HighscoreBufferRequest(HighscoreRequest Request, Action<IReadOnlyList<Highscore>> Callback)
    {
        /// <summary>
        /// Compares the start index only if it was requested. For a page around a player, the server chooses it.
        /// </summary>
        public bool IsAnsweredBy(HighscoreResponse answer) =>
            (answer.Temporality, answer.Filter, answer.ListBy, answer.UserId)
                == (Request.Temporality, Request.Filter, Request.ListBy, Request.UserId)
            && (Request.ListBy == HighscoreRequest.LIST_BY_USER_ID || answer.FromIndex == Request.FromIndex);
    }

    sealed record RankingBufferRequest(string UserId, Action<RankingResponse> Callback);
}
