using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// The list of all countries with their flags. The choice must be confirmed, because it can only be changed once.
/// </summary>
public sealed class SelectCountryView : View
{
    public const string RESOURCES_NAME = "Settings/Select Country";

    const float Width = 820, Height = 660, CellWidth = 250, CellHeight = 64;
    const int PerLine = 3;

    readonly IReadOnlyList<string> countries = Countries.Sort();
    ScrollGridsView list = null!;

    [Inject] public Flags Flags { get; set; } = null!;
    [Inject] public Settings Settings { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    /// <summary>Called when the player has chosen a country.</summary>
    public Action? Chosen { get; set; }

    public static DisplayObject Build()
    {
        var view = new SelectCountryView();
        view.list = new ScrollGridsView(
            PerLine * CellWidth, Height - Measures.TitleBar - 50, CellWidth, CellHeight, PerLine,
            index => view.CreateFlag(view.countries[index]));
        return Surfaces.PopUp(() => Trans.Settings.SelectCountry, Width, Height).With(view).With(
            new DisplayObject("Countries").With(view.list).At(0, (Surfaces.Rail - Measures.TitleBar) / 2));
    }

    [PostConstruct]
    public void Init() => list.Show(countries.Count);

    DisplayObject CreateFlag(string country)
    {
        const float width = CellWidth - Measures.Gap, flagSize = 36;
        return Buttons.Create(ButtonLook.Quiet, () => Ask(country), width, CellHeight - 10,
            new DisplayObject("Flag")
            {
                X = 12 + (flagSize - width) / 2,
                Components =
                {
                    new Sprite(Flags.ATLAS, Flags.SpriteOf(country)) { Width = flagSize, Height = flagSize * Flags.Shape },
                },
            },
            Texts.Line(() => Countries.NameOf(country), Typography.Small, Palette.Ivory, width - flagSize - 36, TextAlign.Left)
                .At(flagSize + 24 - width / 2, 0));
    }

    void Ask(string country) => Notifications.Confirm(
        Trans.Vars(Trans.Settings.confirmation_change_country, ("country", Countries.NameOf(country))), () =>
        {
            Settings.ChangeCountry(country);
            Notifications.Toast(Trans.Settings.CountryChanged);
            PanelLoader.Close(Object);
            Chosen?.Invoke();
        });
}
