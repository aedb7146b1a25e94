using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>The previous look of an avatar, which fades out over the new one.</summary>
sealed class FadingPicture(Picture picture) : Component
{
    public static DisplayObject Create(Picture picture, float width, float height) => new("Before")
    {
        Components = { new Sprite { Picture = picture, Width = width, Height = height }, new FadingPicture(picture) },
    };

    protected override void OnCreated() => Object.FadeTo(0, Motion.Short).Finished = Object.Destroy;

    protected override void OnDestroyed() => picture.Dispose();
}
