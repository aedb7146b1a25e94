namespace Zorvanta.Contract.Players;

/// <summary>A gift that the server keeps until the player opens it.</summary>
public sealed class UserGift
{
    public const string PENDING = "pending";
    public const string OPEN = "open";

    public string id { get; set; } = "";
    public string userId { get; set; } = "";

    /// <summary>One of <see cref="GiftType"/>.</summary>
    public string name { get; set; } = "";

    public string status { get; set; } = PENDING;
    public string createdAt { get; set; } = "";
    public string payload { get; set; } = "";

    public bool IsPending() => status == PENDING;
}
