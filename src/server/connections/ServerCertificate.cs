using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Connections;

/// <summary>
/// The server's certificate for encrypted connections. It is self-signed; clients remember it from their first connection. It is
/// stored in the database, so that a backup restores it, and also in a file, for a server that begins with a new database.
/// </summary>
static class ServerCertificate
{
    internal const string Table = "CREATE TABLE certificate (id INTEGER PRIMARY KEY CHECK (id = 1), pkcs12 BLOB NOT NULL)";

    const int YearsValid = 50;

    /// <param name="file">The file; null for a certificate that clients don't need to recognise.</param>
    public static X509Certificate2 LoadOrCreate(Database database, string? file, ILogger log)
    {
        var known = database.Query("SELECT pkcs12 FROM certificate", row => row.GetFieldValue<byte[]>(0));
        byte[]? kept = null;
        if (File.Exists(file))
        {
            OwnFiles.Protect(file);
            known.Add(kept = OwnFiles.Read(file));
        }
        byte[]? shown = known.Find(IsWhole);
        if (shown == null)
        {
            if (known.Count > 0)
                log.LogError("The server's certificate is damaged. Games that know the old one refuse the new one.");
            shown = Create();
        }
        // Don't write an unchanged certificate, as the disk may be full.
        database.Execute(
            "INSERT INTO certificate VALUES (1, ?1) ON CONFLICT DO UPDATE SET pkcs12 = ?1 WHERE pkcs12 <> ?1", shown);
        if (file == null || kept?.SequenceEqual(shown) == true) return Load(shown);
        if (kept != null)
        {
            log.LogWarning("{File} isn't the certificate of these data. It was renamed to {Aside}, and theirs takes its place",
                file, OwnFiles.KeepAside(file));
        }
        OwnFiles.Write(file, stream => stream.Write(shown));
        return Load(shown);
    }

    static bool IsWhole(byte[] pkcs12)
    {
        try
        {
            Load(pkcs12).Dispose();
            return true;
        }
        catch (CryptographicException)
        {
            return false;
        }
    }

    static X509Certificate2 Load(byte[] pkcs12) => X509CertificateLoader.LoadPkcs12(pkcs12, password: null);

    static byte[] Create()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var now = DateTimeOffset.UtcNow;
        using var certificate = new CertificateRequest("CN=Zorvanta game server", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(now.AddDays(-1), now.AddYears(YearsValid));
        return certificate.Export(X509ContentType.Pkcs12);
    }
}
