using System.Text.Json;
using System.Text.Json.Nodes;
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

public sealed class FacebookEnvironmentGateaway(
    IFacebookClient client, Login login, ISession session, ISmartfoxServerMediator server, ISFSConfig config,
    ISerializer serializer, INotificationPanelLauncher notifications, ILoaderPanelLauncher loader, Log log) : IFacebookGateaway
{
    static readonly string[] ReadPermissions = ["public_profile", "email", "user_friends"];

    FacebookApplication? application;
    Action<FacebookInvitedUsers?>? deferredInvitedUsers;

    public bool IsAvailable => client.IsInitialized && server.IsPrivate;

    public bool CanShare => IsAvailable && FindSharedPage("") != null;

    [PostConstruct]
    public void Init()
    {
        session.Began.Add(result =>
        {
            // After another log-in at the same server, the player is still logged in to Facebook.
            if (result.Facebook == application) return;
            application = result.Facebook;
            client.Init(application);
            if (application != null) log.Trace($"Facebook {client.GraphApiVersion}");
        });
        // The next player has a Facebook profile of their own.
        session.Ended.Add(() => client.Init(application));
    }

    public void Login() => LogIn(() => GetProfile(login.RequestFacebookLogin));

    public void BindFacebookAccount() => LogIn(() =>
    {
        server.UserIdByFacebookAccessToken(new() { FacebookAccessToken = client.AccessToken });
        loader.Show();
    });

    public void GetInvitableFriends(Action<IReadOnlyList<FacebookInvitableFriend>?> answered) => WhenLoggedIn(
        () => client.Graph("/me/invitable_friends?fields=name,id,picture.height(200).width(200)", answer =>
            answered(ReadFriends(answer["data"]))),
        () => answered(null));

    public void InviteFriends(IEnumerable<string> friendsIds, Action<FacebookInviteRequest?> answered)
    {
        string text = Trans.Marketing.facebook_invite_friends_title;
        client.AppRequest(text, text, friendsIds, answer => answered(!answer.IsSuccess ? null : new()
        {
            RequestId = answer.RequestId,
            Ids = [.. answer.Recipients],
            Game = config.ZoneName(),
        }));
    }

    public void InvitedFriends(Action<FacebookInvitedUsers?> answered)
    {
        deferredInvitedUsers?.Invoke(null);
        deferredInvitedUsers = answered;
        server.RequestFacebookInvitations();
    }

    public void Share(FacebookShareAction action)
    {
        if (FindSharedPage("/" + action.Action) is { } page) client.ShareLink(page, _ => { });
    }

    public void AddInvitedUsers(FacebookInvitedUsers invitedUsers)
    {
        var answered = deferredInvitedUsers;
        deferredInvitedUsers = null;
        answered?.Invoke(invitedUsers);
    }

    Uri? FindSharedPage(string path) => config.FindHelpPage($"/share/fb/{config.ZoneName()}{path}");

    void WhenLoggedIn(Action goOn, Action givenUp)
    {
        if (client.IsLoggedIn) goOn();
        else LogIn(goOn, givenUp);
    }

    void LogIn(Action goOn, Action? givenUp = null)
    {
        // After a reconnection, the server may no longer offer Facebook.
        if (IsAvailable) client.LogInWithReadPermissions(ReadPermissions, End);
        else End(new(Error: "This server doesn't offer it."));

        void End(FacebookAnswer answer)
        {
            if (answer.IsSuccess)
            {
                goOn();
                return;
            }
            if (!answer.IsCancelled)
            {
                log.Warning($"Facebook Login: {answer.Error}");
                notifications.Toast(Trans.Login.error_facebook);
            }
            givenUp?.Invoke();
        }
    }

    /// <summary>Requests the player's profile. The server doesn't trust it, and asks Facebook itself with the token.</summary>
    void GetProfile(Action<FacebookBrowserLogin> answered) =>
        client.Graph("/me?fields=name,id,email,gender,locale,age_range", profile => answered(new()
        {
            Name = $"{profile["name"]}",
            Id = $"{profile["id"]}",
            Email = profile["email"]?.ToString() ?? $"{Guid.NewGuid()}@{EmailAddress.PlaceholderDomain}",
            AccessToken = client.AccessToken,
        }));

    IReadOnlyList<FacebookInvitableFriend> ReadFriends(JsonNode? friends)
    {
        try
        {
            return serializer.Deserialize<List<FacebookInvitableFriend>>(friends?.ToJsonString() ?? "[]");
        }
        catch (JsonException error)
        {
            log.Warning($"Facebook's list of friends can't be read: {error.Message}");
            return [];
        }
    }
}
