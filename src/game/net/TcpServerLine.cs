using System.Net;
using System.Net.Security;
using System.Security.Authentication;
using System.Security.Cryptography;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>
/// Over the network the line is encrypted. A server that can't do that still gets its players, but only as guests.
/// </summary>
public sealed class TcpServerLine(ISFSConfig config, GameSettings settings) : IServerLine
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    readonly KnownServers knownServers = new(Path.Combine(settings.DataFolder, "known-servers"));

    public bool IsPrivate { get; private set; }

    public async Task<IConnection> Open()
    {
        IsPrivate = false;
        var line = await StreamConnection.Dial(config.ServerName(), config.ServerPort());
        if (line.Socket.RemoteEndPoint is IPEndPoint { Address: var address } && IPAddress.IsLoopback(address))
        {
            IsPrivate = true;
            return new StreamConnection(line);
        }
        bool isImpostor = false;
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            var encrypted = new SslStream(line);
            await encrypted.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
            {
                TargetHost = config.ServerName(),
                RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                {
                    isImpostor = certificate == null || !knownServers.Recognise(
                        $"{config.ServerName()}:{config.ServerPort()}", certificate.GetCertHashString(HashAlgorithmName.SHA256));
                    return !isImpostor;
                },
            }, patience.Token);
            IsPrivate = true;
            return new StreamConnection(encrypted);
        }
        catch (Exception error) when (!isImpostor && error is (IOException or AuthenticationException or OperationCanceledException))
        {
            await line.DisposeAsync();
            return await StreamConnection.OpenTcp(config.ServerName(), config.ServerPort());
        }
    }
}
