using System.Net;
using System.Runtime.Versioning;
using Microsoft.Extensions.Logging.Abstractions;

namespace Zorvanta.Server.Tests;

public sealed class DamageTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    string Data => Path.Combine(folder, "server.db");
    string Certificate => Path.Combine(folder, "server.pfx");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void DamagedFilesAreKeptAsideEachUnderItsOwnName()
    {
        string token = Serve(table => table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!));
        Serve(table => Assert.Equal("Anna", table.Login(token: token).Name));

        // A page in the middle: the file still opens.
        using (var file = File.OpenWrite(Data))
        {
            file.Position = 4096 * 2;
            file.Write(new byte[4096]);
        }
        Serve(table => table.Login());
        File.WriteAllText(Data, new string('x', 5000));
        File.WriteAllBytes(Certificate, File.ReadAllBytes(Certificate)[..100]);
        Serve(table => table.Login());
        File.WriteAllText(Certificate, "");
        Serve(table => table.Login());

        Assert.Equal(
            ["server.db.damaged", "server.db.damaged-2", "server.pfx.damaged", "server.pfx.damaged-2"],
            Directory.GetFiles(folder, "*damaged*").Select(Path.GetFileName).Order());
        Assert.Equal(5000, new FileInfo(Data + ".damaged-2").Length);
    }

    [Fact]
    public void WhatCannotBeKeptIsReadAtLeast()
    {
        string token = Serve(table => table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!));
        byte[] before = File.ReadAllBytes(Data);
        using (var server = new GameServer(folder, TimeProvider.System, NullLogger.Instance, keepsNothing: true))
        {
            Assert.NotNull(server.Accounts.FindByToken(token));
            Assert.NotNull(server.Accounts.Create("Ben"));
        }
        Assert.Equal(before, File.ReadAllBytes(Data));
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void OnlyTheOwnerReadsThem()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Here the user's folders are closed to others anyway.");
        File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        File.WriteAllText(Data, "");
        File.SetUnixFileMode(Data, (UnixFileMode)0b110_100_100);
        using var table = new Table(folder);
        table.Server.Listen(IPAddress.Loopback, 0);
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder));
        foreach (string file in Directory.GetFiles(folder))
            Assert.Equal((UnixFileMode)0b110_000_000, File.GetUnixFileMode(file));
    }

    void Serve(Action<Table> act) => Serve(table =>
    {
        act(table);
        return true;
    });

    T Serve<T>(Func<Table, T> act)
    {
        using var table = new Table(folder);
        table.Server.Listen(IPAddress.Loopback, 0);
        return act(table);
    }
}
