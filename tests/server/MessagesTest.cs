/*
 * Checks message classes without a server, by reflection or by passing them through the
 * serializer. The tests guard what clients depend on: distinct keys, the order of entries, the
 * meaning of missing fields and the values derived from raw text.
 */
using System.Reflection;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Server.Tests;

public sealed class MessagesTest
{
    readonly SfsSerializer serializer = new();

    [Fact]
    public void NoTwoFieldsOfAMessageShareAKey()
    {
        // The two types only serve to reach their assemblies, whose types are then searched.
        // Properties without an alias are dropped before counting.
        var messages = new[] { typeof(LoginResult), typeof(ShotAction) }.SelectMany(type => type.Assembly.GetTypes());
        var doubles =
            from message in messages
            from key in message.GetProperties()
                .Select(field => field.GetCustomAttribute<SfsConvertAttribute>()?.Alias).OfType<string>().CountBy(key => key)
            where key.Value > 1
            select $"{message.Name}: {key.Key}";
        Assert.Empty(doubles);
    }

    [Fact]
    public void RematchIsAChallengeWithItsOwnKeyFirst() => Assert.Equal(
        ["g", "a", "b", "c", "d", "e", "f", "i"], serializer.Serialize(new ChallengeRematchRequest()).Select(entry => entry.Key));

    [Fact]
    public void AnswerWithoutACodeIsASuccess()
    {
        // An empty message leaves the code unset, which counts as success.
        Assert.False(serializer.Deserialize(new RegisterResponse(), []).HasErrors());
        var refused = serializer.Deserialize(new RegisterResponse(), new() { ["A"] = "PASSWORD_ERROR" });
        Assert.True(refused.HasErrors() && refused.HasPasswordError());
    }

    [Fact]
    public void RankingsOfFriendsAndCountriesArriveWithAPointTooMany()
    {
        var scores = new HighscoreResponse { Highscores = ["12:40", "7:3"] };

        Assert.Equal(["12", "7"], scores.GetPlayerIds());
        Assert.Equal(["40", "3"], scores.GetScores());
        // Entries have the form "player:points". With this filter one point is taken off, so
        // "12:40" gives 39 instead of 40.
        scores.Filter = "f";
        Assert.Equal(["39", "2"], scores.GetScores());
    }

    [Fact]
    public void AMatchListIsRequestedForCertainPlayersOrForAll()
    {
        Assert.Equal("tl", MatchListRequest.CreateUsersRequest([], "").Type);
        Assert.Equal("sl", MatchListRequest.CreateUsersRequest(["1"], "").Type);
    }
}
