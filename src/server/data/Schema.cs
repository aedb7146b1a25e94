using Zorvanta.Server.Accounts;
using Zorvanta.Server.Collectibles;
using Zorvanta.Server.Connections;
using Zorvanta.Server.Economy;
using Zorvanta.Server.Facebook;
using Zorvanta.Server.Matches;
using Zorvanta.Server.Players;
using Zorvanta.Server.Slots;

namespace Zorvanta.Server.Data;

/// <summary>
/// The steps that create and change the tables. A feature keeps its SQL to itself, and adds one line at the end for each step.
/// Lines that have been released must never change or move; change what they created by a new one.
/// </summary>
static class Schema
{
    public static readonly string[] Steps =
    [
        AccountStore.Tables,
        Coins.Tables,
        ProductStore.Tables,
        PlayerRecords.Tables,
        Scores.Tables,
        Bonuses.Tables,
        PlayerRecords.Avatars,
        MatchRecords.Tables,
        HousePlayers.Tables,
        Relationships.Tables,
        Rankings.Tables,
        Chat.Chat.Tables,
        MatchRecords.Tallies,
        Opinions.Tables,
        MissedMatches.Tables,
        Collection.News,
        AccountStore.Closing,
        SlotsStore.Tables,
        SlotsTournaments.Tables,
        Gifts.Gifts.Tables,
        DailyPoints.Tables,
        ProductStore.Sales,
        Chat.Chat.Introductions,
        Relationships.ReportedLines,
        AccountStore.FormerNames,
        MatchPause.Tables,
        Chores.Tables,
        Coins.Sums,
        MatchRecords.Histories,
        Rankings.CountryMarks,
        NameSearch.Tables,
        AccountStore.Indexes,
        Rankings.MedalsInOrder,
        HousePlayers.OnlyWonPoints,
        ServerCertificate.Table,
        FacebookAccounts.Tables,
        HousePlayers.PointsInAllGames,
        Relationships.NoReportedLines,
        Chat.Chat.LineIds,
        HousePlayers.OnlyPlayedMatches,
    ];
}
