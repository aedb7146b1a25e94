using System.Text.Json.Serialization;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The server's answer to a log-in, which starts the session. If the log-in is refused, it describes a guest, and
/// <see cref="Errors"/> says why.
/// </summary>
public sealed class LoginResult
{
    /// <summary>The key of this object in the protocol's answer to a log-in.</summary>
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

    /// <summary>Whether the server confirms private messages. Older ones don't.</summary>
    [JsonPropertyName("confirmsMessages")] public bool ConfirmsMessages { get; set; }

    [JsonPropertyName("sortPhrases")] public string SortPhrases { get; set; } = "[]";
    /// <summary>Changes whenever the operator's own pictures change; 0 if there are none.</summary>
    [JsonPropertyName("assetsVersion")] public int AssetsVersion { get; set; }

    /// <summary>The bundles that the operator has replaced.</summary>
    [JsonPropertyName("assetsBundles")] public List<string> AssetsBundles { get; set; } = [];

    [JsonPropertyName("settings")] public string Settings { get; set; } = "{}";
    [JsonPropertyName("errors")] public List<string> Errors { get; set; } = [];
    /// <summary>How long to wait before the next password may be tried.</summary>
    [JsonPropertyName("waitSeconds")] public int WaitSeconds { get; set; }

    [JsonPropertyName("sessionToken")] public string SessionToken { get; set; } = "";

    /// <summary>Not empty if the player can also log in with Facebook.</summary>
    [JsonPropertyName("facebookBusinessToken")] public string FacebookBusinessToken { get; set; } = "";

    /// <summary>Null if the server doesn't offer log-in with Facebook.</summary>
    [JsonPropertyName("facebook")] public FacebookApplication? Facebook { get; set; }

    [JsonPropertyName("hasPassword")] public bool HasPassword { get; set; }
    [JsonPropertyName("email")] public string Email { get; set; } = "";
    [JsonPropertyName("userRatings")] public UserRatings UserRatings { get; set; } = new();
    [JsonPropertyName("userGifts")] public List<UserGift> UserGifts { get; set; } = [];
    [JsonPropertyName("canGetSlotsFreeCoins")] public bool CanGetSlotsFreeCoins { get; set; }
    [JsonPropertyName("nextSlotsFreeCoins")] public int NextSlotsFreeCoins { get; set; }
}
