using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Points that were just made, large over the table for a moment.</summary>
public sealed class ScoreFlash(Label label) : View
{
    const float RiseTime = 1.1f, Rise = 60;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    public void Show(int points)
    {
        if (points <= 0) return;
        label.Text = "+" + Numbers.Text(points);
        FxManager.Play(FXConst.YOUR_TURN, 0.5f, unique: true);
        Object.IsActive = true;
        (Object.Y, Object.Alpha, Object.Scale) = (TableMeasures.Y, 1, 0.4f);
        Object.ScaleTo(1, RiseTime / 3, Ease.OutBack);
        Object.MoveTo(Object.X, TableMeasures.Y + Rise, RiseTime, Ease.OutCubic);
        Object.FadeTo(0, RiseTime, Ease.InCubic).Finished = () => Object.IsActive = false;
    }
}
