/*
 * Builds a panel of buttons with a row for each kind of hit, a column for each force and a last
 * row for the break and the pocket. Create makes the view first because the buttons' actions use
 * its injected properties, which are read only on a click.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Plays a soft, a middle and a hard hit of each kind, a break and a potted ball, to check the sounds by ear.</summary>
public sealed class TableSoundboardView : View
{
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    TableSounds Sounds => new(FxManager, Random);

    public static DisplayObject Create()
    {
        const float width = 230, height = 70;
        var view = new TableSoundboardView();
        var board = Surfaces.Panel(() => "Sounds of the table", 3 * width + 80, 440).With(view);
        (string Name, Action<double> Hit)[] kinds =
        [
            ("Ball", force => view.Sounds.HitBall(force)),
            ("Cushion", force => view.Sounds.HitCushion(force)),
            ("Stroke", force => view.FxManager.Play(FXTable.Stick_Shot, (float)force)),
        ];
        (string Name, double Force)[] forces = [("soft", 0.03), ("middle", 0.15), ("hard", 0.35)];
        for (int row = 0; row < kinds.Length; row++)
        {
            for (int column = 0; column < forces.Length; column++)
            {
                // Copied inside the loop so that each button captures its own pair. Capturing the
                // counters would leave every button with their final values.
                var (kind, force) = (kinds[row], forces[column]);
                Add($"{kind.Name}, {force.Name}", () => kind.Hit(force.Force), column, row);
            }
        }
        Add("Break", () => view.Sounds.Break(), 0, kinds.Length);
        Add("Pocket", () => view.Sounds.PocketBall(), 1, kinds.Length);
        return board;

        // Column 1 is centred at x 0, with column 0 at -230 and column 2 at 230. Rows lie at y
        // 100, 30, -40 and -110.
        void Add(string caption, Action clicked, int column, int row) => board.Add(
            Buttons.Secondary(() => caption, clicked, width - 20).At((column - 1) * width, 100 - row * height));
    }
}
