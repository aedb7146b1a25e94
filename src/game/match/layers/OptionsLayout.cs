using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The button of the match's options, and the options that it opens.</summary>
static class OptionsLayout
{
    /// <summary>The height without the options that only some matches have.</summary>
    public const float Height = 2 * Measures.RowHeight + 2 * Padding;

    const float Width = 300, Padding = 12;

    public static DisplayObject Build()
    {
        var layer = BuildLayer(out var view);
        return new DisplayObject("Options")
        {
            Components = { new PressElsewhere(view.Hide) },
            Children = { layer, Buttons.Icon(Icons.Menu, view.Toogle).With(new ProtectDoubleClickView()) },
        };
    }

    static DisplayObject BuildLayer(out OptionsGameLayerView options)
    {
        OptionsGameLayerView view = null!;
        var draw = Buttons.Secondary(
            () => Trans.Game.PROPOSER_DRAW_TITLE, () => view.ProposeDraw(), Width - 2 * Padding, Icons.Hand)
            .With(new ProtectDoubleClickView());
        var withdraw = Buttons.Quiet(() => Trans.Game.cancel_draw, () => view.WithdrawDraw(), Width - 2 * Padding)
            .With(new ProtectDoubleClickView());
        var leave = Buttons.Danger(() => Trans.Buttons.GO_TO_HOME, () => view.LeaveMatch(), Width - 2 * Padding, Icons.Exit);
        var rules = Buttons.Quiet(() => Trans.Rules.title, () => view.ShowRules(), Width - 2 * Padding, Icons.Info);
        var developer = Layout.Row(Measures.Gap,
            Developer("Win", () => view.ForceWinMatch()), Developer("Lose", () => view.ForceLoseMatch()));
        var card = Surfaces.Card(Width, Height);
        options = view = new OptionsGameLayerView(card.Get<Frame>()!, Measures.RowHeight, draw, withdraw, developer);
        return card.Named("Options Layer").With(view).With(new TouchArea()).With(developer.At(0, 1.5f * Measures.RowHeight))
            .With(Texts.SetAlike(leave.At(0, -Measures.RowHeight / 2).Named("Leave"), rules.At(0, Measures.RowHeight / 2),
                draw.At(0, 1.5f * Measures.RowHeight).Named("Draw"), withdraw.At(0, 1.5f * Measures.RowHeight).Named("Withdraw")));

        // Texts for developers aren't translated.
        static DisplayObject Developer(string text, Action clicked) =>
            Buttons.Quiet(() => text, clicked, (Width - 2 * Padding - Measures.Gap) / 2);
    }
}
