using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The settings panel: the account on the left, the options on the right. Each change applies at once.</summary>
public sealed class SettingsView : View
{
    public const string RESOURCES_NAME = "Settings Panel";

    const float Width = 980, Height = 590, Middle = (Surfaces.Rail - Measures.TitleBar) / 2;
    const float OptionsWidth = 500, HalfWidth = (OptionsWidth - Measures.Gap) / 2;

    static readonly string[] Languages =
        [LanguageType.ENGLISH, LanguageType.SPANISH, LanguageType.FRENCH, LanguageType.PORTUGUESE];

    static readonly string[] Challengers =
        [SettingsType.CHALLENGE_ALL, SettingsType.CHALLENGE_FRIENDS_ONLY, SettingsType.CHALLENGE_DISABLE];

    readonly List<Action> shows = [];
    readonly DisplayObject links = new("Links") { Components = { new Stack { IsHorizontal = true, Gap = Measures.Gap } } };

    [Inject] public Settings Settings { get; set; } = null!;
    [Inject] public GameSettings GameSettings { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new SettingsView();
        var options = new DisplayObject("Options")
        {
            Components = { new Stack { Gap = 22 } },
            Children =
            {
                Layout.Row(Measures.Gap,
                    view.Switch(() => Trans.Settings.Music, settings => settings.HasMusic, isOn => view.Settings.HasMusic = isOn),
                    view.Switch(() => Trans.Settings.Sounds, settings => settings.HasFx, isOn => view.Settings.HasFx = isOn)),
                view.Choice(OptionsWidth, () => Trans.Settings.Language,
                    settings => Array.IndexOf(Languages, settings.Language), index => view.Settings.Language = Languages[index],
                    () => Trans.Settings.English, () => Trans.Settings.Spanish,
                    () => Trans.Settings.French, () => Trans.Settings.Portuguese),
                view.Choice(OptionsWidth, () => Trans.Settings.Challenges,
                    settings => Array.IndexOf(Challengers, settings.Challenge),
                    index => view.Settings.Challenge = Challengers[index],
                    () => Trans.Settings.EVERYBODY, () => Trans.Settings.FRIENDS, () => Trans.Settings.NONE),
                Layout.Row(Measures.Gap,
                    view.Choice(HalfWidth, () => Trans.Settings.ReceivePrivateChats,
                        settings => settings.HasPrivateChat ? 0 : 1, index => view.Settings.HasPrivateChat = index == 0,
                        () => Trans.Settings.FRIENDS, () => Trans.Settings.NONE),
                    view.Choice(HalfWidth, () => Trans.Settings.FriendshipNotifications,
                        settings => settings.HasFriendshipNotification ? 0 : 1,
                        index => view.Settings.HasFriendshipNotification = index == 0,
                        () => Trans.Buttons.YES, () => Trans.Buttons.NO)),
                view.links,
            },
        };
        Texts.SetAlike(options);
        return Surfaces.Panel(() => Trans.Settings.SETTINGS, Width, Height).With(view).With(
            SettingsAccountView.Create(Height - Measures.TitleBar - 52).At(-264, Middle), options.At(206, Middle));
    }

    [PostConstruct]
    public void Init()
    {
        foreach (var show in shows) show();
        AddLink(() => Trans.Settings.LegalTerms, GameSettings.TermsPage);
        AddLink(() => Trans.Settings.PrivacyPolicy, GameSettings.PrivacyPage);
        Texts.SetAlike(links);
        links.IsActive = links.Children.Any();
    }

    void AddLink(Func<string> text, string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page)) return;
        links.Add(Buttons.Create(
            ButtonLook.Quiet, text, () => Stage.Services.Machine.OpenPage(page), HalfWidth, Measures.SmallButtonHeight));
    }

    DisplayObject Switch(Func<string> text, Func<Settings, bool> read, Action<bool> changed)
    {
        var box = Choices.CheckBox(text, false, changed, HalfWidth);
        shows.Add(() => box.Get<FormOptionView>()!.IsOn = read(Settings));
        return box;
    }

    /// <param name="read">Returns the index of the current option. If it is negative, the last option is shown.</param>
    DisplayObject Choice(
        float width, Func<string> title, Func<Settings, int> read, Action<int> changed, params Func<string>[] texts)
    {
        var tabs = Tabs.Create(width, changed, texts);
        shows.Add(() => tabs.Get<Tabs>()!.Selected = read(Settings) is >= 0 and var chosen ? chosen : texts.Length - 1);
        const float titleHeight = 26, tabsHeight = 52;
        return new DisplayObject("Choice")
        {
            Components = { new Frame(width, titleHeight + tabsHeight) { Color = default } },
            Children =
            {
                Texts.Line(title, Typography.Small, Palette.Mist, width - 8, TextAlign.Left).At(4 - width / 2, tabsHeight / 2),
                tabs.At(0, -titleHeight / 2),
            },
        };
    }
}
