/*
 * Checks whose messages get through in private chat, in public chat and during a match. Enter logs
 * a player in by name, Befriend and SayTo send requests, Pass gives the server turns to handle
 * them, and Lines picks the chat lines from what a guest heard. Friendship has a direction:
 * Befriend(ben, "Anna") is what lets Anna write to Ben freely. Every Enter returns a new guest,
 * whose Heard doesn't hold the lines of earlier connections.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Chat;

public sealed class ChatTest : IDisposable
{
    readonly Table table = new();
    readonly Dictionary<string, string> tokens = [];

    public void Dispose() => table.Dispose();

    [Fact]
    public void FriendsReceiveMessagesAtOnceOrAtTheirNextLogin()
    {
        var (anna, ben, carl) = (Enter("Anna"), Enter("Ben"), Enter("Carl"));
        Befriend(ben, "Anna");
        Befriend(carl, "Anna");
        carl.Client.Disconnect();
        Pass();
        // Ben must get "now tricky": the line break arrives as a space, while the direction
        // override, the zero-width space and the bell are dropped.
        SayTo(anna, "Ben", "now\n\u202etri\u200bcky\u0007");
        SayTo(anna, "Carl", "first");
        SayTo(anna, "Carl", "second");
        SayTo(anna, "Anna", "me");
        Pass();

        Assert.StartsWith(
            $"Cpx {{\"A\":\"Ben\",\"B\":\"now tricky\",\"C\":\"Anna\",\"I\":\"{Id("Anna")}\"", Assert.Single(Lines(ben)));
        Assert.Equal([Refusal("Anna", "me", isFull: false)], Lines(anna));
        carl = Enter("Carl");
        Assert.Matches("first.*Anna.*Carl", carl.Answer!.ChatMessages[0]);
        Assert.Contains("second", carl.Answer.ChatMessages[1]);
        // Messages lost with a dead connection are sent again until the client shows that it received them.
        SayTo(anna, "Carl", "third");
        Pass();
        carl = Enter("Carl");
        // Carl has read the first two at his last login but confirmed nothing, so they come again
        // together with the third.
        Assert.Equal(3, carl.Answer!.ChatMessages.Count);
        string second = new Serializer().Deserialize<ChatMessageDto>(carl.Answer.ChatMessages[1]).id;
        // Confirming the second message also settles the one before it, so only the third is left
        // for the next login.
        carl.Client.Request(ExtensionRequestTypes.KEEP_ALIVE, new() { ["D"] = second });
        Pass();
        carl = Enter("Carl");
        Assert.Contains("third", Assert.Single(carl.Answer!.ChatMessages));
        // A keep-alive without an id settles the message that came with the login.
        carl.Client.Request(ExtensionRequestTypes.KEEP_ALIVE, []);
        Pass();
        Assert.Empty(Enter("Carl").Answer!.ChatMessages);

        ben.Client.Request(ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST, new() { ["b"] = (string[])[Id("Anna")] });
        Pass();
        SayTo(anna, "Ben", "and now?");
        Pass();
        // This is still the line from before the block.
        Assert.Single(Lines(ben));
    }

    [Fact]
    public void StrangersCanSendOneMessageAndTakeNoRoomFromFriends()
    {
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        SayTo(ben, "Anna", "Buy!");
        Pass();
        Assert.Equal([Refusal("Anna", "Buy!", isFull: false)], Lines(ben));
        // Ben was refused while neither had added the other. Once he has added Anna, one message
        // gets through, and the next is refused because she hasn't added him.
        Befriend(ben, "Anna");
        SayTo(ben, "Anna", "Shall we play?");
        SayTo(ben, "Anna", "Buy!");
        Pass();
        Assert.Contains("Shall we play?", Assert.Single(Lines(anna)));
        Assert.Equal(2, Lines(ben).Length);

        Befriend(anna, "Ben");
        anna.Client.Disconnect();
        Pass();
        Guest one = null!;
        // Strangers 0 to 19 each leave a message for Anna while she is offline. The last, number
        // 20, is refused with the sign that there is no more room, yet Ben's message after that is
        // still stored because he is a friend.
        for (int stranger = 0; stranger < 21; stranger++)
        {
            one = Enter($"Stranger{stranger}");
            Befriend(one, "Anna");
            SayTo(one, "Anna", "Hello");
            Pass();
            Assert.Equal(stranger < 20 ? [] : [Refusal("Anna", "Hello", isFull: true)], Lines(one));
        }
        SayTo(ben, "Anna", "See you tomorrow");
        Pass();
        anna = Enter("Anna");
        Assert.Contains("See you tomorrow", anna.Answer!.ChatMessages[^1]);
        // The player whose message wasn't stored can still introduce themselves.
        SayTo(one, "Anna", "Hello again");
        Pass();
        Assert.Contains("Hello again", Assert.Single(Lines(anna)));
    }

    /// <summary>The connection broke before the confirmation arrived.</summary>
    [Fact]
    public void AMessageThatIsSentAgainIsDeliveredOnceAndNotRefused()
    {
        var (anna, ben, id) = (Enter("Anna"), Enter("Ben"), $"{Guid.NewGuid()}");
        // Anna may send Ben only one message, as he hasn't added her as a friend.
        Befriend(anna, "Ben");
        // Sends the same id twice. Ben's keep-alive settles the first delivery before the copy
        // arrives, so the server must recognise the id even then, confirm it again and deliver
        // nothing.
        for (int time = 0; time < 2; time++)
        {
            anna.Client.Request(ExtensionRequestTypes.CHAT_PRIVATE_REQUEST, new() { ["A"] = "Ben", ["B"] = "Hello", ["D"] = id });
            Pass();
            ben.Client.Request(ExtensionRequestTypes.KEEP_ALIVE, []);
            Pass();
        }
        string confirmation = $"Cpcf {{\"D\":\"{id}\"}}";
        Assert.Equal([confirmation, confirmation], Lines(anna));
        Assert.Contains(id, Assert.Single(Lines(ben)));
    }

    [Fact]
    public void AFloodOfMessagesIsCutAndEndsTheConnection()
    {
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        Befriend(ben, "Anna");
        for (int line = 0; line < 100; line++) SayTo(anna, "Ben", $"{line}");
        Pass();
        // The clock doesn't move while the 100 lines are handled, so no new allowance builds up
        // and the lines beyond ServerLines never reach Ben.
        Assert.Equal(ChatPace.ServerLines, Lines(ben).Length);
        table.Clock.Advance(TimeSpan.FromSeconds(2));
        SayTo(anna, "Ben", "sorry");
        Pass();
        Assert.Contains("sorry", Lines(ben)[^1]);

        // A flood this long costs the sender the connection, but not the receiver.
        for (int line = 0; line < 400; line++) SayTo(anna, "Ben", $"{line}");
        table.Until(() => !anna.Client.IsConnected);
        Assert.True(ben.Client.IsConnected);
    }

    [Fact]
    public void OnlyVipsCanWriteToEverybody()
    {
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        Say();
        Assert.Empty(Lines(ben));
        table.Server.Operator.Run("vip Anna");
        Say();
        Assert.Equal(["Vx {\"A\":\"Anna\",\"B\":\"hello\"}"], Lines(ben));
        // Anna gets no copy of her own line, nor a refusal for the attempt before she was a VIP.
        Assert.Empty(Lines(anna));

        void Say()
        {
            anna.Client.Request(ExtensionRequestTypes.CHAT_PUBLIC_REQUEST, new() { ["B"] = "hello" });
            Pass();
        }
    }

    [Fact]
    public void OnlyFriendsCanTypeFreelyDuringAMatch()
    {
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        var room = table.Server.Rooms.Create("table", capacity: 2);
        foreach (var session in table.Server.Sessions.ToArray()) table.Server.Rooms.Join(session, room);
        Say("set_0_1");
        // Anna doesn't own this phrase.
        Say("set_9_1");
        Say("free words");
        Befriend(anna, "Ben");
        Say("of a friend");
        Befriend(ben, "Anna");
        Say("of friends");
        ben.Client.Request(ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST, new() { ["b"] = (string[])[Id("Anna")] });
        Pass();
        Say("set_0_1");
        // Two of the six lines arrive. Free text fails without friendship and with only Anna's
        // side of it, and after the block even the phrase that went through at first is held back.
        Assert.Equal(["set_0_1", "of friends"], Lines(ben).Select(line => SfsText(line)));

        void Say(string text)
        {
            anna.Client.Request(ExtensionRequestTypes.CHAT_MATCH_REQUEST, new() { ["A"] = (string[])["Ben"], ["B"] = text });
            Pass();
        }

        // Cuts out what stands between the B key and the next quotation mark, so it works only for
        // texts without one.
        static string SfsText(string line) => line.Split("\"B\":\"")[1].Split('"')[0];
    }

    /// <summary>
    /// Creates the account at the first call and keeps its token, so that the same name later
    /// returns to the same account and finds its stored messages.
    /// </summary>
    Guest Enter(string name)
    {
        if (!tokens.TryGetValue(name, out string? token))
        {
            var accounts = table.Server.Accounts;
            tokens[name] = token = accounts.IssueToken(accounts.FindByName(name) ?? accounts.Create(name)!);
        }
        return table.Login(token: token);
    }

    /// <summary>
    /// Creates a missing account, so a player can be befriended before entering for the first time.
    /// </summary>
    string Id(string name) => $"{(table.Server.Accounts.FindByName(name) ?? table.Server.Accounts.Create(name)!).Id}";

    void Befriend(Guest guest, string name)
    {
        guest.Client.Request(ExtensionRequestTypes.ADD_FRIEND_REQUEST, new() { ["f"] = (string[])[Id(name)] });
        Pass();
    }

    static void SayTo(Guest guest, string name, string text) =>
        guest.Client.Request(ExtensionRequestTypes.CHAT_PRIVATE_REQUEST, new() { ["A"] = name, ["B"] = text });

    static string Refusal(string receiver, string line, bool isFull) =>
        $"Cprf {{\"A\":\"{receiver}\",\"I\":\"\",\"C\":\"{line}\",\"B\":{(isFull ? "true" : "false")}}}";

    /// <summary>
    /// Two letters are enough to take in Cpx, Cprf and Cpcf, so refusals and confirmations count as
    /// lines too, and a test that expects none also rules those out.
    /// </summary>
    static string[] Lines(Guest guest) => [.. guest.Heard.Where(heard => heard[..2] is "Cm" or "Cp" or "Vx")];

    void Pass()
    {
        for (int turn = 0; turn < 5; turn++) table.Turn();
    }
}
