using System.Security.Cryptography;

namespace Zorvanta.Server.Accounts;

/// <summary>Slow on purpose; the salt and the number of rounds are kept with the hash.</summary>
public sealed record PasswordHash(byte[] Salt, int Rounds, byte[] Hash)
{
    const int CurrentRounds = 210_000;
    const int SaltLength = 16;
    const int HashLength = 32;

    /// <summary>Matches nothing. Checking it takes as long as checking a real one.</summary>
    public static readonly PasswordHash Nobody = new(new byte[SaltLength], CurrentRounds, new byte[HashLength]);

    public static PasswordHash Of(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(SaltLength);
        return new(salt, CurrentRounds, Derive(password, salt, CurrentRounds));
    }

    public bool Matches(string password) => CryptographicOperations.FixedTimeEquals(Derive(password, Salt, Rounds), Hash);

    static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, HashLength);
}
