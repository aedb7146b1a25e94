using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

static class AvatarCartLayout
{
    const float Width = 860, Height = 560, ListWidth = 450, SumWidth = 300;

    public static DisplayObject Build()
    {
        var view = new AvatarCartView();
        var total = new LabelNumberAnimated { AllowReverse = true };
        var sum = Marks.Coins("", 170, out var amount);
        amount.Object.Add(total);
        view.Total = total;
        view.Pieces = new PieceGrid(
            ListWidth, Height - Measures.TitleBar - Surfaces.Rail - 24, 3, piece => view.Configurator.GiveBack(piece), _ => true);
        view.VipAlert = new DisplayObject("VIP").With(
            Icons.Create(Icons.Crown, 34, Palette.BrassLight).At(0, 44),
            Texts.Create(() => Trans.Avatarometer.vip_subscription_alert, Typography.Small, Palette.BrassLight, SumWidth - 20));
        view.BuyButton = Buttons.Primary(() => Trans.Avatarometer.CHECKOUT, view.Buy, SumWidth);

        var captions = Texts.SetAlike(Line(() => Trans.Avatarometer.YOUR_CHIPS), Line(() => Trans.Avatarometer.TOTAL));
        const float x = Width / 2 - Surfaces.Rail - 20 - SumWidth / 2, left = x - SumWidth / 2;
        var panel = Surfaces.PopUp(() => Trans.Avatarometer.ORDER_RESUME, Width, Height, out var window);
        window.With(
            new DisplayObject("Pieces") { Components = { view.Pieces } }
                .At(Surfaces.Rail + 14 + (ListWidth - Width) / 2, (Surfaces.Rail - Measures.TitleBar) / 2),
            captions[0].At(left, 150), PlayerCoinsView.Create().At(left + SumWidth - 85, 150),
            captions[1].At(left, 90), sum.At(left + SumWidth - 85, 90),
            view.VipAlert.At(x, -40),
            view.BuyButton.At(x, 64 - Height / 2));
        return panel.With(view);

        static DisplayObject Line(Func<string> text) =>
            Texts.Line(text, Typography.Body, Palette.Mist, SumWidth - 180, TextAlign.Left);
    }
}
