using System.Net.Security;
using System.Security.Authentication;
using System.Security.Cryptography;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>
/// Connects over the network, with encryption. A server that has never offered encryption can still be used, but only by guests.
/// </summary>
public sealed class TcpConnectionFactory(ISFSConfig config, KnownServers knownServers) : IConnectionFactory
{
    /// <summary>The timeout for each step of connecting.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(5);

    string Address => $"{config.ServerName()}:{config.ServerPort()}";

    public async Task<IConnection> Open()
    {
        knownServers.HasMetStranger = false;
        var stream = await Dial();
        if (StreamConnection.IsEncryptedOrLocal(stream)) return new StreamConnection(stream);
        var encrypted = new SslStream(stream);
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            await encrypted.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
            {
                TargetHost = config.ServerName(),
                RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                    certificate != null
                    && knownServers.IsFamiliar(Address, certificate.GetCertHashString(HashAlgorithmName.SHA256)),
            }, patience.Token);
            return new StreamConnection(encrypted);
        }
        catch (Exception error) when (error is IOException or AuthenticationException or OperationCanceledException)
        {
            await encrypted.DisposeAsync();
            if (knownServers.HasMetStranger) throw new IOException($"{Address} is not the server of the last visit.", error);
            if (knownServers.Find(Address) != null) throw;
            return new StreamConnection(await Dial());
        }
    }

    async Task<Stream> Dial()
    {
        using var patience = new CancellationTokenSource(Patience);
        return await StreamConnection.Dial(config.ServerName(), config.ServerPort(), patience.Token);
    }
}
