using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Startup;

static class TransitionSceneLayout
{
    public static DisplayObject Build()
    {
        var updater = new TransitionUpdateView();
        return new DisplayObject("TransitionScene")
        {
            Components = { new TransitionSceneStrange(updater) },
            Children = { new DisplayObject("Progress") { Components = { updater } } },
        };
    }
}
