using System.Collections.Concurrent;
using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Localization;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>
/// Shows every exhibit of the gallery in every language, and fails on the faults that a program can see. Leaves pictures for
/// people in the folder "gallery" beside the tests: those in English and those with a fault, or all when started with <c>dotnet
/// test --project tests/game -- --filter-class "*GalleryTest" --explicit on</c>.
/// </summary>
public sealed class GalleryTest
{
    static readonly ScreenSize Narrow = new(1024, 768), Wide = new(1600, 900);

    /// <summary>The gallery itself, and the scenes behind the closed curtain.</summary>
    static readonly string[] WithoutLooks = ["Gallery", "SetAtlas", "TransitionScene", "DebugMatch"];

    [Theory]
    [InlineData("English")]
    [InlineData("Spanish")]
    [InlineData("French")]
    [InlineData("Portuguese")]
    public void NoExhibitHasAVisibleFault(string language) => LookAtAll(language, isPainted: language == "English");

    [Theory(Explicit = true)]
    [InlineData("Spanish")]
    [InlineData("French")]
    [InlineData("Portuguese")]
    [InlineData(Localizer.Keys)]
    public void EveryExhibitIsSavedInEveryLanguage(string language) => LookAtAll(language, isPainted: true);

    [Fact]
    public void VisitingTheGalleryDoesntChangeThePlayersData()
    {
        string folder = Directory.CreateTempSubdirectory("gallery").FullName;
        string player = Play();
        string[] kept = Read();
        using (var game = new OnlineGame(folder: folder, settings: new() { FirstScene = "Gallery" }))
        {
            foreach (string name in (string[])["Bonus, day 3", "Match online, won", "Home"])
            {
                game.Get<Gallery>().ShowList(game.Stage.RootContext!.Injector);
                game.WaitFor("Gallery");
                game.Get<Gallery>().Show(name, game.Stage.RootContext!.Injector);
                game.Run(2.5);
            }
        }
        Assert.Equal(kept, Read());
        Assert.Equal(player, Play());
        Directory.Delete(folder, recursive: true);

        string Play()
        {
            using var game = new OnlineGame(folder: folder, settings: new() { Zone = GameZone.EightBall });
            game.WaitFor("Home");
            return game.Get<ISession>().Player!.UserId;
        }

        string[] Read() => [.. ((string[])["values.json", "last-game"]).Select(file => File.ReadAllText(Path.Combine(folder, file)))];
    }

    static void LookAtAll(string language, bool isPainted)
    {
        string[] names;
        using (var game = Open(language, Narrow)) names = [.. game.Get<Gallery>().Names];
        ScreenSize[] screens = language == "English" ? [Narrow, Wide] : [Narrow];
        var faults = new ConcurrentBag<string>();
        var shown = new ConcurrentDictionary<string, bool>();
        // Each game has a thread to itself.
        Parallel.ForEach(names.SelectMany(name => screens.Select(screen => (name, screen))), exhibit =>
        {
            foreach (string fault in Look(exhibit.name, language, exhibit.screen, isPainted, shown))
                faults.Add($"{exhibit.name}, {exhibit.screen.Width} wide: {fault}");
        });
        foreach (string forgotten in shown.Where(layout => !layout.Value).Select(layout => layout.Key).Except(WithoutLooks))
            faults.Add($"No exhibit shows \"{forgotten}\".");
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    static string[] Look(
        string name, string language, ScreenSize screen, bool isPainted, ConcurrentDictionary<string, bool> shown)
    {
        using var game = Open(language, screen);
        Watch(game.Stage.Scenes, shown);
        Watch(game.Stage.Templates, shown);
        game.Get<Gallery>().Show(name, game.Root.Injector);
        game.Run(2.5);
        // A key may be longer than any text that will stand in its place.
        string[] seen = language == Localizer.Keys ? [] : [.. Faults.Of(game.Stage)];
        if (isPainted || seen.Length > 0)
            game.SavePng(Path.Combine(AppContext.BaseDirectory, "gallery", $"{name} {language} {screen.Width}.png"));
        // Some warnings appear only when the screen is painted.
        return [.. seen, .. game.Warnings];
    }

    /// <summary>Records which scenes and panels there are, and whether they have been built.</summary>
    static void Watch(Dictionary<string, Func<DisplayObject>> layouts, ConcurrentDictionary<string, bool> shown)
    {
        foreach (var (name, build) in layouts.ToArray())
        {
            shown.TryAdd(name, false);
            layouts[name] = () =>
            {
                shown[name] = true;
                return build();
            };
        }
    }

    static TestGame Open(string language, ScreenSize screen)
    {
        var game = new TestGame(new GameSettings { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.Stage.Screen = screen;
        Trans.Localizer.Language = language;
        game.WaitFor("Gallery");
        return game;
    }
}
