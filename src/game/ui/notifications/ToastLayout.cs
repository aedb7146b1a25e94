/*
 * Builds the object tree of the toast, whose label and frame are also handed to the view, so that
 * the view can fit the frame to each text.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

static class ToastLayout
{
    public static DisplayObject Build()
    {
        var message = new Label { Style = Typography.Body, Color = Palette.Ivory };
        var background = new Frame(300, 52, Measures.Round)
        {
            Color = Palette.WalnutLight,
            BottomColor = Palette.Walnut,
            BorderColor = Palette.Brass,
            ShadowColor = Palette.Shadow,
            ShadowSize = 20,
            ShadowDrop = 6,
        };
        // The toast starts inactive, because the view places an inactive toast beyond the edge
        // before it slides in.
        var root = new DisplayObject("Toast")
        {
            IsActive = false,
            Depth = Depths.Toast,
            Components = { new Panel(), background, new ToastNotificationView { Message = message, Background = background } },
            Children = { new("Message") { Components = { message } } },
        };
        // This comes last, so that the message child gets the layer too.
        LayerHelper.SetLayerRecursively(root, LayerHelper.NON_BLUR);
        return root;
    }
}
