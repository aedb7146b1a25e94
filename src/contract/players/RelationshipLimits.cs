namespace Zorvanta.Contract.Players;

/// <summary>How many friends and how many blocked players a player may have.</summary>
public static class RelationshipLimits
{
    public const int Blocked = 50_000;

    public static int Friends(VipStatusDto status) => status.IsPremium() ? 5000 : status.IsEnable() ? 150 : 25;
}
