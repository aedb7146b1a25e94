using SkiaSharp;
using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>
/// The phrases of the sets in use, in the order in which a match offers them. The player drags them to their places and hides
/// those that he never says.
/// </summary>
public sealed class PhraseSortPanelView : View
{
    public const string RESOURCES_NAME = "Shop/Phrase Sort Panel";

    const float Width = 560, Height = 700, ListWidth = 492, ListHeight = 576, Step = 60, RowHeight = 54;

    readonly DisplayObject content = new("Rows");
    readonly List<(PhraseDto Phrase, DisplayObject Row)> rows = [];
    bool hasChanged;

    [Inject] public PhraseManager PhraseManager { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new PhraseSortPanelView();
        var scroll = new ScrollView(ListWidth, ListHeight, view.content);
        var panel = Surfaces.PopUp(() => Trans.Shop.SORT_PHRASES, Width, Height).With(view);
        panel.Children[^1].With(
            new DisplayObject("List") { Components = { scroll }, Children = { view.content } }.At(-6, -30),
            new DisplayObject("Bar") { Components = { new ScrollBar(scroll, ListHeight, 8) { Color = Palette.Mist } } }
                .At(ListWidth / 2 + 10, -30));
        return panel;
    }

    [PostConstruct]
    public void Init()
    {
        foreach (var phrase in PhraseManager.GetSortActivePhrases())
        {
            // A copy: what the player has now stays as it is until he has decided.
            var row = CreateRow(new PhraseDto { n = phrase.n, a = phrase.a });
            rows.Add(row);
            content.Add(row.Row.At(ListWidth / 2, PlaceOf(rows.Count - 1)));
        }
    }

    protected override void OnDestroyed()
    {
        if (hasChanged) PhraseManager.SaveSortedPhrases([.. rows.Select(row => row.Phrase)]);
        base.OnDestroyed();
    }

    static float PlaceOf(int index) => -(index + 0.5f) * Step;

    (PhraseDto Phrase, DisplayObject Row) CreateRow(PhraseDto phrase)
    {
        const float edge = ListWidth / 2, eyeSize = 42;
        var text = Texts.Line(() => Trans.GetPhrase(phrase.n), Typography.Body, Palette.Ivory, ListWidth - 140, TextAlign.Left)
            .At(52 - edge, 0);
        DisplayObject hide = null!, show = null!;
        hide = Buttons.Icon(Icons.Eye, () => Set(0), eyeSize, ButtonLook.Secondary).At(edge - 30, 0);
        show = Buttons.Icon(Icons.EyeOff, () => Set(1), eyeSize, ButtonLook.Quiet).At(edge - 30, 0);
        var row = Surfaces.Bed(ListWidth, RowHeight).Named(phrase.n).With(
            Icons.Create(Icons.Menu, 22, Palette.Faint).At(26 - edge, 0), text, hide, show);
        row.With(new TouchArea
        {
            DragStarted = () => row.Depth = 1,
            Dragged = by => Drag(row, by),
            DragEnded = () =>
            {
                row.Depth = 0;
                Settle(row);
            },
        });
        Render();
        return (phrase, row);

        void Set(int isShown)
        {
            phrase.a = isShown;
            hasChanged = true;
            Render();
        }

        void Render()
        {
            (hide.IsActive, show.IsActive) = (phrase.IsActive(), !phrase.IsActive());
            text.Alpha = phrase.IsActive() ? 1 : 0.5f;
        }
    }

    /// <summary>The others make room as soon as the dragged row is nearer to their place.</summary>
    void Drag(DisplayObject row, SKPoint by)
    {
        row.Y = Math.Clamp(row.Y + by.Y, PlaceOf(rows.Count - 1), PlaceOf(0));
        int from = rows.FindIndex(entry => entry.Row == row), to = (int)MathF.Round(-row.Y / Step - 0.5f);
        if (from == to) return;
        var entry = rows[from];
        rows.RemoveAt(from);
        rows.Insert(to, entry);
        hasChanged = true;
        for (int i = Math.Min(from, to); i <= Math.Max(from, to); i++)
            if (i != to) Settle(rows[i].Row);
    }

    void Settle(DisplayObject row) =>
        row.MoveTo(row.X, PlaceOf(rows.FindIndex(entry => entry.Row == row)), Motion.Short, Ease.OutCubic);
}
