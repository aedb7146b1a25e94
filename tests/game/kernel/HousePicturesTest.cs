/*
 * Follows pictures that a house offers from its folder over the web into the running game, and
 * checks what players see when they arrive, come late, are broken or are taken down. Downloads run
 * in real time beside the game's own clock, so the tests first wait for the TaskWaiter and then
 * let the game run on. The first test judges by the colours of drawn pixels, the others by scenes,
 * loading bars and the identity of sprites in the atlas.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Microsoft.Extensions.Logging.Abstractions;
using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Server.Bundles;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A house changes its pictures, and its players see them.</summary>
public sealed class HousePicturesTest : IDisposable
{
    /// <summary>What the operator hangs up, each in a colour of its own.</summary>
    static readonly Dictionary<string, string> Changed = new()
    {
        ["flags/AD.svg"] = "#FF00AA",
        ["collectibles/space-1.svg"] = "#00E5FF",
        ["moregames-en/ba8.svg"] = "#FF7700",
        ["slots-egypt/cleopatra.svg"] = "#AAFF00",
        ["slots-egypt/room.svg"] = "#5533FF",
    };

    /// <summary>
    /// The test framework creates a new instance for each test case, so each gets a folder of its
    /// own, which Dispose removes.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("house").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhatTheOperatorChangesEveryPlayerSeesAtHisNextVisit()
    {
        // The house folder is what the server hands out; the player folder is shared by all
        // visits, so pictures downloaded in one are still there in the next.
        string house = Path.Combine(folder, "house"), player = Path.Combine(folder, "player");
        Directory.CreateDirectory(house);
        using var host = new OnlineGame(isWhole: false);
        var bundles = new HouseBundles(house, host.Clock, NullLogger.Instance);
        host.Server!.Add(bundles);
        // Port 0 lets the system pick a free port, which is why each visit takes the URL from
        // web.Address.
        using var web = new WebPort(IPAddress.Loopback, 0, bundles);

        // Shows that none of the chosen colours fills the game's own pictures; otherwise finding
        // them later would prove nothing.
        Assert.Empty(Visit("before"));
        foreach (var (picture, color) in Changed)
        {
            string file = Path.Combine(house, picture);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Svg($"""<rect width="60" height="40" fill="{color}"/>"""));
        }
        // The sequences are compared in order, so Visit has to look at the pictures in the order
        // in which Changed lists them.
        Assert.Equal(Changed.Keys, Visit("changed"));
        // Nobody hands them out any more, but the player has kept them.
        web.Dispose();
        Assert.Equal(Changed.Keys, Visit("kept"));
        // The web port is as closed as in the visit before, so only the emptied folder can make
        // the difference: kept pictures have to go once the house no longer has them.
        Directory.Delete(house, recursive: true);
        Directory.CreateDirectory(house);
        Assert.Empty(Visit("taken down"));

        // Goes where the pictures are, and returns those that are others there.
        IReadOnlyList<string> Visit(string name)
        {
            // Each visit is a new game with the same server and the same player folder, as if the
            // player had closed the program in between.
            using var game = new OnlineGame(
                host, settings: new GameSettings { AssetsBundleUrl = web.Address.AbsoluteUri }, folder: player);
            game.WaitFor("Home");
            WaitForPictures(game, game.Get<TaskWaiter>());
            var seen = new List<string>();
            var panels = game.Get<IPanelLoader>();
            panels.Go(new DefaultPanelLoaderModel("Gallery/Flags"));
            Look("flags/AD.svg");
            panels.Back();

            var card = game.Get<CardCollection>().Topics.SelectMany(topic => topic.Products).OfType<Collectible>()
                .Single(card => card.Name == "space-01");
            // The card is added on the server, behind the game's back. The game has to ask for the
            // player's data again and get a second to hear the answer before the book is opened at
            // this card.
            host.Server!.Collection.Add(long.Parse(game.Get<ISession>().Player!.UserId), card);
            game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
            game.Run(1);
            CollectibleBookView.Open(panels, card);
            game.Run(2);
            Look("collectibles/space-1.svg");
            panels.Back();

            game.Get<HomeMenu>().Open(HomePlace.MoreGames);
            WaitForPictures(game, game.Get<TaskWaiter>());
            Look("moregames-en/ba8.svg");
            panels.Back();
            game.Run(1);

            game.Click(Trans.HomeButtons.SLOTS);
            game.WaitToRead(Trans.Slots.OPEN_CHEST);
            panels.Back();
            game.Run(0.5);
            Look("slots-egypt/cleopatra.svg");
            game.Click(Trans.Get("Slots/venue_egypt"));
            game.WaitFor("SlotsEgypt");
            Look("slots-egypt/room.svg");
            return seen;

            void Look(string picture)
            {
                // Gives the panel or scene half a second to settle before it is drawn.
                game.Run(0.5);
                Save(game, $"{name} {picture.Replace('/', ' ')}");
                using var image = game.Draw();
                using var pixels = SKBitmap.FromImage(image);
                var wanted = SKColor.Parse(Changed[picture]);
                // Only pixels of exactly this colour count, so blended edges don't. More than 100
                // are asked for, so that a few chance pixels don't pass for the picture.
                if (pixels.Pixels.Count(pixel => pixel == wanted) > 100) seen.Add(picture);
            }
        }
    }

    /// <summary>
    /// Plays through a slow download in three stages: the bundle is held back and then released,
    /// two further bundles never arrive while panels are open, and finally the player gives up
    /// waiting for a scene.
    /// </summary>
    [Fact]
    public void WhoeverIsFasterThanThePicturesWaitsForThemBeforeTheScene()
    {
        using var web = new TestWeb { Body = Pack("cleopatra.svg", Svg("<circle r=\"9\"/>")) };
        var release = new TaskCompletionSource();
        web.Release = release.Task;
        using var game = new TestGame(new GameSettings { AssetsBundleUrl = web.Address });
        game.Arrive();
        var assets = game.Get<IAssetsBundleManager>();
        assets.Enter(7, ["slots-egypt"]);
        // The first half comes beside the game, and the second waits for the test.
        var (bundle, tasks) = (assets.LoadAssetBundle("slots-egypt"), game.Get<TaskWaiter>());
        // Waits in real time until the first part has arrived. It also stops when no task is left,
        // so a download that failed early does not keep the test here for ever.
        for (var wait = new SpinWait(); bundle.Progress < 0.3f && tasks.IsWaiting;) wait.SpinOnce();
        game.SceneController.Go("SlotsHome");
        // While the bundle is incomplete, the way to the slots has to lead through the waiting
        // scene, with the curtain closed and the loading bar fully visible.
        game.RunUntil(() => game.Stage.SceneName == "TransitionScene", "waiting scene");
        var bar = game.Scene.GetInTree<LoadingWidgetView>().Single();
        game.RunUntil(() => bar.Object.Alpha == 1, "bar", atMost: 9);
        Save(game, "on the way");
        Assert.True(game.Curtain.IsClosed);
        release.SetResult();
        WaitForPictures(game, tasks);
        game.WaitFor("SlotsHome");

        // Panels open at once, and show the same.
        web.Release = new TaskCompletionSource().Task;
        assets.Enter(8, ["slots-egypt", "collectibles", "moregames-en"]);
        foreach (string panel in (string[])["More Games Panel", CollectibleBookView.ResourceName])
        {
            if (panel == CollectibleBookView.ResourceName) CollectibleBookView.Open(game.Get<IPanelLoader>());
            else game.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(panel));
            game.Run(1);
            // A panel does not hold the player back as a scene does: it is open already, with one
            // loading bar fully visible in it.
            Assert.Equal(1, game.Stage.Root.GetInTree<LoadingWidgetView>().Single().Object.Alpha);
            Save(game, $"on the way, {panel.Replace('/', ' ')}");
            game.Get<IPanelLoader>().Back();
            game.Run(1);
        }

        // Who has waited long enough sees the game's own ones.
        game.SceneController.Go(LobbyScenes.Home);
        game.WaitFor("Home");
        game.SceneController.Go("SlotsHome");
        game.RunUntil(() => game.Stage.SceneName == "TransitionScene", "waiting scene");
        // The download never ends, so the waiting scene has to give up by itself for this to
        // succeed.
        game.WaitFor("SlotsHome");
        // Once is enough.
        game.SceneController.Go(LobbyScenes.Home);
        game.WaitFor("Home");
        game.SceneController.Go("SlotsHome");
        // Stops at the first scene after Home. A second stay in the waiting scene would be caught
        // here and fail the next line.
        game.RunUntil(() => game.Stage.SceneName != "Home", "change of scene");
        Assert.Equal("SlotsHome", game.Stage.SceneName);
    }

    /// <summary>What a house, or somebody in its place, could send; each with a word of what the log says about it.</summary>
    public static TheoryData<string, byte[]?> BadBundles => new()
    {
        { "404", null },
        { "Central Directory", Encoding.ASCII.GetBytes("<html>Welcome to the hotel's network!</html>") },
        { "no picture's name", Pack("../../values.json", "{}") },
        { "no picture's name", Pack("/etc/cron.d/x.svg", Svg("")) },
        { "too much", Pack("ES.svg", Svg(new string(' ', 50_000_000))) },
        { "can't be read", Pack("ES.svg", "<svg") },
        { "no SVG", Pack("ES.svg", "<html/>") },
        { "no size", Pack("ES.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="0" height="1e30"/>""") },
        { "<script>", Pack("ES.svg", Svg("<script>alert(1)</script>")) },
        { "<image>", Pack("ES.svg", Svg("""<image href="file:///etc/passwd"/>""")) },
        { "lead elsewhere", Pack("ES.svg", Svg("""<use href="http://127.0.0.1/#a"/>""")) },
        { "lead elsewhere", Pack("ES.svg", Svg("""<rect style="fill: URL( 'http://127.0.0.1/#a')"/>""")) },
        { "can't be read", Pack("ES.svg", """<!DOCTYPE svg [<!ENTITY a SYSTEM "file:///etc/passwd">]>""" + Svg("<text>&a;</text>")) },
        { "nested", Pack("ES.svg", Svg("""<g id="a"><use href="#a"/></g>""")) },
        { "nested", Pack("ES.svg", Svg(string.Concat(Enumerable.Repeat("<g>", 9000).Concat(Enumerable.Repeat("</g>", 9000))))) },
        {
            "too many shapes",
            Pack("ES.svg", Svg(string.Concat(Enumerable.Range(0, 20).Select(i =>
                $"""<g id="a{i}"><use href="#a{i + 1}"/><use href="#a{i + 1}"/></g>"""))))
        },
        {
            "too many shapes",
            Pack("ES.svg", Svg($"""<path id="a" d="M0 0{string.Concat(Enumerable.Repeat("L60 40L0 9", 9000))}"/>"""
                + string.Concat(Enumerable.Repeat("<use href=\"#a\"/>", 100))))
        },
    };

    /// <summary>
    /// Some rows are small to send but grow when they are read or drawn. Fifty million spaces pack
    /// into little. Twenty groups that each use the next one twice make a0 reach a19 2^19 = 524,288
    /// times. A path of 18,000 lines used 100 times comes to 1.8 million. Other rows name files
    /// outside the bundle, refer to other addresses, or are no usable SVG at all. In each case the
    /// reason has to appear in a warning.
    /// </summary>
    [Theory]
    [MemberData(nameof(BadBundles))]
    public void ABadBundleLeavesTheGamesOwnPicturesAndOneWord(string reason, byte[]? body)
    {
        using var web = new TestWeb { Body = body };
        AssertOwnPicturesStay(web, reason);
    }

    [Fact]
    public void ADownloadThatBreaksOffOrCannotBeKeptIsTriedAgain()
    {
        using var web = new TestWeb { Body = Pack("ES.svg", Svg("<circle r=\"9\"/>")), Missing = 100 };
        AssertOwnPicturesStay(web, "ended prematurely");
        web.Missing = 0;
        // A plain file stands where the folder for bundles belongs, so the download succeeds but
        // cannot be stored.
        AssertOwnPicturesStay(web, "bundles", game => File.WriteAllText(Path.Combine(game.Settings.DataFolder, "bundles"), ""));
    }

    /// <param name="prepare">Happens before the log-in, and is over before the next one.</param>
    static void AssertOwnPicturesStay(TestWeb web, string reason, Action<TestGame>? prepare = null)
    {
        using var game = new TestGame(new GameSettings { AssetsBundleUrl = web.Address });
        game.Arrive();
        prepare?.Invoke(game);
        // Kept to compare by identity: the same sprite means that the atlas was not touched.
        var own = game.Stage.Atlases["flags"]["ES"];
        var assets = game.Get<IAssetsBundleManager>();
        int words = 0;
        assets.Failed.Add(() => words++);
        assets.Enter(7, ["flags", "collectibles", "nonsense"]);
        WaitForPictures(game, game.Get<TaskWaiter>());
        Assert.Same(own, game.Stage.Atlases["flags"]["ES"]);
        Assert.True(game.Reads(Trans.Notifications.house_pictures_missing));
        // Three bundles were asked for, but however many of them fail, the player is told once.
        Assert.Equal(1, words);
        Assert.Contains(game.Warnings, line => line.Contains(reason));

        // Clears away the file that a caller may have put here, so that the second attempt can
        // store its bundle.
        string blocked = Path.Combine(game.Settings.DataFolder, "bundles");
        if (File.Exists(blocked)) File.Delete(blocked);
        (web.Body, web.Missing) = (Pack("ES.svg", Svg("<circle r=\"9\"/>")), 0);
        assets.Enter(7, ["flags", "collectibles"]);
        WaitForPictures(game, game.Get<TaskWaiter>());
        Assert.True(own != game.Stage.Atlases["flags"]["ES"], string.Join("\n", game.Warnings));
        // Still the one message from the first attempt, because a success adds none.
        Assert.Equal(1, words);
        assets.Clear();
        Assert.Same(own, game.Stage.Atlases["flags"]["ES"]);
        // Clear gives back the game's own flag and removes the stored bundles, but leaves their
        // parent folder, without which this call would throw.
        Assert.Empty(Directory.GetDirectories(blocked));
    }

    /// <summary>They come beside the game, in real time, of which its clock knows nothing.</summary>
    static void WaitForPictures(HeadlessStage game, TaskWaiter tasks)
    {
        // There is no time limit, so call this only when each download will finish or fail. The
        // half second afterwards lets the game take up the results in its own frames.
        for (var wait = new SpinWait(); tasks.IsWaiting;) wait.SpinOnce();
        game.Run(0.5);
    }

    static string Svg(string content) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40">{content}</svg>""";

    static byte[] Pack(string file, string picture)
    {
        using var packed = new MemoryStream();
        // The archive has to be disposed before the bytes are taken, because only then does it
        // write its directory. That closes the stream as well, but ToArray still works on a closed
        // MemoryStream.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var content = archive.CreateEntry(file).Open())
            content.Write(Encoding.UTF8.GetBytes(picture));
        return packed.ToArray();
    }

    /// <summary>
    /// The images are for people to look at; no check reads them.
    /// </summary>
    static void Save(HeadlessStage game, string name) =>
        game.SavePng(Path.Combine(AppContext.BaseDirectory, "house", $"{name}.png"));
}
