/*
 * Builds the pop-up that both kinds of bonus share. The step items, the rays, the promise and the
 * two buttons are created first and handed to the view, which is attached to the panel at the end.
 * Promise and captions start empty because BonusView.Render fills them in.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Builds the panel with the six steps of a bonus, side by side.</summary>
static class BonusLayout
{
    const float Width = 936, Height = 500, StepY = 66, RaysSize = 460;

    public static DisplayObject Build(BonusView view)
    {
        // Steps count from 1, so the text keys run from DAY1 or MONTH1 up.
        var steps = Enumerable.Range(1, BonusLadder.Steps)
            .Select(index => DailyCoinsDayItemView.Build(index, () => Trans.Get($"{view.StepKey}{index}"))).ToArray();
        var promise = Texts.Line(() => "", Typography.Body, Palette.Ivory, Width - 80).At(0, -66);
        view.Items = [.. steps.Select(step => step.Get<DailyCoinsDayItemView>()!)];
        view.Rays = new("Rays") { Components = { new Rays { Width = RaysSize, Height = RaysSize, Color = Palette.BrassLight } } };
        view.Promise = promise.Get<LocalizedText>()!;
        view.AcceptButton = Buttons.Primary(() => "", view.Accept, 300).With(new EnterButton()).At(0, -124);
        view.VipOffer = Buttons.Create(ButtonLook.Quiet, () => "", view.HideAndShowVip, 620, 42, Icons.Crown).At(0, -200);
        var panel = Surfaces.PopUp(view.Title, Width, Height, out var window);
        window.With(Surfaces.OnCloth(Width, Height, view.Rays)).With(steps)
            .With(promise, view.AcceptButton, view.VipOffer);
        // Centres the row around 0. With six steps, the factors run from -2.5 to 2.5 and the
        // distance is 128 + 16 = 144, so the centres lie from -360 to 360.
        for (int i = 0; i < steps.Length; i++)
            steps[i].At((i - (steps.Length - 1) / 2f) * (DailyCoinsDayItemView.Width + 16), StepY);
        return panel.With(view);
    }
}
