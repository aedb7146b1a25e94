using System.Security.Cryptography;

namespace Zorvanta.Server.Accounts;

/// <summary>A password hash that is slow on purpose, stored with its salt and number of rounds.</summary>
public sealed record PasswordHash(byte[] Salt, int Rounds, byte[] Hash)
{
    const int CurrentRounds = 210_000;
    const int SaltLength = 16;
    const int HashLength = 32;

    /// <summary>
    /// Matches no password, but takes as long to check as a real hash. So the time doesn't reveal whether an account exists.
    /// </summary>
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
