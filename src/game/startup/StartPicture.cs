using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>The picture of the lobby's room that is shown while the game starts, and on the curtain between the scenes.</summary>
static class StartPicture
{
    const float BallSize = 38;

    /// <param name="isWaiting">
    /// Whether balls hop on the table while the player waits. Screens that stay open go without, so that nothing needs to be
    /// redrawn.
    /// </param>
    public static DisplayObject Build(string name, string zone, bool isWaiting = true)
    {
        var picture = new DisplayObject(name) { Components = { new RoomPicture(hasPockets: zone != GameZone.Carambole) } };
        picture.Add(RoomLayout.Sign(zone));
        if (!isWaiting) return picture;
        string[] balls = zone switch
        {
            GameZone.EightBall => [TablePictures.Ball(1), TablePictures.Ball(8), TablePictures.Ball(10)],
            GameZone.NineBall => [TablePictures.Ball(2), TablePictures.Ball(9), TablePictures.Ball(3)],
            _ => [TablePictures.PlayerBall1, TablePictures.PlayerBall2, TablePictures.RedBall],
        };
        var shadows = Row(balls, _ => TablePictures.ShadowOf(BallSize)).At(0, -212);
        shadows.ScaleY = 0.5f;
        return picture.With(
            shadows,
            Row(balls, ball => new Sprite(TablePictures.Atlas, ball) { Width = BallSize, Height = BallSize })
                .At(0, -196).With(new BallWave()));
    }

    /// <summary>Shows the player's own table. Only possible after the game has started.</summary>
    public static DisplayObject WithOwnTable(this DisplayObject picture) =>
        picture.With(new RoomView { Room = picture.Get<RoomPicture>()! });

    static DisplayObject Row(string[] balls, Func<string, Widget> show) =>
        Layout.Row(16, [.. balls.Select(ball => new DisplayObject("Ball") { Components = { show(ball) } })]);
}
