using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The chat button at the table, and the list of phrases that it opens. Friends can also type there.</summary>
public sealed class ChatGameLayerView : View
{
    const float Width = 320, ListHeight = 372, RowHeight = 46, Padding = 12, Rise = 16, MoveTime = 0.125f, Gap = 6, BarWidth = 14;

    DisplayObject? layer;
    bool hasTyped;

    [Inject] public PhraseManager PhraseManager { get; set; } = null!;
    [Inject] public MatchTalk MatchTalk { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new ChatGameLayerView();
        return new DisplayObject("Talk")
        {
            Components = { view, new PressElsewhere(view.Hide) },
            Children = { Buttons.Icon(Icons.Talk, view.Toogle).With(new ProtectDoubleClickView()) },
        };
    }

    /// <summary>Hides the button in an offline match, where nobody would receive a message.</summary>
    [PostConstruct]
    public void Init()
    {
        Object.IsActive = MatchManager.Match?.IsOnline() == true;
        MatchTalk.RefreshFriends();
        EscapeTakers.Add(this, () =>
        {
            if (layer == null) return false;
            Hide();
            return true;
        });
    }

    protected override void OnDestroyed()
    {
        EscapeTakers.Remove(this);
        base.OnDestroyed();
    }

    public void Toogle()
    {
        if (layer == null) Show();
        else Hide();
    }

    void Show()
    {
        MatchTalk.RefreshFriends();
        var all = PhraseManager.GetSortActivePhrases();
        var phrases = all.FindAll(phrase => phrase.IsActive());
        // If the player has hidden all phrases, offer them all instead of an empty list.
        if (phrases.Count == 0) phrases = all;
        float length = phrases.Count * (RowHeight + Gap) - Gap, rows = Math.Min(ListHeight, length),
            rowWidth = Width - 2 * Padding;
        // Leaves room for the scroll bar.
        if (length > rows) rowWidth -= BarWidth;
        TextInput? typed = null;
        float typing = MatchTalk.AreAllPlayerFriends ? Fields.Height + Gap : 0;
        float height = rows + typing + 2 * Padding, bottom = -height / 2 + Padding;
        var list = new ListView(rowWidth, rows, RowHeight, index => CreateRow(phrases[index].n, rowWidth)) { Gap = Gap };
        layer = Surfaces.Card(Width, height).Named("Phrases").With(new TouchArea())
            .With(new DisplayObject("List").With(list).At((rowWidth - Width) / 2 + Padding, typing / 2));
        if (typing > 0)
        {
            var field = Fields.Text(() => Trans.Chat.TYPE_HERE, out var input, Width - 2 * Padding, ChatLine.MostLetters);
            input.Submitted = () => hasTyped = SendChatMessage(ChatLine.Clean(input.Text));
            layer.Add(field.At(0, bottom + Fields.Height / 2));
            typed = input;
        }
        float x = (Width - Measures.IconButton) / 2 + Measures.AsideOfTag, y = Measures.IconButton / 2 + 10 + height / 2;
        Object.Add(layer.At(x, y - Rise));
        list.Show(phrases.Count);
        layer.Alpha = 0;
        layer.FadeTo(1, MoveTime);
        layer.MoveTo(x, y, MoveTime, Ease.OutCubic);
        // A player who typed last time probably wants to type again.
        if (hasTyped) typed?.Focus();
        hasTyped = false;
    }

    void Hide()
    {
        if (layer is not { } leaving) return;
        layer = null;
        leaving.FadeTo(0, MoveTime).Finished = leaving.Destroy;
    }

    DisplayObject CreateRow(string phrase, float width) => Buttons.Create(
        ButtonLook.Quiet, () => Trans.GetPhrase(phrase), () => SendChatMessage(phrase), width, RowHeight);

    /// <returns>Whether the message was sent.</returns>
    bool SendChatMessage(string text)
    {
        if (layer == null || text.Length == 0 || !MatchTalk.Send(text)) return false;
        Hide();
        return true;
    }
}
