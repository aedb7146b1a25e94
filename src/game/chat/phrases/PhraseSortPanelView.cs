using Zorvanta.Contract.Chat;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>
/// Lists the phrases of the sets in use, in the order in which a match offers them. The player can drag them to other places and
/// hide them.
/// </summary>
public sealed class PhraseSortPanelView : View, IFrameUpdated
{
    public const string RESOURCES_NAME = "Shop/Phrase Sort Panel";

    const float Width = 560, Height = 700, ListWidth = 492, ListHeight = 576, Step = 60, RowHeight = 54;

    /// <summary>
    /// A row dragged this close to the end of the visible list scrolls it, the faster the further it is dragged.
    /// </summary>
    const float Edge = 24, ScrollSpeed = 12, MostBeyond = 60;

    const int MillisUntilSaved = 1000;

    readonly DisplayObject content = new("Rows");
    readonly List<(PhraseDto Phrase, DisplayObject Row)> rows = [];
    readonly ScrollView scroll;
    DisplayObject? dragged;
    float wanted;
    int saving;

    PhraseSortPanelView() => scroll = new(ListWidth, ListHeight, content);

    [Inject] public PhraseManager PhraseManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new PhraseSortPanelView();
        var panel = Surfaces.PopUp(() => Trans.Shop.SORT_PHRASES, Width, Height).With(view);
        panel.Children[^1].With(
            new DisplayObject("List") { Components = { view.scroll }, Children = { view.content } }.At(-6, -30),
            new DisplayObject("Bar") { Components = { new ScrollBar(view.scroll, ListHeight, 8) { Color = Palette.Mist } } }
                .At(ListWidth / 2 + 10, -30));
        return panel;
    }

    [PostConstruct]
    public void Init()
    {
        foreach (var phrase in PhraseManager.GetSortActivePhrases())
        {
            // A copy, so that the player's own phrases only change when they are saved.
            var row = CreateRow(new PhraseDto { n = phrase.n, a = phrase.a });
            rows.Add(row);
            content.Add(row.Row.At(ListWidth / 2, PlaceOf(rows.Count - 1)));
        }
    }

    protected override void OnDestroyed()
    {
        if (saving != 0) Save();
        base.OnDestroyed();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (dragged == null) return;
        float y = content.FromStage(Stage.Input.Pointer).Y + scroll.Offset;
        float beyond = Math.Max(0, y + Edge) + Math.Min(0, y + ListHeight - Edge);
        if (beyond == 0) return;
        float before = scroll.Offset;
        scroll.Jump(before - Math.Clamp(beyond, -MostBeyond, MostBeyond) * ScrollSpeed * seconds);
        Drag(dragged, before - scroll.Offset);
    }

    /// <summary>Saves a moment later, so that several changes are saved at once.</summary>
    void SaveSoon()
    {
        Timer.ClearTimeout(saving);
        saving = Timer.SetTimeout(Save, MillisUntilSaved);
    }

    void Save()
    {
        Timer.ClearTimeout(saving);
        saving = 0;
        PhraseManager.SaveSortedPhrases([.. rows.Select(row => row.Phrase)]);
    }

    static float PlaceOf(int index) => -(index + 0.5f) * Step;

    (PhraseDto Phrase, DisplayObject Row) CreateRow(PhraseDto phrase)
    {
        const float edge = ListWidth / 2, eyeSize = 42;
        var text = Texts.Line(() => Trans.GetPhrase(phrase.n), Typography.Body, Palette.Ivory, ListWidth - 140, TextAlign.Left)
            .At(52 - edge, 0);
        DisplayObject hide = null!, show = null!;
        hide = Buttons.Icon(Icons.Eye, () => Set(0), eyeSize, ButtonLook.Secondary).With(new ProtectDoubleClickView())
            .At(edge - 30, 0);
        show = Buttons.Icon(Icons.EyeOff, () => Set(1), eyeSize, ButtonLook.Quiet).With(new ProtectDoubleClickView())
            .At(edge - 30, 0);
        var row = Surfaces.Bed(ListWidth, RowHeight).Named(phrase.n).With(
            Icons.Create(Icons.Menu, 22, Palette.Faint).At(26 - edge, 0), text, hide, show);
        row.With(new TouchArea
        {
            DragStarted = () => (dragged, wanted, row.Depth) = (row, row.Y, 1),
            Dragged = by => Drag(row, by.Y),
            DragEnded = () =>
            {
                (dragged, row.Depth) = (null, 0);
                Settle(row);
            },
        });
        Render();
        return (phrase, row);

        void Set(int isShown)
        {
            phrase.a = isShown;
            SaveSoon();
            Render();
        }

        void Render()
        {
            (hide.IsActive, show.IsActive) = (phrase.IsActive(), !phrase.IsActive());
            text.Alpha = phrase.IsActive() ? 1 : 0.5f;
        }
    }

    /// <summary>Moves the dragged row. The others make room as soon as it is nearer to their place.</summary>
    void Drag(DisplayObject row, float by)
    {
        wanted += by;
        float top = -scroll.Offset - RowHeight / 2, bottom = top - ListHeight + RowHeight;
        row.Y = Math.Clamp(wanted, Math.Max(bottom, PlaceOf(rows.Count - 1)), Math.Min(top, PlaceOf(0)));
        int from = rows.FindIndex(entry => entry.Row == row), to = (int)MathF.Round(-row.Y / Step - 0.5f);
        if (from == to) return;
        var entry = rows[from];
        rows.RemoveAt(from);
        rows.Insert(to, entry);
        SaveSoon();
        for (int i = Math.Min(from, to); i <= Math.Max(from, to); i++)
            if (i != to) Settle(rows[i].Row);
    }

    void Settle(DisplayObject row) =>
        row.MoveTo(row.X, PlaceOf(rows.FindIndex(entry => entry.Row == row)), Motion.Short, Ease.OutCubic);
}
