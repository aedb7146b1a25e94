namespace Zorvanta.Game.Account;

/// <summary>A friend whom the player can invite, as returned by Facebook's Graph API.</summary>
public sealed class FacebookInvitableFriend
{
    /// <summary>Identifies the friend in invitations only. It is not the id of their profile.</summary>
    public string id { get; set; } = "";
    public string name { get; set; } = "";
    public FacebookInvitablePicture picture { get; set; } = new();

    /// <summary>Whether the player wants to invite them.</summary>
    public bool isSelected { get; set; } = true;
}

public sealed class FacebookInvitablePicture
{
    public FacebookPicture data { get; set; } = new();

    /// <summary>Whether the friend has no picture, and Facebook shows an outline instead.</summary>
    public bool IsSilhouette => data.is_silhouette;
    public string Url => data.url;
}

public sealed class FacebookPicture
{
    public bool is_silhouette { get; set; }
    public string url { get; set; } = "";
}
