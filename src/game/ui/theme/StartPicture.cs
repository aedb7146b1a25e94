using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// What the player sees while the game starts, and on the curtain between the scenes: its name, over the three balls.
/// </summary>
static class StartPicture
{
    /// <param name="isWaiting">The balls hop. On a screen that stays they lie still, and the machine may rest.</param>
    public static DisplayObject Build(string name, string zone, bool isWaiting = true)
    {
        var balls = Layout.Row(14, Marks.WhiteBall(), Marks.YellowBall(), Marks.RedBall()).At(0, 232);
        if (isWaiting) balls.Add(new BallWave());
        return new DisplayObject(name) { Components = { new GameBackgroundView() } }.With(
            balls,
            Texts.Line(() => "Zorvanta", Typography.Display with { Size = 84 }, Palette.Ivory).At(0, 150),
            Texts.Line(() => Trans.GameTitle(zone), Typography.Heading, Palette.Brass).At(0, 88));
    }
}
