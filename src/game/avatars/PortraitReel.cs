using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Avatars;

/// <summary>A strip of portraits that rolls while an opponent is being searched.</summary>
public sealed class PortraitReel : Component, IFrameUpdated
{
    /// <summary>In UI units per second.</summary>
    public const float FullSpeed = 1500;

    const int Pictures = 6;
    const float Gap = 8;

    readonly DisplayObject[] pictures;
    readonly float step;
    float way;

    PortraitReel(DisplayObject[] pictures, float step) => (this.pictures, this.step) = (pictures, step);

    public float Speed { get; set; } = FullSpeed;

    /// <param name="number">Reels with different numbers show different portraits.</param>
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

    /// <summary>Starts at a random position, so that reels side by side don't move in step.</summary>
    protected override void OnCreated()
    {
        way = Stage.Services.Random.NextSingle() * step;
        Roll(0);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Speed > 0) Roll(Speed * seconds);
    }

    /// <summary>Moves the portraits up. Those that leave at the top come in again at the bottom.</summary>
    void Roll(float by)
    {
        float length = step * pictures.Length;
        way = (way + by) % length;
        for (int i = 0; i < pictures.Length; i++) pictures[i].Y = (way + (pictures.Length - i) * step) % length - length / 2;
    }
}
