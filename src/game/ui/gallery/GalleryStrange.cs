/*
 * Supplies the gallery's context: CreateContext hands the root to GalleryContext, whose
 * MapMediators pairs GalleryView with GalleryMediator, and the panel stack and the soundboard with
 * NullMediator.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class GalleryStrange : ContextView
{
    protected override Context CreateContext(Context? root) => new GalleryContext(root);

    sealed class GalleryContext(Context? root) : MVCSContextBase(root)
    {
        protected override void MapMediators()
        {
            Mediators.Bind<GalleryView, GalleryMediator>();
            Mediators.Bind<PanelStackView, NullMediator>();
            Mediators.Bind<SoundboardView, NullMediator>();
        }
    }
}
