using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Tests.Kernel;

namespace Zorvanta.Game.Tests.Avatars;

public sealed class PortraitTest
{
    [Fact]
    public void PortraitsArePaintedOverSeveralFramesAndReused()
    {
        using var game = new TestGame(new GameSettings { FirstScene = "Gallery" });
        game.WaitFor("Gallery");
        DisplayObject[] faces =
            [.. Enumerable.Range(0, 5).Select(i => game.Scene.Add(Portraits.Face(48, HouseAvatar.Create($"{i}"))))];
        game.Run(1 / 60.0);
        Assert.InRange(faces.Count(face => PictureOf(face) != null), 1, 2);
        // News about a player, such as another level, may come before their face is painted.
        foreach (var waiting in faces.Select(face => face.Get<AvatarDisplayView>()!)) waiting.BindAvatar(waiting.Avatar);
        game.Run(0.5);
        Assert.Equal(5, faces.Select(PictureOf).Distinct().Count(picture => picture != null));

        // An avatar that was painted before appears at once. A changed one is painted anew.
        var avatar = HouseAvatar.Create("3");
        var view = faces[0].Get<AvatarDisplayView>()!;
        view.BindAvatar(avatar);
        Assert.Same(PictureOf(faces[3]), PictureOf(faces[0]));
        avatar.ChangeColorHair(new AvatarColor(1, 2, 3));
        view.BindAvatar(avatar);
        game.Run(0.1);
        Assert.NotSame(PictureOf(faces[3]), PictureOf(faces[0]));
        view.BindAvatar(null);
        Assert.Null(PictureOf(faces[0]));
    }

    static Picture? PictureOf(DisplayObject face) => face.Find("Picture")!.Get<Sprite>()!.Picture;
}
