using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Connections;

/// <summary>
/// What the server shows to games that come over the network. Nobody vouches for it; the games remember it from their first
/// visit, so it stays the same as long as the data does.
/// </summary>
static class ServerCertificate
{
    const int YearsValid = 50;

    /// <param name="file">Made when missing or damaged; none for a certificate that nobody needs to recognise.</param>
    public static X509Certificate2 LoadOrCreate(string? file, ILogger log)
    {
        if (file == null) return Load(Create());
        if (File.Exists(file))
        {
            try
            {
                return Load(OwnFiles.Read(file));
            }
            catch (CryptographicException error)
            {
                log.LogError(
                    "The server's certificate is damaged ({Reason}) and kept as {Aside}. "
                        + "Games that know the old one refuse the new one.",
                    error.Message, OwnFiles.KeepAside(file));
            }
        }
        byte[] created = Create();
        OwnFiles.Write(file, stream => stream.Write(created));
        return Load(created);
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
