/*
 * Builds a panel whose buttons each ask the loader for the panel named ResourceName, with a
 * different model for the way it appears. Create lays out the controls around a new view. Once the
 * view has started, OnStart counts the panels of that name and puts the result into the text.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>A panel that can open further ones above it, with each kind of <see cref="PanelLoaderModel"/>.</summary>
public sealed class PanelStackView : View, IStarted
{
    public const string ResourceName = "Gallery/Panel";

    const float Width = 820, Height = 600;

    static readonly (string Name, Func<PanelLoaderModel> Create)[] Kinds =
    [
        ("Slide in", () => new DefaultPanelLoaderModel(ResourceName)),
        ("Fade in", () => new AlphaPanelLoaderModel(ResourceName)),
        ("Drop in", () => new BouncePanelLoaderModel(ResourceName)),
        ("Slide over", () => new NoHidePrevPanelLoaderModel(ResourceName)),
        ("Be there", () => new NoAnimationNoHidePrevPanelLoaderModel(ResourceName)),
    ];

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    readonly DisplayObject place = Texts.Body(() => "", 600);

    public static DisplayObject Create()
    {
        var view = new PanelStackView();
        var panel = Surfaces.Panel(() => Trans.Buttons.CUSTOM_MATCH, Width, Height).With(view).With(
            view.place.At(0, 160),
            Fields.Text(() => Trans.UserProfile.reason_placeholder, out _).At(0, 90),
            Fields.Text(() => Trans.Settings.Password, out _, isPassword: true).At(0, 20));
        for (int i = 0; i < Kinds.Length; i++)
        {
            var (name, create) = Kinds[i];
            // Three columns. For i = 4 the column is 4 % 3 - 1 = 0 and the row 4 / 3 = 1, so the
            // button stands at (0, -166).
            panel.Add(Buttons.Secondary(() => name, () => view.PanelLoader.Go(create()), 220).Named(name).At(
                (i % 3 - 1) * 236, -90 - i / 3 * 76));
        }
        return panel;
    }

    void IStarted.OnStart()
    {
        // The panel counts itself, hence the minus one: three panels of this name give 2. It needs
        // the parent, which Create doesn't have yet.
        int below = Object.Parent!.Children.Count(panel => panel.Name == ResourceName) - 1;
        place.Get<LocalizedText>()!.Text = () => below switch
        {
            0 => "The first panel. Others open above it.",
            1 => "One panel is open below this one.",
            _ => $"{below} panels are open below this one.",
        };
    }
}
