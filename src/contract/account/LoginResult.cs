using System.Text.Json.Serialization;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The server's answer to a log-in, which starts the session. A refused log-in is answered as one of a guest, with errors.
/// </summary>
public sealed class LoginResult
{
    /// <summary>Its key in the answer of the protocol.</summary>
    public const string Key = "LOGIN_RESULT";

    [JsonPropertyName("isGuest")] public bool IsGuest { get; set; }
    [JsonPropertyName("playerData")] public string PlayerData { get; set; } = "{}";
    [JsonPropertyName("loginBonus")] public int LoginBonus { get; set; }
    [JsonPropertyName("vipBonus")] public int VipBonus { get; set; }
    [JsonPropertyName("hasLoginBonus")] public bool HasLoginBonus { get; set; }
    [JsonPropertyName("hasVipBonus")] public bool HasVipBonus { get; set; }
    [JsonPropertyName("isPlayingMatch")] public bool IsPlayingMatch { get; set; }
    [JsonPropertyName("missedMatches")] public List<MissedMatch> MissedMatches { get; set; } = [];
    [JsonPropertyName("products")] public string Products { get; set; } = "[]";
    [JsonPropertyName("activeProducts")] public List<string> ActiveProducts { get; set; } = [];
    [JsonPropertyName("friendIds")] public List<string> FriendIds { get; set; } = [];
    [JsonPropertyName("blockedIds")] public List<string> BlockedIds { get; set; } = [];
    [JsonPropertyName("chatMessages")] public List<string> ChatMessages { get; set; } = [];
    [JsonPropertyName("sortPhrases")] public string SortPhrases { get; set; } = "[]";
    /// <summary>Another number for other pictures of the house; 0 when it has none of its own.</summary>
    [JsonPropertyName("assetsVersion")] public int AssetsVersion { get; set; }

    /// <summary>Which groups of pictures it has changed.</summary>
    [JsonPropertyName("assetsBundles")] public List<string> AssetsBundles { get; set; } = [];

    [JsonPropertyName("settings")] public string Settings { get; set; } = "{}";
    [JsonPropertyName("errors")] public List<string> Errors { get; set; } = [];
    /// <summary>Seconds after which another password may be tried.</summary>
    [JsonPropertyName("waitSeconds")] public int WaitSeconds { get; set; }

    [JsonPropertyName("sessionToken")] public string SessionToken { get; set; } = "";

    /// <summary>Not empty when the player's Facebook profile opens the account, too.</summary>
    [JsonPropertyName("facebookBusinessToken")] public string FacebookBusinessToken { get; set; } = "";

    /// <summary>None on a server that doesn't offer Facebook.</summary>
    [JsonPropertyName("facebook")] public FacebookApplication? Facebook { get; set; }

    [JsonPropertyName("hasPassword")] public bool HasPassword { get; set; }
    [JsonPropertyName("email")] public string Email { get; set; } = "";
    [JsonPropertyName("userRatings")] public UserRatings UserRatings { get; set; } = new();
    [JsonPropertyName("userGifts")] public List<UserGift> UserGifts { get; set; } = [];
    [JsonPropertyName("canGetSlotsFreeCoins")] public bool CanGetSlotsFreeCoins { get; set; }
    [JsonPropertyName("nextSlotsFreeCoins")] public int NextSlotsFreeCoins { get; set; }
}
