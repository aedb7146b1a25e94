using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Plays a soft, a middle and a hard hit of each kind, to check the sounds by ear.</summary>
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
            ("Break", force => view.Sounds.Break(force)),
            ("Stroke", force => view.FxManager.Play(FXTable.Stick_Shot, (float)force)),
        ];
        (string Name, double Force)[] forces = [("soft", 0.03), ("middle", 0.15), ("hard", 0.35)];
        for (int row = 0; row < kinds.Length; row++)
        {
            for (int column = 0; column < forces.Length; column++)
            {
                var (kind, force) = (kinds[row], forces[column]);
                board.Add(Buttons.Secondary(() => $"{kind.Name}, {force.Name}", () => kind.Hit(force.Force), width - 20)
                    .At((column - 1) * width, 100 - row * height));
            }
        }
        return board;
    }
}
