/*
 * Follows an operator's pictures from a bundle on a web server to the atlases and screens of the
 * game. One test takes the whole way, with a folder of pictures, a server that offers them and
 * several log-ins of one player; others let a TestWeb answer with ZIP files that Pack builds in
 * memory, and hand them to the game through IAssetsBundleManager.Enter. Downloads run beside the
 * game's clock, so a test calls WaitForPictures before it looks at a finished download. A refused
 * or broken bundle must leave the game's own sprites in place and add a warning, while a good
 * picture must look the same before and after OperatorPicture.Check.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Microsoft.Extensions.Logging.Abstractions;
using SkiaSharp;
using Zorvanta.Contract.Bundles;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Resources;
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

/// <summary>An operator replaces some of the game's pictures, and the players see them.</summary>
public sealed class OperatorPicturesTest : IDisposable
{
    /// <summary>The pictures that the operator replaces, each filled with its own colour.</summary>
    static readonly Dictionary<string, string> Changed = new()
    {
        ["flags/AD.svg"] = "#FF00AA",
        ["collectibles/space-1.svg"] = "#00E5FF",
        ["moregames-en/ba8.svg"] = "#FF7700",
        ["slots-egypt/cleopatra.svg"] = "#AAFF00",
        ["slots-egypt/room.svg"] = "#5533FF",
    };

    /// <summary>
    /// Holds the operator's pictures and the player's stored data in two subfolders. xUnit makes a
    /// new instance of the class for each test, so no test sees the folder of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("operator").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void PicturesThatTheOperatorReplacesAreShownAfterTheNextLogin()
    {
        string pictures = Path.Combine(folder, "operator"), player = Path.Combine(folder, "player");
        Directory.CreateDirectory(pictures);
        // This game brings the server. Each Visit starts a further game on it, so the host has to
        // outlive them all.
        using var host = new OnlineGame(isWhole: false);
        var bundles = new OperatorBundles(pictures, host.Clock, NullLogger.Instance);
        host.Server!.Add(bundles);
        // Port 0 lets the system pick a free port, so the address is known only afterwards, from
        // web.Address.
        using var web = new WebPort(IPAddress.Loopback, 0, bundles);

        // With an empty folder nothing may count as replaced. This proves that the screens don't
        // show the test colours by themselves, without which the later visits would prove nothing.
        Assert.Empty(Visit("before"));
        foreach (var (picture, color) in Changed)
        {
            string file = Path.Combine(pictures, picture);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Svg($"""<rect width="60" height="40" fill="{color}"/>"""));
        }
        // The order counts in this comparison: Visit must look at the pictures in the order in
        // which Changed lists them. A new entry therefore needs its Look at the same place in the
        // sequence.
        Assert.Equal(Changed.Keys, Visit("changed"));
        // The web server has stopped, but the game has stored the pictures.
        web.Dispose();
        Assert.Equal(Changed.Keys, Visit("kept"));
        // Leaves the operator with an empty folder. The next log-in must show the game's own
        // pictures again, although the player's folder was filled by the earlier visits and the
        // web server is still stopped.
        Directory.Delete(pictures, recursive: true);
        Directory.CreateDirectory(pictures);
        Assert.Empty(Visit("taken down"));

        // Opens the screens with these pictures, and returns those that have been replaced.
        IReadOnlyList<string> Visit(string name)
        {
            // Every visit is a new game on the same player folder, so what one visit has stored is
            // there for the next. The visit after the web server has stopped depends on this.
            using var game = new OnlineGame(
                host, settings: new GameSettings { AssetsBundleUrl = web.Address.AbsoluteUri }, folder: player);
            game.WaitFor("Home");
            WaitForPictures(game, game.Get<TaskWaiter>());
            var seen = new List<string>();
            var panels = game.Get<IPanelLoader>();
            panels.Go(new DefaultPanelLoaderModel("Gallery/Flags"));
            Look("flags/AD.svg");
            panels.Back();

            // The card is called "space-01" while its picture is "space-1.svg", so the one name
            // can't be derived from the other by adding a file ending.
            var card = game.Get<CardCollection>().Topics.SelectMany(topic => topic.Products).OfType<Collectible>()
                .Single(card => card.Name == "space-01");
            // The card is added on the server, behind the back of the running game. The sync
            // request brings it to the player's side, and the game runs for a moment to take in
            // the answer before the book opens.
            host.Server!.Products.Add(long.Parse(game.Get<ISession>().Player!.UserId), card);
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
                // Gives movements and fades half a second to end. A picture that is still half
                // transparent would mix its colour with the background and fail the exact
                // comparison below.
                game.Run(0.5);
                // The slash becomes a space because it would otherwise name a subfolder:
                // "flags/AD.svg" in the visit "changed" is saved as "changed flags AD.svg.png".
                Save(game, $"{name} {picture.Replace('/', ' ')}");
                using var image = game.Draw();
                using var pixels = SKBitmap.FromImage(image);
                var wanted = SKColor.Parse(Changed[picture]);
                // Counts only pixels of exactly the wanted colour, and more than 100 of them, so
                // that a few chance hits don't pass. Each replacement is a full rectangle of 60 by
                // 40, which even at a quarter of its size covers about 15 * 10 = 150 pixels.
                if (pixels.Pixels.Count(pixel => pixel == wanted) > 100) seen.Add(picture);
            }
        }
    }

    [Fact]
    public void ASceneWaitsForItsPicturesUntilATimeout()
    {
        using var web = new TestWeb { Body = Pack("cleopatra.svg", Svg("<circle r=\"9\"/>")) };
        var release = new TaskCompletionSource();
        web.Release = release.Task;
        using var game = new TestGame(new GameSettings { AssetsBundleUrl = web.Address });
        game.Arrive();
        var assets = game.Get<IAssetsBundleManager>();
        assets.Enter(7, ["slots-egypt"]);
        // The first half is downloaded in the background. The second waits for the test.
        var (bundle, tasks) = (assets.LoadAssetBundle("slots-egypt"), game.Get<TaskWaiter>());
        // Spins until the first part has arrived. The check of IsWaiting ends the loop if the
        // download stops early, since the progress might then never reach 0.3 and the test would
        // hang.
        for (var wait = new SpinWait(); bundle.Progress < 0.3f && tasks.IsWaiting;) wait.SpinOnce();
        game.SceneController.Go("SlotsHome");
        // While the bundle is on its way, the request for the slots leads to the transition scene,
        // whose progress bar must become fully visible with the curtain still closed.
        game.RunUntil(() => game.Stage.SceneName == "TransitionScene", "waiting scene");
        var bar = game.Scene.GetInTree<LoadingWidgetView>().Single();
        game.RunUntil(() => bar.Object.Alpha == 1, "bar", atMost: 9);
        Save(game, "on the way");
        Assert.True(game.Curtain.IsClosed);
        // Must come before WaitForPictures, which has no time limit and would otherwise wait for a
        // second half that the server is holding back.
        release.SetResult();
        WaitForPictures(game, tasks);
        game.WaitFor("SlotsHome");

        // Panels open at once, and show the same progress bar.
        web.Release = new TaskCompletionSource().Task;
        // The new release task is never completed, so these bundles stay on the way for the rest
        // of the test. WaitForPictures has no place after this point.
        assets.Enter(8, ["slots-egypt", "collectibles", "moregames-en"]);
        foreach (string panel in (string[])["More Games Panel", CollectibleBookView.ResourceName])
        {
            if (panel == CollectibleBookView.ResourceName) CollectibleBookView.Open(game.Get<IPanelLoader>());
            else game.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(panel));
            game.Run(1);
            // The bar is searched from the root and not in the scene as above, because it now
            // belongs to an open panel. Single also proves that the former panel took its own bar
            // along when it closed.
            Assert.Equal(1, game.Stage.Root.GetInTree<LoadingWidgetView>().Single().Object.Alpha);
            Save(game, $"on the way, {panel.Replace('/', ' ')}");
            game.Get<IPanelLoader>().Back();
            game.Run(1);
        }

        // After the timeout the scene opens with the game's own pictures.
        game.SceneController.Go(LobbyScenes.Home);
        game.WaitFor("Home");
        game.SceneController.Go("SlotsHome");
        game.RunUntil(() => game.Stage.SceneName == "TransitionScene", "waiting scene");
        game.WaitFor("SlotsHome");
        // The next visit doesn't wait again.
        game.SceneController.Go(LobbyScenes.Home);
        game.WaitFor("Home");
        game.SceneController.Go("SlotsHome");
        // Stops at the first scene that isn't Home. If the game waited again, that would be the
        // transition scene, and the comparison below would fail.
        game.RunUntil(() => game.Stage.SceneName != "Home", "change of scene");
        Assert.Equal("SlotsHome", game.Stage.SceneName);
    }

    /// <summary>Bundles that a faulty or hostile server could send, each with a part of the expected warning.</summary>
    public static TheoryData<string, byte[]?> BadBundles => new()
    {
        { "404", null },
        { "Central Directory", Encoding.ASCII.GetBytes("<html>Welcome to the hotel's network!</html>") },
        { "no picture's name", Pack("../../values.json", "{}") },
        { "no picture's name", Pack("/etc/cron.d/x.svg", Svg("")) },
        { "too much", Pack("ES.svg", Svg(new string(' ', 50_000_000))) },
        { "can't be read", Pack("ES.svg", "<svg") },
        { "no SVG", Pack("ES.svg", "<html/>") },
        { "no size", Pack("ES.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="0" height="40"/>""") },
        { "<script>", Pack("ES.svg", Svg("<script>alert(1)</script>")) },
        { "<image>", Pack("ES.svg", Svg("""<image href="file:///etc/passwd"/>""")) },
        { "href=", Pack("ES.svg", Svg("""<use href="http://127.0.0.1/#a"/>""")) },
        { "href=", Pack("ES.svg", Svg("""<use style="href:file:///etc/motd.svg#a"/>""")) },
        { "fill=", Pack("ES.svg", Svg("""<rect style="fill: URL( 'http://127.0.0.1/#a')"/>""")) },
        { "mask=", Pack("ES.svg", Svg("""<rect mask="http://127.0.0.1/#a"/>""")) },
        { "marker=", Pack("ES.svg", Svg("""<path style="marker:url(http://127.0.0.1/#a)"/>""")) },
        { "not \"@import", Pack("ES.svg", Svg("<style>@import url(http://127.0.0.1/);</style>")) },
        { "filter=", Pack("ES.svg", Svg($"""<rect filter="{string.Concat(Enumerable.Repeat("invert(1) ", 900))}"/>""")) },
        {
            "can't be read",
            Pack("ES.svg", """<!DOCTYPE svg [<!ENTITY a SYSTEM "file:///etc/passwd">]>""" + Svg("""<rect fill="&a;"/>"""))
        },
        { "one \"a\"", Pack("ES.svg", Svg("""<g id="a"/><g id="a"/><use href="#a"/>""")) },
        { "nested", Pack("ES.svg", Svg("""<g id="a"><use href="#a"/></g>""")) },
        { "nested", Pack("ES.svg", Svg(string.Concat(Enumerable.Repeat("<g>", 9000).Concat(Enumerable.Repeat("</g>", 9000))))) },
        {
            "too many shapes",
            Pack("ES.svg", Svg("""<g id="a0"/>""" + string.Concat(Enumerable.Range(0, 9).Select(i =>
                $"""<g style="id:a{i + 1}"><use href="#a{i}"/><use href="#a{i}"/><use href="#a{i}"/></g>"""))))
        },
        { "too many shapes", Pack("ES.svg", Svg(Zigzag(900) + string.Concat(Enumerable.Repeat("<use href=\"#a\"/>", 100)))) },
        { "too long", Pack("ES.svg", Svg(Zigzag(9000))) },
        {
            "classes are too long",
            Pack("ES.svg", Svg($$"""<style>.a, .b { {{new string('x', 600)}} }</style><g class="a b"/>"""))
        },
        {
            "too far",
            Pack("ES.svg", Svg("""<g transform="scale(99)"><g transform="scale(.1)"/><path stroke="red" d="M0 0H9"/></g>"""))
        },
    };

    /// <summary>
    /// Each row pairs a fragment of the warning with the body of the answer. Some bodies are short
    /// but grow when drawn: nine groups that each use the former one three times lead to 3^9 =
    /// 19,683 copies of the first, and a path of 1,800 lines used 100 times gives 180,000 more.
    /// Other rows differ in how they write the same thing, as an attribute, inside a style or in
    /// capitals, so a check that knows just one spelling fails here.
    /// </summary>
    [Theory]
    [MemberData(nameof(BadBundles))]
    public void ABadBundleIsReportedOnceAndTheGamesOwnPicturesStay(string reason, byte[]? body)
    {
        using var web = new TestWeb { Body = body };
        AssertOwnPicturesStay(web, reason);
    }

    /// <summary>A picture as drawing programs save it, with metadata and many attributes.</summary>
    const string FromDrawingProgram = """
        <?xml version="1.0" encoding="UTF-8" standalone="no"?>
        <!-- Made by hand -->
        <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://www.w3.org/Graphics/SVG/1.1/DTD/svg11.dtd">
        <svg:svg width="60mm" height="40mm" viewBox="0 0 60 40" version="1.1" xml:space="preserve" id="svg5"
            xmlns="http://www.w3.org/2000/svg" xmlns:svg="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"
            xmlns:own="http://127.0.0.1/own" own:version="1.3" style="enable-background:new 0 0 60 40;fill-rule:evenodd">
          <own:view id="view7" zoom="0.75"><own:grid/></own:view>
          <metadata><license xmlns="http://127.0.0.1/cc" href="http://127.0.0.1/by"/></metadata>
          <defs id="defs2">
            <linearGradient own:collect="always" xlink:href="#colors" id="shine" x1="5" x2="55" gradientUnits="userSpaceOnUse"
              gradientTransform="matrix(1,0,0,0.9999999,1.2e-6,0)"/>
            <linearGradient id="colors"><stop style="stop-color:#ff0000;stop-opacity:1;" offset="0"/>
              <stop style="stop-color:rgb(0,0,255);stop-opacity:0.5" offset="100%"/></linearGradient>
            <clipPath id="round"><circle cx="30" cy="20" r="18"/></clipPath>
            <style type="text/css">
              .gold, .faint { fill: #ffff00 }
              .faint { opacity: .5; }
            </style>
            <filter id="left-over"><feGaussianBlur stdDeviation="1"/></filter>
          </defs>
          <g own:label="Layer 1" id="layer 1" transform="translate(-1,2) rotate(3)" clip-path="url(#round)"><title>A layer</title>
            <rect fill="green" style="color:#000000;font-family:'Sans Serif';line-height:1.25;display:inline;isolation:auto;
              mix-blend-mode:normal;fill:url(#shine);fill-opacity:1;stroke:#008000;stroke-width:0.56458px;stroke-dasharray:none;
              stroke-dashoffset:0;marker:none;paint-order:markers fill stroke" x="5" y="5" width="50" height="25" ry="2.5"/>
            <path id="star" fill="red" class="faint" style="stroke:none"
              d="m 24.7,9.4 3.1,5.4 6.2,1.2 -4.3,4.6 0.8,6.2 -5.7,-2.6z"/>
            <use xlink:href="#star" x="0" transform="translate(15,2)"/>
          </g>
        </svg:svg>
        """;

    [Fact]
    public void ACheckedPictureLooksLikeTheOriginal()
    {
        string bundles = Path.Combine(AppContext.BaseDirectory, "assets", "bundles");
        string[] own = Directory.GetFiles(bundles, "*.svg", SearchOption.AllDirectories);
        // The list below always has the picture from the drawing program in it, so without this
        // line the test would still pass if the game's own bundles weren't found.
        Assert.NotEmpty(own);
        Assert.All(own.Select(File.ReadAllBytes).Append(Encoding.UTF8.GetBytes(FromDrawingProgram)), file =>
        {
            var drawn = Draw(file);
            // Two empty drawings would be equal too. At least one visible pixel shows that there
            // is something to compare.
            Assert.Contains(drawn, pixel => pixel.Alpha > 0);
            // The check may rewrite the file, so the drawn pixels are compared and not the bytes.
            Assert.Equal(drawn, Draw(OperatorPicture.Check(file)));
        });

        static SKColor[] Draw(byte[] svg)
        {
            using var picture = Picture.FromSvg(new MemoryStream(svg));
            using var pixels = new SKBitmap(64, 64);
            using var canvas = new SKCanvas(pixels);
            // Draws into the same 64 by 64 area for both versions, so the two arrays have equal
            // length and can be compared pixel by pixel.
            picture.Draw(canvas, pixels.Info.Rect);
            return pixels.Pixels;
        }
    }

    [Fact]
    public void ADownloadThatFailsOrCannotBeStoredIsTriedAgain()
    {
        // Missing makes the answer break off before its end, which the expected warning confirms.
        // The body itself is a good bundle, so nothing else can be the cause.
        using var web = new TestWeb { Body = Pack("ES.svg", Svg("<circle r=\"9\"/>")), Missing = 100 };
        AssertOwnPicturesStay(web, "ended prematurely");
        web.Missing = 0;
        // This time the download succeeds but can't be stored: a file takes the name "bundles",
        // where the game needs a folder.
        AssertOwnPicturesStay(web, "bundles", game => File.WriteAllText(Path.Combine(game.Settings.DataFolder, "bundles"), ""));
    }

    [Fact]
    public void ADownloadIsTracedAndFollowsARedirectOnlyToItsOwnHost()
    {
        using var web = new TestWeb { Body = Pack("ES.svg", Svg("<circle r=\"9\"/>")) };
        // Another name of the same computer is another host.
        foreach (var (place, isFollowed) in ((string, bool)[])
            [("/moved.data", true), ($"{web.Address}/moved.data", true),
            ($"{web.Address.Replace("127.0.0.1", "localhost")}/moved.data", false), ("/for/ever#", false)])
        {
            // The first two places, one relative and one with the full address, stay on the host
            // and must be followed. "localhost" reaches the same server under another name and
            // must be refused, as must the last place.
            web.Place = place;
            using var game = new TestGame(new GameSettings { AssetsBundleUrl = web.Address });
            game.Arrive();
            // Remembers the game's own sprite before the download. A different one in the atlas
            // afterwards is the sign that the redirect was followed.
            var (own, traces) = (game.Stage.Atlases["flags"]["ES"], new List<string>());
            game.Get<Log>().Traced.Add(traces.Add);
            game.Get<IAssetsBundleManager>().Enter(7, ["flags"]);
            WaitForPictures(game, game.Get<TaskWaiter>());
            // The place stands on both sides only so that a failure names the row of the loop it
            // comes from.
            Assert.Equal((place, isFollowed), (place, own != game.Stage.Atlases["flags"]["ES"]));
            string address = $"{web.Address}{web.Requests[0]}";
            // The whole list is compared, so a redirect that is followed adds no second line, and
            // the traced address is the one first asked for.
            Assert.Equal([$"Loading asset bundle: (7) {address}"], traces);
            if (!isFollowed) Assert.Contains(game.Warnings, line => line.Contains($"WWW download had an error [{address}]: "));
        }
    }

    /// <param name="prepare">Runs before the first log-in. A file that it puts at "bundles" is deleted before the second.</param>
    static void AssertOwnPicturesStay(TestWeb web, string reason, Action<TestGame>? prepare = null)
    {
        // Two log-ins follow in the same game: the first meets the bad answer and must change
        // nothing, the second gets a good bundle and must work. So each caller also proves that a
        // failure has no lasting effect.
        using var game = new TestGame(new GameSettings { AssetsBundleUrl = web.Address });
        game.Arrive();
        prepare?.Invoke(game);
        var own = game.Stage.Atlases["flags"]["ES"];
        var assets = game.Get<IAssetsBundleManager>();
        int failures = 0;
        assets.Failed.Add(() => failures++);
        // Asks for three bundles, one of them with a made-up name. The single failure expected
        // below means that one log-in reports its failed bundles together and not one by one.
        assets.Enter(7, ["flags", "collectibles", "nonsense"]);
        WaitForPictures(game, game.Get<TaskWaiter>());
        // Compares the instance and not the look, so even an equal picture loaded anew would fail.
        Assert.Same(own, game.Stage.Atlases["flags"]["ES"]);
        Assert.True(game.Reads(Trans.Notifications.house_pictures_missing));
        Assert.Equal(1, failures);
        Assert.Contains(game.Warnings, line => line.Contains(reason));

        string blocked = Path.Combine(game.Settings.DataFolder, "bundles");
        if (File.Exists(blocked)) File.Delete(blocked);
        (web.Body, web.Missing) = (Pack("ES.svg", Svg("<circle r=\"9\"/>")), 0);
        // Uses the same number as before on purpose: bundles that failed under it must not count
        // as loaded, or they wouldn't be asked for again.
        assets.Enter(7, ["flags", "collectibles"]);
        WaitForPictures(game, game.Get<TaskWaiter>());
        // Hands over the collected warnings as the message, since a sprite that hasn't changed
        // doesn't tell why.
        Assert.True(own != game.Stage.Atlases["flags"]["ES"], string.Join("\n", game.Warnings));
        Assert.Equal(1, failures);
        // Clear must bring back the very sprite from before the log-ins and delete the stored
        // bundles. The folder "bundles" itself has to remain, because GetDirectories throws if it
        // is missing.
        assets.Clear();
        Assert.Same(own, game.Stage.Atlases["flags"]["ES"]);
        Assert.Empty(Directory.GetDirectories(blocked));
    }

    /// <summary>Pictures are downloaded in real time, which the game's own clock doesn't measure.</summary>
    static void WaitForPictures(HeadlessStage game, TaskWaiter tasks)
    {
        // Waits without a limit, so a download that never ends hangs the test here. The half
        // second afterwards gives the game frames in which to act on what has arrived.
        for (var wait = new SpinWait(); tasks.IsWaiting;) wait.SpinOnce();
        game.Run(0.5);
    }

    /// <summary>
    /// Puts the content in as it stands, without escaping, so that rows above can pass markup that
    /// is broken or refused.
    /// </summary>
    static string Svg(string content) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40">{content}</svg>""";

    /// <summary>
    /// Each corner adds two lines, so Zigzag(2) gives "M0 0L60 40L0 9L60 40L0 9". The id "a" lets a
    /// test repeat the path through "use".
    /// </summary>
    static string Zigzag(int corners) =>
        $"""<path id="a" d="M0 0{string.Concat(Enumerable.Repeat("L60 40L0 9", corners))}"/>""";

    static byte[] Pack(string file, string picture)
    {
        using var packed = new MemoryStream();
        // The archive must be closed before the bytes are taken, because it writes its central
        // directory only then. Closing it also closes the memory stream, whose ToArray still works
        // afterwards.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var content = archive.CreateEntry(file).Open())
            content.Write(Encoding.UTF8.GetBytes(picture));
        return packed.ToArray();
    }

    /// <summary>
    /// The images are for people to look at. No assertion reads them.
    /// </summary>
    static void Save(HeadlessStage game, string name) =>
        game.SavePng(Path.Combine(AppContext.BaseDirectory, "operator", $"{name}.png"));
}
