using Zorvanta.Contract.Account;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Account;

public sealed class PlayerLoginDtoRepositoryTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("login").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EachServerSeesOnlyItsOwnToken()
    {
        Open(server: "").Persist(new() { username = "Anna", sessionToken = "here" });
        Assert.Null(Open("elsewhere").Find());
        Open("elsewhere").Persist(new() { username = "Anna", sessionToken = "there" });

        Assert.Equal("here", Open(server: "").Find()!.sessionToken);
        Assert.Equal("there", Open("elsewhere").Find()!.sessionToken);
    }

    [Fact]
    public void AnOlderVersionsLoginIsKeptUntilItsPlayerLogsOut()
    {
        Open(server: "").Persist(new() { username = "Anna", sessionToken = "here" });
        string store = Path.Combine(folder, "values.json");
        File.WriteAllText(store, File.ReadAllText(store).Replace("\"p :9933\"", "\"p\""));

        Assert.Null(Open("elsewhere").Find());
        Assert.Equal("here", Open(server: "").Find()!.sessionToken);
        Open(server: "").Remove();
        Assert.Null(Open(server: "").Find());
    }

    PlayerLoginDtoRepository Open(string server) => new(
        new EngineLocalStoreDriver(folder, new Log(new ErrorLog())), new Encripter(), new Serializer(),
        new SFSConfig(new GameSettings { ServerName = server }), new Log(new ErrorLog()));
}
