using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Headless;

namespace Zorvanta.Desktop.Tests;

public sealed class LocalServerTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void DamagedDataAreKeptAsideAndThePlayerIsToldOnce()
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
    public void TheServerWaitsForAFileThatAnotherProgramHasOpen(string file)
    {
        Start().Dispose();
        using var server = OtherProgram.HoldForAMoment(Path.Combine(folder, "server", file), Start);
        Assert.Null(server.Trouble);
    }

    /// <summary>Otherwise the next start would log in with a token that the server doesn't know.</summary>
    [Fact]
    public void TheStoredLoginStaysWhileTheServerCantSaveAnything()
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

    [Fact]
    public void WhenTheDiskBecomesFullThePlayerIsToldAndPlaysOn()
    {
        string name = Play((stage, services) =>
        {
            FillDisk();
            services.Get<ISceneController>().Go(LobbyScenes.Limbo);
            stage.WaitToRead("the game can’t save anything", atMost: 30);
            stage.Click("OK");
            stage.RunUntil(() => stage.Stage.SceneName == "Match", "match");
        });
        Assert.Equal(name, Play());
    }

    /// <summary>
    /// Makes SQLite report a full disk, as it does when a table has no row number left. This affects only data in a file: once
    /// they are in memory, the match can be stored.
    /// </summary>
    void FillDisk()
    {
        using var disk = new SqliteConnection($"Data Source={Path.Combine(folder, "server", "server.db")};Pooling=False");
        disk.Open();
        using var fill = new SqliteCommand(
            """
            CREATE TABLE full (id INTEGER PRIMARY KEY AUTOINCREMENT);
            INSERT INTO full VALUES (9223372036854775807);
            CREATE TRIGGER disk BEFORE INSERT ON matches WHEN (SELECT file <> '' FROM pragma_database_list WHERE name = 'main')
            BEGIN INSERT INTO full VALUES (NULL); END
            """, disk);
        fill.ExecuteNonQuery();
    }

    string Play(Action<HeadlessStage, Injector>? then = null)
    {
        using var stage = new HeadlessStage();
        using var server = new LocalServer(folder, stage.Clock, NullLogger.Instance);
        ZorvantaGame.Start(stage.Stage, new() { DataFolder = folder }, server);
        stage.Run(3);
        var services = stage.Stage.RootContext!.Injector;
        var session = services.Get<ISession>();
        if (session.Player!.IamGuest()) services.Get<Login>().SubmitGuest();
        stage.RunUntil(() => !session.Player.IamGuest(), "account");
        then?.Invoke(stage, services);
        return session.Player.Username;
    }

    LocalServer Start() => new(folder, TimeProvider.System, NullLogger.Instance);
}
