/*
 * Checks which picture bundles in a folder are offered at login, and that the web port stays
 * reachable while many connections idle. Each test has its own temporary folder, where Draw writes
 * SVG files into one subfolder per bundle and which Dispose deletes.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Bundles;

namespace Zorvanta.Server.Tests.Bundles;

public sealed class OperatorBundlesTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("operator").FullName;
    readonly OperatorBundles bundles;

    public OperatorBundlesTest() => bundles = new(folder, TimeProvider.System, NullLogger.Instance);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void UnusablePicturesDontKeepOtherBundlesBack()
    {
        Draw("flags", "ES", "M0 0L9 9");
        // The link's target doesn't exist, so this picture can't be read. Windows is left out
        // because creating links there can need extra rights.
        if (!OperatingSystem.IsWindows())
            File.CreateSymbolicLink(Path.Combine(folder, "flags", "FR.svg"), Path.Combine(folder, "gone.svg"));
        // Each picture holds 50,000 numbers of nine or ten digits plus a space, at least 500,000
        // characters, so the 40 exceed 20 million. Random digits compress poorly, and the fixed
        // seed repeats them.
        var random = new Random(1);
        for (int number = 0; number < 40; number++)
            Draw("collectibles", $"space-{number}", "M0 0L" + string.Concat(Enumerable.Range(0, 50_000).Select(_ => $"{random.Next():d9} ")));

        var answer = new LoginResult();
        bundles.OnLogin(null!, answer);
        Assert.Equal(["flags"], answer.AssetsBundles);
    }

    [Fact]
    public async Task SilentConnectionsDontKeepOthersFromThePictures()
    {
        using var web = new WebPort(IPAddress.Loopback, 0, bundles);
        var silent = Enumerable.Range(0, 300).Select(_ => new TcpClient("127.0.0.1", web.Address.Port)).ToArray();
        using var player = new HttpClient();
        using var answer = await player.GetAsync(web.Address, TestContext.Current.CancellationToken);
        // Any answer shows that the player got through, even NotFound.
        Assert.Equal(HttpStatusCode.NotFound, answer.StatusCode);

        // Silent connections end after a while anyway. Only one that had to make room is reset.
        silent[0].ReceiveTimeout = 60_000;
        var end = Assert.Throws<SocketException>(() => silent[0].Client.Receive(new byte[1]));
        Assert.Equal(SocketError.ConnectionReset, end.SocketErrorCode);
        Array.ForEach(silent, connection => connection.Dispose());
    }

    void Draw(string bundle, string picture, string path)
    {
        Directory.CreateDirectory(Path.Combine(folder, bundle));
        File.WriteAllText(Path.Combine(folder, bundle, picture + ".svg"),
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><path d="{path}"/></svg>""");
    }
}
