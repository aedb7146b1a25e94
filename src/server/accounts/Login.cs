using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Accounts;

/// <summary>Logs users in: visitors without an account as guests, players by token or by password.</summary>
sealed class Login(GameServer server, ILogger log)
{
    const int LongestDevice = 20;

    /// <summary>Players with an older client are told where to get a new one.</summary>
    static readonly Version OldestGame = new(4, 0);

    static readonly Encripter Encripter = new();
    static readonly Serializer Json = new();

    int lastUserId;

    public void Handle(Session session, SfsObject parameters)
    {
        string zone = parameters.Get<string>("zn");
        string name = parameters.Get<string>("un");
        if (!GameZone.All.Contains(zone))
        {
            session.Refuse(SystemAction.Login, ErrorCode.NoSuchZone, zone);
            return;
        }
        if (session.User is { } user)
        {
            session.Refuse(SystemAction.Login, ErrorCode.AlreadyLoggedIn, user.Name, zone);
            return;
        }
        parameters.TryGet<SfsObject>("p", out var own);
        if (own?.TryGet<string>("device", out string? device) == true && device.Length <= LongestDevice) session.Device = device;
        string token = Decode(own, "sessiontoken");
        string password = Decode(own, "password");
        if (Version.TryParse(Decode(own, "clientversion"), out var version) && version < OldestGame)
            EnterAsGuest(session, zone, LoginCode.LOGIN_ERROR_MIN_CLIENT_VERSION);
        else if (token != "") EnterByToken(session, zone, token);
        else if (password != "") CheckPassword(session, zone, name, password);
        else if (name == "") EnterAsGuest(session, zone);
        else Finish(session, zone, null, "");
    }

    /// <summary>Hashing is slow, so it happens on another thread.</summary>
    void CheckPassword(Session session, string zone, string name, string password)
    {
        var found = server.Accounts.FindWithPassword(name);
        var expected = found?.Password ?? PasswordHash.Nobody;
        string owner = found?.Account.Name ?? name;
        var tries = session.Origin.PasswordTries;
        if (!tries.MayTry(owner, out int secondsToWait))
        {
            EnterAsGuest(session, zone, secondsToWait, LoginCode.LOGIN_ERROR_WAIT);
            return;
        }
        server.WorkOut(session, () => expected.Matches(password), matches =>
        {
            if (matches && found?.Account is { } account && server.Accounts.IsPassword(account.Id, expected))
            {
                tries.Forget(owner);
                string token = "";
                if (server.Guard(() => token = server.Accounts.IssueToken(account))) EnterByToken(session, zone, token);
                else EnterAsGuest(session, zone, LoginCode.LOGIN_ERROR_UNEXPECTED);
                return;
            }
            // Don't log an unknown name: it may be a password that was typed into the wrong field.
            log.LogWarning(
                "A wrong password for {Name} came from {Address}", found?.Account.Name ?? "an unknown name", session.Origin.Address);
            Finish(session, zone, null, "");
        }, pause: tries.Pause);
    }

    /// <summary>
    /// Reads the player's data in one step and logs them in with the next. Then it is cached, and the log-in doesn't block the
    /// other users while it waits for the disk.
    /// </summary>
    void EnterByToken(Session session, string zone, string token)
    {
        if (server.Accounts.FindByToken(token) is { } account) server.Players.Find(account.Id);
        session.Then(() => Finish(session, zone, server.Accounts.FindByToken(token), token));
    }

    void Finish(Session session, string zone, Account? account, string token)
    {
        if (account == null)
        {
            EnterAsGuest(session, zone, LoginCode.LOGIN_ERROR_BAD_CREDENTIAL);
            return;
        }
        if (server.Accounts.IsClosed(account))
        {
            EnterAsGuest(session, zone, LoginCode.LOGIN_ERROR_USER_DISABLED);
            return;
        }
        // Only one client per player: disconnect the one that is still logged in.
        if (server.FindSession(account.Id) is { } older)
        {
            older.Disconnect(DisconnectionTypes.USER_LOGIN);
            server.Logout(older);
        }
        Enter(session, zone, account, account.Name, new()
        {
            SessionToken = token,
            HasPassword = server.Accounts.FindPassword(account.Id) != null,
            Email = account.Email ?? "",
        });
    }

    void EnterAsGuest(Session session, string zone, params List<string> errors) => EnterAsGuest(session, zone, 0, errors);

    void EnterAsGuest(Session session, string zone, int secondsToWait, params List<string> errors)
    {
        string name = $"{PlayerName.VisitorPrefix}{lastUserId + 1}";
        Enter(session, zone, null, name, new()
        {
            IsGuest = true,
            PlayerData = Json.Serialize(new
            {
                username = name,
                zoneAlias = zone,
                playerStatus = new PlayerStatusDto { status = PlayerStatusDto.IDLE },
                avatar = AvatarFactory.CreateRandomAvatar(server.Dice).AvatarDto,
            }),
            Errors = errors,
            WaitSeconds = secondsToWait,
        });
    }

    void Enter(Session session, string zone, Account? account, string name, LoginResult result)
    {
        const short guest = 0;
        const short player = 1;
        var user = new SfsUser(++lastUserId, name, account == null ? guest : player);
        server.Enter(session, user, account, zone);
        foreach (var feature in server.Features) feature.OnLogin(session, result);
        session.Send(Message.System(SystemAction.Login, new()
        {
            ["zn"] = zone,
            ["un"] = name,
            ["id"] = user.Id,
            ["pi"] = user.Privilege,
            ["rl"] = new SfsArray(),
            ["p"] = new SfsObject { [LoginResult.Key] = Json.Serialize(result) },
        }));
    }

    static string Decode(SfsObject? own, string key)
    {
        if (own == null || !own.TryGet<string>(key, out string? text) || text == "") return "";
        try
        {
            return Encripter.Decode(text);
        }
        catch (FormatException error)
        {
            throw new SfsException($"\"{key}\" is not encoded.", error);
        }
    }
}
