/*
 * Ties the gallery's view to its exhibits: the view's object becomes the base of the panels, and
 * exhibits run with the injector of this context.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class GalleryMediator(
    GalleryView view, Gallery gallery, IPanelLoader panelLoader, INotificationPanelLauncher notifications, MyTimer timer,
    Context context) : Mediator
{
    public override void OnRegister()
    {
        panelLoader.SetBaseDisplayObject(view.Object);
        Listen<IConfigDefinition>(FormView.Submitted, chosen => notifications.Toast(
            string.Join(", ", chosen.GetFields().SelectMany(field => field.GetOptions()).Select(option => option.Name))));
        view.Fill([.. gallery.Names], Show);
        // OnShow is still set after ExhibitRestart has reloaded the scene, so the same exhibit
        // returns.
        if (gallery.OnShow is { } again) timer.Defer(() => Show(again));
    }

    void Show(string name) => gallery.Show(name, context.Injector);
}
