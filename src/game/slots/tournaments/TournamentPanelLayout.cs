/*
 * Builds the tournament pop-up and hands its changing parts to the view that fills them. Build
 * creates the labels, the empty ranking, the rules and the hidden result, puts them in the window,
 * and passes them to a TournamentPanelView, which sets the texts, switches the areas on and off
 * and adds the rows. Positions count from the centre of the window, with y growing upwards.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

static class TournamentPanelLayout
{
    /// <summary>The number of players in the list.</summary>
    public const int Rows = 6;

    /// <summary>
    /// HeaderY serves both the facts and the result, because the result takes the place of the
    /// facts at the end. The width leaves 38 on each side of a row.
    /// </summary>
    const float Width = TournamentRow.Width + 76, Height = 690, HeaderY = 210;

    public static DisplayObject Build()
    {
        Label pot = Number(), time = Number(), count = Number();
        var facts = Layout.Row(16,
            Fact(() => Trans.Slots.tournament_pot, pot, Icons.Coin), Fact(() => Trans.Slots.tournament_time, time, Icons.Clock),
            Fact(() => Trans.Labels.USERS_LIST, count, Icons.Friends)).Named("Facts").At(0, HeaderY);
        var ranking = new DisplayObject("Ranking") { Y = 112 };
        var rules = Texts.Create(() => Trans.Slots.tournament_rules, Typography.Heading, Palette.Mist, Width - 160).At(0, -60);

        var cup = SlotsPictures.Create(SlotsPictures.Cup(1), 100);
        var position = Texts.Line(() => "", Typography.Heading, Palette.BrassLight, 320, TextAlign.Left).At(-196, -14);
        var prize = Marks.Coins("", 190, out var label).At(220, 0);
        // Runs on the label of the coin mark, so that the prize can count up. The view hides the
        // parent of this label when there is no prize.
        var amount = new LabelNumberAnimated { AnimationMillis = 1200, AllowReverse = true };
        label.Object.Add(amount);
        var confetti = new DisplayObject("Confetti")
        {
            Components =
            {
                new Particles
                {
                    Count = 120,
                    Speed = 700,
                    Life = 2.4f,
                    Colors = [Palette.BrassLight, Palette.Red, Palette.Blue, Palette.Green],
                },
            },
        };
        var result = new DisplayObject("Result") { IsActive = false, Y = HeaderY }.With(
            new DisplayObject("Cup") { X = -270, Components = { cup } },
            Texts.Line(() => Trans.Slots.the_tournament_finished, Typography.Heading, Palette.Ivory, 320, TextAlign.Left)
                .At(-196, 18),
            position, prize, confetti);

        var panel = Surfaces.PopUp(() => Trans.Slots.tournament, Width, Height, out var window);
        window.With(facts, rules, ranking, result);
        var view = new TournamentPanelView
        {
            Facts = facts,
            Pot = pot,
            Time = time,
            Count = count,
            Ranking = ranking,
            Rules = rules,
            Result = result,
            Cup = cup,
            Position = position.Get<LocalizedText>()!,
            Prize = amount,
            Confetti = confetti,
        };
        // The view must exist by now, because the button calls its ToggleRules. The position is
        // half a title bar in from the left and upper edges.
        window.Add(Buttons.Icon(Icons.Info, view.ToggleRules, 48, ButtonLook.Quiet).With(new ProtectDoubleClickView())
            .At(Measures.TitleBar / 2 - Width / 2, (Height - Measures.TitleBar) / 2));
        return panel.With(view);
    }

    static Label Number() => new() { Style = Typography.Heading, Color = Palette.BrassLight };

    static DisplayObject Fact(Func<string> name, Label number, string icon)
    {
        // Three boxes and the two gaps of 16 between them take 3 * 209 + 32 = 659, just within the
        // 660 of a row.
        const float width = 209;
        return Surfaces.Bed(width, 84).With(
            Icons.Create(icon, 34, icon == Icons.Coin ? null : Palette.BrassLight).At(34 - width / 2, 0),
            Texts.Line(name, Typography.Caption, Palette.Mist, width - 80).At(22, 18),
            new DisplayObject("Number") { X = 22, Y = -12, Components = { number } });
    }
}
