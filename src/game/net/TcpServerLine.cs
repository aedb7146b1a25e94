using System.Net.Security;
using System.Security.Authentication;
using System.Security.Cryptography;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>
/// Over the network the line is encrypted. A server that never could do that still gets its players, but only as guests.
/// </summary>
public sealed class TcpServerLine(ISFSConfig config, GameSettings settings) : IServerLine
{
    readonly KnownServers knownServers = new(Path.Combine(settings.DataFolder, "known-servers"));

    /// <summary>How long a server may take for each step.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(5);

    string Address => $"{config.ServerName()}:{config.ServerPort()}";

    public async Task<IConnection> Open()
    {
        var line = await Dial();
        if (StreamConnection.IsEncryptedOrLocal(line)) return new StreamConnection(line);
        var encrypted = new SslStream(line);
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            await encrypted.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
            {
                TargetHost = config.ServerName(),
                RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                    certificate != null && IsFamiliar(certificate.GetCertHashString(HashAlgorithmName.SHA256)),
            }, patience.Token);
            return new StreamConnection(encrypted);
        }
        catch (Exception error) when (error is IOException or AuthenticationException or OperationCanceledException)
        {
            await encrypted.DisposeAsync();
            if (knownServers.Find(Address) != null)
            {
                throw new IOException(
                    $"{Address} doesn't prove to be the server of the last visit. "
                        + $"If it is a new one, remove it from {knownServers.FileName}.", error);
            }
            return new StreamConnection(await Dial());
        }
    }

    async Task<Stream> Dial()
    {
        using var patience = new CancellationTokenSource(Patience);
        return await StreamConnection.Dial(config.ServerName(), config.ServerPort(), patience.Token);
    }

    bool IsFamiliar(string fingerprint)
    {
        if (knownServers.Find(Address) is { } known) return known == fingerprint;
        knownServers.Add(Address, fingerprint);
        return true;
    }
}
