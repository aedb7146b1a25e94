using Zorvanta.Engine.Input;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Server.Facebook;

namespace Zorvanta.Game.Tests.Account;

/// <summary>
/// The real game and the real server, with a local stand-in for Facebook that answers both. These tests don't run beside others,
/// because requests time out while those use all threads.
/// </summary>
[CollectionDefinition(DisableParallelization = true)]
[Collection(typeof(FacebookScene))]
public abstract class FacebookScene : IDisposable
{
    readonly FacebookGraph graph;

    /// <summary>The number of browser dialogs that the player has completed or given up.</summary>
    int finished;

    protected FacebookScene()
    {
        graph = new(new(FacebookStandIn.App, FacebookStandIn.Secret, FacebookStandIn.ClientToken), new(Facebook.Graph));
        Game = Open();
        Game.Server!.Offer(graph);
        Game.WaitFor("Home");
    }

    protected FacebookStandIn Facebook { get; } = new();

    private protected OnlineGame Game { get; }

    public void Dispose()
    {
        Game.Dispose();
        graph.Dispose();
        Facebook.Dispose();
        GC.SuppressFinalize(this);
    }

    private protected static SessionPlayer? PlayerOf(OnlineGame game) => game.Get<ISession>().Player;

    /// <summary>Copies the code that the player has to type into Facebook's page.</summary>
    private protected static string ReadCode(OnlineGame game)
    {
        game.WaitToRead(Trans.Login.facebook_copy_code);
        game.Run(0.5);
        game.Click(Trans.Login.facebook_copy_code);
        return game.Machine.Clipboard;
    }

    private protected OnlineGame Open(OnlineGame? beside = null)
    {
        var opened = new OnlineGame(beside, settings: new()
        {
            FacebookGraph = Facebook.Graph,
            FacebookDialogs = Facebook.Dialogs,
            HelpPages = "https://billiards.example.com",
        });
        // Requests run in the background and take real time, which the game's own clock doesn't measure. So each tick waits for
        // them, unless the test has yet to complete a browser dialog.
        opened.Ticking += _ =>
        {
            for (var wait = new SpinWait(); opened.Get<TaskWaiter>().IsWaiting && DialogsOf(opened).Length == finished;)
                wait.SpinOnce();
        };
        return opened;
    }

    protected void LinkAs(string user)
    {
        Game.Get<ISmartfoxServerMediator>().SubmitBindFacebookAccount(new() { FacebookAccessToken = Facebook.IssueToken(user) });
        Game.WaitToRead(Trans.Login.facebook_linked);
    }

    /// <summary>The player does in the browser what the dialog asks.</summary>
    /// <param name="answer">What the dialog adds to the address to which it leads back.</param>
    /// <returns>The dialog's own address.</returns>
    protected Uri FinishDialog(string answer)
    {
        Game.RunUntil(() => DialogsOf(Game).Length > finished, "dialog");
        var dialog = DialogsOf(Game)[^1];
        Assert.Contains(Trans.Login.facebook_go_back, FacebookStandIn.Finish(dialog, answer));
        finished++;
        return dialog;
    }

    /// <summary>The player comes back to the game without an answer.</summary>
    protected void GiveUpDialog()
    {
        Game.RunUntil(() => DialogsOf(Game).Length > finished, "dialog");
        Game.Run(0.5);
        Game.Press(Key.Escape);
        Game.Run(0.5);
        finished++;
    }

    /// <param name="request">The number of the invitation.</param>
    protected static string Invitation(string request, IEnumerable<string> friends) =>
        $"request={request}&{string.Join('&', friends.Select((friend, index) => $"to[{index}]={friend}"))}";

    Uri[] DialogsOf(OnlineGame opened) =>
        [.. opened.Machine.OpenedPages.Where(page => page.AbsoluteUri.StartsWith(Facebook.Dialogs, StringComparison.Ordinal))];
}
