using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Avatars;

/// <summary>Portraits that roll by where somebody is looked for.</summary>
public sealed class PortraitReel : Component, IFrameUpdated
{
    /// <summary>Units a second.</summary>
    public const float FullSpeed = 1500;

    const int Pictures = 6;
    const float Gap = 8;

    readonly DisplayObject[] pictures;
    readonly float step;
    float way;

    PortraitReel(DisplayObject[] pictures, float step) => (this.pictures, this.step) = (pictures, step);

    public float Speed { get; set; } = FullSpeed;

    /// <param name="number">Each shows other people.</param>
    public static DisplayObject Create(float width, int number)
    {
        float height = width * AvatarPainter.Height / AvatarPainter.Width;
        DisplayObject[] pictures =
            [.. Enumerable.Range(0, Pictures).Select(
                index => Portraits.Whole(width, HouseAvatar.Create($"{number} {index}")))];
        var reel = new DisplayObject("Reel")
        {
            Components =
            {
                new Panel { Clip = new SKRect(-width / 2, -height / 2, width / 2, height / 2) },
                new PortraitReel(pictures, height + Gap),
            },
        };
        foreach (var picture in pictures) reel.Add(picture);
        return reel;
    }

    /// <summary>Reels side by side don't run in step.</summary>
    protected override void OnCreated()
    {
        way = Stage.Services.Random.NextSingle() * step;
        Roll(0);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Speed > 0) Roll(Speed * seconds);
    }

    /// <summary>The portraits go up, and round from the top to the bottom.</summary>
    void Roll(float by)
    {
        float length = step * pictures.Length;
        way = (way + by) % length;
        for (int i = 0; i < pictures.Length; i++) pictures[i].Y = (way + (pictures.Length - i) * step) % length - length / 2;
    }
}
