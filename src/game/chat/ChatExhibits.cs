using Zorvanta.Contract.Chat;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The chat in the gallery, with made-up messages.</summary>
static class ChatExhibits
{
    const string List = "Chat, list", Talk = "Chat, lines of all kinds", Long = "Chat, 5000 lines",
        Friend = "Chat, no friend yet", Notices = "Chat, notices";

    static readonly Dictionary<string, Action<ChatContainer, ChatZoneView>> Exhibits = new()
    {
        [List] = (chats, zone) =>
        {
            for (int i = 0; i < 9; i++)
            {
                chats.PushMessage(
                    chats.StartPrivateChat(
                        Describe($"Maximiliana_{i}_Longname"), isMine: true), Say(i, "How about a match tonight, after dinner?"));
            }

            zone.ShowList();
        },
        [Talk] = (chats, zone) =>
        {
            string[] lines =
            [
                "Hello!", "🎱 👩‍👩‍👧‍👦 🇪🇸", "مرحبا، هل تريد أن تلعب؟", "שלום anna, מה שלומך?", "[FF0000]red?[-] <b>bold?</b> {0}",
                new('W', 90), "set_0_1", "One more, and I win. One more, and I win. One more, and I win.",
            ];
            foreach (var (i, line) in lines.Index()) chats.PushMessage(chats.MatchChat, Say(i, line, ChatTypes.MATCH));
            zone.ShowConversation(chats.MatchChat);
        },
        [Long] = (chats, zone) =>
        {
            for (int i = 1; i <= 5000; i++) chats.PublicChat.PushMessage(Say(i, $"Line {i}", ChatTypes.PUBLIC));
            zone.ShowConversation(chats.PublicChat);
        },
        [Friend] = (chats, zone) =>
        {
            var chat = chats.StartPrivateChat(Describe("Ben"), isMine: false);
            chats.PushMessage(chat, new(ChatTypes.PRIVATE, "Shall we play?", "Ben"));
            zone.ShowConversation(chat);
        },
        [Notices] = (chats, zone) =>
        {
            chats.PushMessage(chats.NotificationChat, ChatMessage.CreateNotice(
                Trans.Vars(Trans.DailyCoins.daily_bonus_chat_message, ("coins", "500"))));
            foreach (string name in (string[])["Ben", "Maximiliana_the_Longname"])
            {
                chats.PushMessage(chats.NotificationChat,
                    ChatMessage.CreateNotice(Trans.Vars(Trans.UserProfile.friend_notice, ("name", name)), playerId: name));
            }
            zone.ShowConversation(chats.NotificationChat);
        },
    };

    public static void LoadLayouts(Stage stage)
    {
        foreach (var (name, show) in Exhibits)
        {
            stage.Scenes[name] = () =>
                new DisplayObject(name).With(ChatWidgetView.Build(), new DisplayObject("Main").With(new Exhibit(show)));
        }
    }

    public static void AddTo(Gallery gallery)
    {
        foreach (string name in Exhibits.Keys) gallery.AddScene(name, name);
    }

    static ChatMessage Say(int number, string text, string type = ChatTypes.PRIVATE) =>
        new(type, text, number % 4 < 2 ? "Leo" : "Anna_the_Champion");

    static Player Describe(string name) => new(new() { userId = name + "'s id", username = name, zoneAlias = "car" }, "car");

    sealed class Exhibit(Action<ChatContainer, ChatZoneView> show) : View, IStarted
    {
        [Inject] public ChatContainer Chats { get; set; } = null!;
        [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

        void IStarted.OnStart()
        {
            PanelLoader.SetBaseDisplayObject(Object);
            var widget = Object.Parent!.GetInTree<ChatWidgetView>().Single();
            widget.Activate();
            show(Chats, widget.Zone);
            widget.Show();
        }

        protected override void OnDestroyed()
        {
            Chats.ClearAllChats();
            base.OnDestroyed();
        }
    }
}
