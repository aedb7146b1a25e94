using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>Shows an avatar. <see cref="Portraits"/> builds it.</summary>
/// <param name="sprite">Must be on an object of its own.</param>
/// <param name="isWhole">Whether to show the whole avatar with its clothes, or only the face.</param>
public sealed class AvatarDisplayView(Sprite sprite, bool isWhole) : View, IFrameUpdated
{
    string look = "";
    bool isWaiting;

    [Inject] public AvatarPictures Pictures { get; set; } = null!;

    internal Sprite Picture => sprite;

    public AvatarProxy? Avatar { get; private set; }

    /// <summary>Shows an avatar as it looks now. Null leaves the place empty.</summary>
    public void BindAvatar(AvatarProxy? avatar)
    {
        Avatar = avatar;
        isWaiting = true;
        if (Pictures != null) Render();
    }

    [PostConstruct]
    public void Render()
    {
        if (!isWaiting) return;
        string newLook = Avatar == null ? "" : Pictures.Describe(Avatar);
        if (newLook != look) Clear();
        look = newLook;
        Show();
    }

    protected override void OnDestroyed()
    {
        Clear();
        base.OnDestroyed();
    }

    // A face that wasn't painted in the first frame fades in.
    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!isWaiting) return;
        Show();
        if (isWaiting) return;
        sprite.Object.Alpha = 0;
        sprite.Object.FadeTo(1, Motion.Short);
    }

    void Clear()
    {
        // Pictures of faces are shared between views, so only those of whole avatars are disposed.
        if (isWhole && sprite.Picture is { } old)
        {
            if (IsDestroyed) old.Dispose();
            else sprite.Object.Add(FadingPicture.Create(old, sprite.Width, sprite.Height));
        }
        sprite.Picture = null;
    }

    void Show()
    {
        if (look.Length > 0) sprite.Picture ??= isWhole ? Pictures.PaintWhole(look) : Pictures.Find(look);
        isWaiting = look.Length > 0 && sprite.Picture == null;
    }
}
