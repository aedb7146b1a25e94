/*
 * Builds the maintenance window and the view that shows and hides it, joined under one root.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

static class ServerUnderMaintenanceLayout
{
    const float Width = 640, Height = 340;

    public static DisplayObject Build()
    {
        // The button's lambda needs the view, and the view needs the finished window, so the
        // variable comes first and is filled below, before a press can run the lambda.
        ServerUnderMaintenanceView view = null!;
        var window = Surfaces.Window(() => Trans.Notifications.UNDER_MAINTENANCE, Width, Height).With(
            Texts.Body(() => Trans.Notifications.under_maintenance_message, Width - 120).At(0, 24),
            Buttons.Primary(() => Trans.Buttons.ACCEPT, () => view.Hide()).At(0, -96));
        window.IsActive = false;
        view = new ServerUnderMaintenanceView { Window = window };
        var root = new DisplayObject("Maintenance")
        {
            Depth = Depths.Maintenance,
            Components = { new Panel(), view },
            Children = { window },
        };
        // Comes after the children are set, so that the recursion reaches the window too.
        LayerHelper.SetLayerRecursively(root, LayerHelper.NON_BLUR);
        return root;
    }
}
