namespace Zorvanta.Contract.Players;

/// <summary>How many friends a player may have, and how many he may block.</summary>
public static class RelationshipLimits
{
    public const int Blocked = 50_000;

    public static int Friends(VipStatusDto status) => status.IsPremium() ? 5000 : status.IsEnable() ? 150 : 25;
}
