using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Zorvanta.Server.Connections;

/// <summary>
/// What the server shows to games that come over the network. Nobody vouches for it; the games remember it from their first
/// visit, so it stays the same as long as the data does.
/// </summary>
static class ServerCertificate
{
    const int YearsValid = 50;

    /// <param name="file">Made when missing; none for a certificate that nobody needs to recognise.</param>
    public static X509Certificate2 LoadOrCreate(string? file)
    {
        if (file == null || !File.Exists(file))
        {
            byte[] created = Create();
            if (file == null) return Load(created);
            Write(file, created);
        }
        return Load(File.ReadAllBytes(file));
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

    static void Write(string file, byte[] content)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(file, options);
        stream.Write(content);
    }
}
