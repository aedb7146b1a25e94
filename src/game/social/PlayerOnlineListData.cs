using System.Globalization;

namespace Zorvanta.Game.Social;

/// <summary>A player who is online now.</summary>
/// <param name="PlayerStatus">One of the values of <see cref="Contract.Players.PlayerStatusDto"/>.</param>
public sealed record PlayerOnlineListData(string UserId, long Score, string PlayerStatus)
{
    const char Separator = '|';

    public static PlayerOnlineListData Read(string entry)
    {
        string[] parts = entry.Split(Separator);
        return parts.Length >= 3
            && long.TryParse(parts[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long score)
            ? new(parts[0], score, parts[2])
            : throw new InvalidDataException($"\"{entry}\" is no player with score and status.");
    }
}
