using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

public sealed class GalleryMediator(GalleryView view, Gallery gallery, IPanelLoader panelLoader, Context context) : Mediator
{
    public override void OnRegister()
    {
        panelLoader.SetBaseDisplayObject(view.Object);
        view.Fill([.. gallery.Names], name => gallery.Show(name, context.Injector));
    }
}
