/*
 * Assembles the display tree of the lobby's room: the painted room, the sign on the lamp, the
 * balls, and the cue with its shadow. The room, balls and cue widgets are also handed to one
 * RoomView, which later sets the player's designs on these same instances.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

static class RoomLayout
{
    public static DisplayObject Build(string zone)
    {
        // Any zone but Carambole gets a table with pockets.
        bool hasPockets = zone != GameZone.Carambole;
        var room = new RoomPicture(hasPockets);
        var balls = new BallsAtHome(zone);
        // The cue lies on the rail, between the pockets if there are any.
        var cue = new Sprite(TablePictures.Atlas, "")
        {
            Width = CuePainter.Length * (hasPockets ? 0.84f : 1),
            Height = CuePainter.Thickness,
        };
        // Takes its width from the cue, so it is shortened along with it on a table with pockets,
        // where the cue has 0.84 of its length.
        var shadow = new Sprite(TablePictures.Atlas, TablePictures.CueShadow)
        {
            Width = cue.Width,
            Height = cue.Height * TableMarks.CueShadowSize,
        };
        return new DisplayObject("Room")
        {
            Components = { room, new RoomView { Room = room, Balls = balls, Cue = cue } },
            Children =
            {
                Sign(zone),
                new("Balls") { Components = { balls } },
                new("Cue")
                {
                    Y = -310,
                    Rotation = 0.6f,
                    Components = { cue },
                    Children = { new("Shadow") { Y = -8, Depth = -1, Components = { shadow } } },
                },
            },
        };
    }

    /// <summary>The game's name on the shade of the lamp.</summary>
    public static DisplayObject Sign(string zone) => new DisplayObject("Sign").With(
        Texts.Line(() => "Zorvanta", Typography.Title with { Size = 40 }, Palette.BrassLight).At(0, 196),
        Texts.Line(() => Trans.GameTitle(zone), Typography.Caption, Palette.Ivory, 250).At(0, 164));
}
