using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

static class NotificationLayout
{
    const float Width = 720, TextWidth = Width - 120;

    public static DisplayObject Build()
    {
        var frame = Surfaces.Wood(Width, 300);
        var cloth = new Frame(Width - 2 * Surfaces.Rail, 300, Measures.Round)
        {
            Color = Palette.Slate,
            BottomColor = Palette.Deep,
        };
        var title = new Label { Style = Typography.Title, MaxWidth = TextWidth };
        var text = new Label { Style = Typography.Body with { Size = 23 }, Color = Palette.Ivory, MaxWidth = TextWidth };
        var field = Fields.Text(() => Trans.UserProfile.reason_placeholder, out var input, TextWidth, maxLength: 200);
        var goodNews = BuildGoodNews();
        NotificationPanelView view = null!;
        var accept = Buttons.Primary(() => Trans.Buttons.ACCEPT, () => view.OnAccept(), 300)
            .With(new ProtectDoubleClickView());
        var cancel = Buttons.Secondary(() => Trans.Buttons.NO, () => view.OnCancel(), 300)
            .With(new ProtectDoubleClickView()).At(-170, 0);
        var card = new DisplayObject("Card")
        {
            Components = { frame, new TouchArea() },
            Children =
            {
                new("Cloth") { Components = { cloth } },
                new("Title") { Components = { title } },
                new("Text") { Components = { text } },
                field,
                goodNews,
                cancel.Named("Cancel"),
                accept.Named("Accept"),
            },
        };
        view = new NotificationPanelView
        {
            Card = card,
            CardFrame = frame,
            Cloth = cloth,
            Title = title,
            MainText = text,
            AcceptButton = accept,
            CancelButton = cancel,
            Field = field,
            Input = input,
            GoodNews = goodNews,
        };
        var root = new DisplayObject("Notification")
        {
            IsActive = false,
            Depth = Depths.Notification,
            Components = { new Panel(), view },
            Children = { card },
        };
        LayerHelper.SetLayerRecursively(root, LayerHelper.NON_BLUR);
        return root;
    }

    /// <summary>A star on the card's upper edge, and confetti.</summary>
    static DisplayObject BuildGoodNews() => new("Good News")
    {
        Children =
        {
            new("Confetti")
            {
                // Flies up behind the card.
                Depth = -1,
                Components =
                {
                    new Particles
                    {
                        Width = Width,
                        Height = 10,
                        Count = 90,
                        Life = 2.4f,
                        Speed = 620,
                        Stray = 60,
                        Colors = [Palette.BrassLight, Palette.Ivory, Palette.Green, Palette.Blue, Palette.Red],
                    },
                },
            },
            new("Star")
            {
                Components =
                {
                    new Frame(92, 92, 46)
                    {
                        Color = Palette.BrassLight,
                        BottomColor = Palette.Brass,
                        BorderColor = Palette.WalnutDark,
                        BorderWidth = 4,
                        ShadowColor = Palette.Shadow,
                    },
                },
                Children = { Icons.Create(Icons.Star, 52, Palette.Ink) },
            },
        },
    };
}
