/*
 * Builds the pop-up for one card: a framed picture between two arrows, with the topic, the stock
 * and the buy button below and the coins beside the title. The texts start empty and the picture
 * has no content yet. CardView gets references to these parts and fills them when it shows a card.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

static class CardLayout
{
    const float Width = 800, Height = 690, PictureWidth = 600, PictureHeight = PictureWidth * CardPictures.Shape, Mat = 10;

    public static DisplayObject Build()
    {
        // The click handlers capture the variable, not its value, so they can be written before
        // the view exists. It is assigned before Build returns, and so before a click can arrive.
        CardView view = null!;
        var panel = Surfaces.PopUp(() => "", Width, Height, out var window, out var title);
        // Leaves space for the player's coins beside the title.
        title.Object.Get<Label>()!.MaxWidth = Width - 2 * 220;
        var topic = Texts.Line(() => "", Typography.Body, Palette.Ivory, 380, TextAlign.Left);
        var stock = Texts.Line(() => "", Typography.Small, Palette.Mist, 380, TextAlign.Left);
        var buy = Buttons.Primary(() => "", () => view.Buy(), 200, Icons.Coin);
        var picture = new DisplayObject("Picture");
        view = new CardView
        {
            Picture = picture,
            CreateFace = (card, stock, hasCome) => CardFace.Create(card, PictureWidth, stock, hasCome),
            Title = title,
            TopicText = topic.Get<LocalizedText>()!,
            StockText = stock.Get<LocalizedText>()!,
            BuyButton = buy,
        };
        // Both are measured from the window's centre. The mat's upper edge lies one gap under the
        // title bar. The value of bottom is 52 - 345 = -293, the height of the button's centre,
        // and the two texts stand 14 above and below it.
        const float middle = Height / 2 - Measures.TitleBar - Measures.Gap - Mat - PictureHeight / 2, bottom = 52 - Height / 2;
        window.With(
            PlayerCoinsView.Create().At(116 - Width / 2, (Height - Measures.TitleBar) / 2),
            new DisplayObject("Mat")
            {
                Y = middle,
                Components =
                {
                    new Frame(PictureWidth + 2 * Mat, PictureHeight + 2 * Mat, 44)
                    {
                        Color = SpreadLayout.Paper,
                        BottomColor = SpreadLayout.PaperShade,
                        BorderColor = Palette.Brass,
                        BorderWidth = 2,
                        ShadowColor = Palette.Shadow,
                        ShadowSize = 22,
                        ShadowDrop = 8,
                    },
                },
                Children = { picture },
            },
            Buttons.Icon(Icons.Left, () => view.ShowNext(-1), 50, ButtonLook.Quiet).At(44 - Width / 2, middle),
            Buttons.Icon(Icons.Right, () => view.ShowNext(1), 50, ButtonLook.Quiet).At(Width / 2 - 44, middle),
            topic.At(-PictureWidth / 2, bottom + 14),
            stock.At(-PictureWidth / 2, bottom - 14),
            buy.At(PictureWidth / 2 - 100, bottom));
        return panel.With(view);
    }
}
