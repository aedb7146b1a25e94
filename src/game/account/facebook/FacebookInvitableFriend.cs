namespace Zorvanta.Game.Account;

/// <summary>Somebody whom the player can invite, as Facebook's graph describes them.</summary>
public sealed class FacebookInvitableFriend
{
    /// <summary>Names the friend in an invitation, and nowhere else.</summary>
    public string id { get; set; } = "";
    public string name { get; set; } = "";
    public FacebookInvitablePicture picture { get; set; } = new();

    /// <summary>Whether the player wants to invite them.</summary>
    public bool isSelected { get; set; } = true;
}

public sealed class FacebookInvitablePicture
{
    public FacebookPicture data { get; set; } = new();

    /// <summary>There is no picture: Facebook shows a mere outline.</summary>
    public bool IsSilhouette => data.is_silhouette;
    public string Url => data.url;
}

public sealed class FacebookPicture
{
    public bool is_silhouette { get; set; }
    public string url { get; set; } = "";
}
