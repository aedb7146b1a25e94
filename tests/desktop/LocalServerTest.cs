using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Game;
using Zorvanta.Game.Account;
using Zorvanta.Game.Players;
using Zorvanta.Headless;

namespace Zorvanta.Desktop.Tests;

public sealed class LocalServerTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void DamagedDataAreKeptAsideAndThePlayerHearsOfItOnce()
    {
        using (var sound = Start()) Assert.Null(sound.Trouble);
        File.WriteAllText(Path.Combine(folder, "server", "server.db"), "x");
        using (var renewed = Start()) Assert.Contains("server.db.damaged", renewed.Trouble!());
        using var next = Start();
        Assert.Null(next.Trouble);
    }

    [Theory]
    [InlineData("server.lock")]
    [InlineData("server.db")]
    public void AFileThatAnotherProgramHasOpenIsWaitedFor(string file)
    {
        Start().Dispose();
        using var server = OtherProgram.HoldForAMoment(Path.Combine(folder, "server", file), Start);
        Assert.Null(server.Trouble);
    }

    /// <summary>Otherwise the next start would know him by a key that opens nothing.</summary>
    [Fact]
    public void WhileNothingIsKeptThePlayersLogInStaysAsItIs()
    {
        string data = Path.Combine(folder, "server"), aside = Path.Combine(folder, "aside");
        string name = Play();
        Directory.Move(data, aside);
        File.WriteAllText(data, "in the way");
        Assert.NotEqual(name, Play());
        File.Delete(data);
        Directory.Move(aside, data);
        Assert.Equal(name, Play());
    }

    string Play()
    {
        using var stage = new HeadlessStage();
        using var server = new LocalServer(folder, stage.Clock, NullLogger.Instance);
        ZorvantaGame.Start(stage.Stage, new() { DataFolder = folder }, server);
        stage.Run(3);
        var services = stage.Stage.RootContext!.Injector;
        var session = services.Get<ISession>();
        if (session.Player!.IamGuest()) services.Get<Login>().SubmitGuest();
        stage.RunUntil(() => !session.Player.IamGuest(), "account");
        return session.Player.Username;
    }

    LocalServer Start() => new(folder, TimeProvider.System, NullLogger.Instance);
}
