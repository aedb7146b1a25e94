using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

static class CurtainLayout
{
    public static DisplayObject Build(string zone)
    {
        var curtain = StartPicture.Build("Curtain", zone).WithOwnTable()
            .With(new Panel()).With(new TouchArea()).With(new SceneTransitionView());
        curtain.Depth = Depths.Curtain;
        return curtain;
    }
}
