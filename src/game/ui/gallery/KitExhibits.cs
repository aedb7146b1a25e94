/*
 * Provides the gallery's samples of widgets, dialogs and long lists. LoadLayouts registers the
 * builders as stage templates, and AddTo adds the exhibits that open them by the same resource
 * names, so a new panel needs an entry in both. Dialog exhibits have no template here and call a
 * launcher instead. The builders only create display objects; what needs services, such as the
 * toast after sending the form, is attached in AddTo.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Exhibits that show the building blocks of the screens.</summary>
static class KitExhibits
{
    /// <summary>
    /// These are resource names, used as template keys and to open the panels; the names that the
    /// gallery lists are given in AddTo.
    /// </summary>
    const string Controls = "Gallery/Controls", AllIcons = "Gallery/Icons";
    const string Form = "Gallery/Form", List = "Gallery/List", Talk = "Gallery/Talk", Soundboard = "Gallery/Sounds";

    public static void LoadLayouts(Stage stage)
    {
        // Stores the method, not its result, so nothing is built yet.
        stage.Templates[Controls] = BuildControls;
        stage.Templates[AllIcons] = BuildIcons;
        stage.Templates[PanelStackView.ResourceName] = PanelStackView.Create;
        stage.Templates[Form] = BuildForm;
        stage.Templates[List] = BuildList;
        stage.Templates[Talk] = BuildTalk;
        stage.Templates[Soundboard] = SoundboardView.Create;
    }

    /// <summary>
    /// The gallery sorts by name, so the order here doesn't affect its list. A name that is already
    /// taken makes Gallery.Add throw.
    /// </summary>
    public static void AddTo(Gallery gallery)
    {
        gallery.AddPanel("Controls", Controls);
        gallery.AddPanel("Icons", AllIcons);
        gallery.AddPanel("Panel", PanelStackView.ResourceName);
        gallery.Add("Form", services =>
        {
            // Single throws unless the opened panel contains exactly one FormView.
            var form = services.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(Form)).GetInTree<FormView>().Single();
            // Set only after opening, because BuildForm has no access to the services. The toast
            // joins the names of the options that are on, across all fields.
            form.Submitted = chosen => services.Get<INotificationPanelLauncher>().Toast(string.Join(
                ", ", chosen.GetFields().SelectMany(field => field.GetOptions()).Select(option => option.Name)));
        });
        gallery.AddPanel("List", List);
        gallery.AddPanel("Long talk", Talk);
        gallery.AddPanel("Sounds", Soundboard);
        // The second argument is a follow-up that opens another message through the same launcher.
        Add("Question", launcher => launcher.ConfirmLoss(Trans.Notifications.AbandonMatch, () =>
            launcher.GoodNews(Trans.Buttons.PLAY, Trans.Game.ACTIVED_AGAIN)));
        Add("Statement", launcher => launcher.Prompt(Trans.Notifications.under_maintenance_message));
        Add("Good news", launcher => launcher.GoodNews(Trans.Settings.CountryChanged, Trans.Game.ACTIVED_AGAIN));
        // Toast itself is the callback, so the text handed to it appears as a toast.
        Add("Short text", launcher => launcher.Message(Trans.UserProfile.denounce_title, launcher.Toast));
        Add("Toast", launcher => launcher.Toast(Trans.Game.connection_lag_warning_3));
        gallery.Add("Busy", services => services.Get<ILoaderPanelLauncher>().Show());

        // The launcher is fetched when the exhibit is shown, from the injector passed then, not
        // when it is added.
        void Add(string name, Action<INotificationPanelLauncher> show) =>
            gallery.Add(name, services => show(services.Get<INotificationPanelLauncher>()));
    }

    static DisplayObject BuildControls()
    {
        // Created ahead of the layout because it must be switched off by a separate call.
        var disabled = Buttons.Primary(() => Trans.Buttons.PLAY, width: 220);
        disabled.SetEnabled(false);
        // Positions count from the centre, with y upwards. The card is 410 high at y = -96, so its
        // top edge is at 109, below the lowest row of buttons at 170. Parts of the card count from
        // the card's own centre: y = 150 there is 54 on the screen.
        return Screen(
            Layout.Row(Measures.Gap,
                Buttons.Primary(() => Trans.Buttons.PLAY, width: 220),
                Buttons.Secondary(() => Trans.Buttons.CONTINUE, width: 220),
                Buttons.Quiet(() => Trans.Buttons.CANCEL, width: 220),
                Buttons.Danger(() => Trans.Buttons.NO, width: 220)).At(0, 330),
            Layout.Row(Measures.Gap,
                Buttons.Primary(() => Trans.Buttons.PLAY, width: 220, icon: Icons.Play),
                Buttons.Secondary(() => Trans.Buttons.SHARE, width: 220, icon: Icons.Share),
                Buttons.Quiet(() => Trans.Buttons.Previous, width: 220, icon: Icons.Back),
                disabled).At(0, 250),
            Layout.Row(Measures.Gap,
                Buttons.Icon(Icons.Home), Buttons.Icon(Icons.Settings), Buttons.Icon(Icons.Chat),
                Buttons.Icon(Icons.Plus, look: ButtonLook.Primary), Buttons.Icon(Icons.Close, look: ButtonLook.Quiet),
                Buttons.Icon(Icons.Exit, look: ButtonLook.Danger),
                Buttons.Create(ButtonLook.Secondary, () => Trans.Buttons.ACCEPT, null, 130, Measures.SmallButtonHeight),
                Buttons.Create(ButtonLook.Primary, () => Trans.Buttons.SEND, null, 160, Measures.SmallButtonHeight, Icons.Send))
                    .At(0, 170),
            Surfaces.Card(940, 410).At(0, -96).With(
                Marks.Coins("1.250.000", 190).At(-335, 150),
                Marks.Chip(() => "VIP", Palette.Brass, 90, Icons.Crown).At(-174, 150),
                Marks.Chip(() => "Online", Palette.Green, 100, Icons.Dot).At(-64, 150),
                Marks.Chip(() => "12", Palette.Blue, 70, Icons.Star).At(36, 150),
                Icons.Create(Icons.Star, 44, Palette.BrassLight).With(new ShineView { AnimationMillis = 900 })
                    .With(Marks.Badge("3").At(26, 22)).At(150, 130),
                ProgressBar.Create(300, value: 0.62f).At(-280, 90),
                Choices.CheckBox(() => Trans.Buttons.PLAY, true, width: 240).At(-318, 30),
                Choices.CheckBox(() => Trans.Buttons.PLAY, false, width: 240).At(-318, -20),
                Choices.Radio(() => Trans.Buttons.PLAY, true, width: 240).At(-90, 30),
                Choices.Radio(() => Trans.Buttons.PLAY, false, width: 240).At(-90, -20),
                Tabs.Create(500, null, () => Trans.Buttons.PLAY, () => Trans.Buttons.SHARE, () => Trans.Buttons.NEW_MATCH)
                    .At(180, 5),
                Surfaces.Divider(860).At(0, -60),
                Texts.Title(() => "Title 1234").At(-353, -100),
                Texts.Heading(() => "Heading 1234").At(-140, -100),
                Texts.Body(() => "Body text 1234").At(60, -100),
                Texts.Small(() => "Small text 1234").At(235, -100),
                Texts.Line(() => "Caption 1234", Typography.Caption, Palette.Faint).At(379, -100),
                Surfaces.Bed(860, Measures.SmallButtonHeight).At(0, -160)));
    }

    static DisplayObject BuildIcons()
    {
        var screen = Screen();
        int i = 0;
        // Finds the icons by reflection, so a new constant appears without a change here. It
        // relies on the public fields of Icons being string constants: a field that isn't
        // constant, or a constant of another type, throws once the loop reaches it.
        var icons = typeof(Icons).GetFields().Select(field => (string)field.GetRawConstantValue()!);
        // Atlas is left out by its value, as it is a constant of the same class but not an icon to
        // show.
        foreach (string icon in icons.Where(name => name != Icons.Atlas))
        {
            // Ten icons to a row. Number 23 is in column 3 of row 2, at x = -440 + 3 * 98 = -146
            // and y = 320 - 2 * 100 = 120.
            screen.Add(Icons.Create(icon, 48, Palette.Ivory).At(-440 + i % 10 * 98, 320 - i / 10 * 100));
            i++;
        }
        return screen;
    }

    static DisplayObject BuildForm()
    {
        // The title functions are set before Init because the cards are built with them. An
        // option's title is looked up under its name in lower case, such as Limbo/title_carambole
        // for "carambole"; if the text is null or empty, Players_2 is shown.
        var form = new FormView
        {
            FieldTitle = field => field.Name == TypeAField.NAME ? Trans.Buttons.PLAY : Trans.CustomMatch.CUSTOMIZE,
            OptionTitle = option => Trans.GameGet($"Limbo/title_{option.Name.ToLowerInvariant()}") is { Length: > 0 } title
                ? title
                : Trans.CustomMatch.Players_2,
        };
        // Must come before Init, which adds the cards to the form's display object.
        var fields = new DisplayObject("Form") { Components = { form } };
        // Multiple selection is the default, so the options are check boxes and all three start
        // switched on.
        form.Init(new ConfigDefinition()
            .AddField(new TypeAField().AddOption(new GameMode("frenchBilliard")).AddOption(new GameMode("carambole")))
            .AddField(new PlayersField().AddOption(new Players2Mode())));
        // Submit reads the Submitted callback when the button is pressed, so AddTo can still set
        // it after the panel is built.
        return Surfaces.Panel(() => Trans.Buttons.CUSTOM_MATCH, 820, 520).With(
            fields.At(0, 40),
            Buttons.Primary(() => Trans.Buttons.SEND, form.Submit).At(0, -190));
    }

    static DisplayObject BuildList()
    {
        const float cellWidth = 340, cellHeight = 64;
        // Relies on the public properties of Countries being static strings, since they are read
        // without an instance and cast. Reflection promises no particular order.
        var countries = typeof(Trans.Countries).GetProperties();
        // The name is read inside the function, so it is fetched anew whenever the text is asked
        // for.
        var list = new ScrollGridsView(2 * cellWidth, 440, cellWidth, cellHeight, 2, index =>
            Buttons.Quiet(() => (string)countries[index].GetValue(null)!, width: cellWidth - Measures.Gap));
        list.Show(countries.Length);
        return Surfaces.Panel(() => Trans.Settings.SelectCountry, 820, 580).With(new DisplayObject("List").With(list).At(0, -32));
    }

    /// <summary>Ten thousand lines of a chat, each as high as its text.</summary>
    static DisplayObject BuildTalk()
    {
        int before = 0;
        ListView list = null!;
        list = new ListView(720, 380, 60, index => Said(index - before)) { FollowsEnd = true };
        list.Show(10_000);
        list.GoToEnd();
        return Surfaces.Panel(() => Trans.Chat.PUBLIC_CHAT, 820, 580).With(
            new DisplayObject("Talk").With(list).At(0, 12),
            Layout.Row(Measures.Gap,
                Buttons.Quiet(() => "Earlier", () => list.AddAbove(Grow(100)), 170),
                Buttons.Quiet(() => "Start", () => list.GoTo(0), 170),
                Buttons.Quiet(() => "End", () => list.GoToEnd(), 170),
                Buttons.Secondary(() => "Say more", () => list.Add(), 170)).At(0, -226));

        // Raises the offset while the argument of AddAbove is evaluated, thus before the list
        // grows, so that indexes 0 to 99 already stand for lines -100 to -1.
        int Grow(int count)
        {
            before += count;
            return count;
        }

        // Depends on nothing but the number, which may be negative, so a line that is built again
        // has the same side and text.
        static DisplayObject Said(int number)
        {
            bool isMine = number % 3 == 0;
            // One to five sentences, to vary the heights. Abs is needed because a remainder keeps
            // the sign: for line -1, -7 % 5 is -2, which gives 1 + 2 = 3 sentences instead of a
            // negative count.
            string text = string.Join(' ', Enumerable.Repeat("One more, and I win.", 1 + Math.Abs(number * 7 % 5)));
            var ground = Surfaces.Bed(1, 1);
            // The pivot matches X below: own lines have their right edge at 350 and others their
            // left edge at -350, so bubbles of any width stay 10 units inside the list, which is
            // 720 wide.
            var bubble = new Stack { Padding = 12, Gap = 2, Align = 0, Ground = ground, Pivot = new(isMine ? 1 : 0, 0.5f) };
            return new DisplayObject($"{number}")
            {
                X = isMine ? 350 : -350,
                Components = { bubble },
                Children =
                {
                    ground,
                    Texts.Small(() => isMine ? $"Ana {number}" : $"Leo {number}"),
                    Texts.Create(() => text, Typography.Body, Palette.Ivory, 420, TextAlign.Left),
                },
            };
        }
    }

    /// <summary>
    /// May be called without parts, as BuildIcons does to add its icons one by one.
    /// </summary>
    static DisplayObject Screen(params ReadOnlySpan<DisplayObject> parts) => new DisplayObject("Screen").With(parts);
}
