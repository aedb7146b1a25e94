using SkiaSharp;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gallery;

/// <summary>Renders what the game shows, and leaves the pictures for people to look at.</summary>
public class GalleryTest
{
    public static readonly TheoryData<string> Names = [.. KitExhibits.All.Select(exhibit => exhibit.Name)];

    [Theory, MemberData(nameof(Names))]
    public void EveryPictureIsThere(string name)
    {
        foreach (var size in new SKSizeI[] { new(1024, 768), new(1600, 900) })
        {
            using var host = new HeadlessStage(width: size.Width, height: size.Height);
            host.Stage.Root.Add(KitExhibits.All.Single(exhibit => exhibit.Name == name).Build());
            host.Run(0.1);
            host.SavePng(Path.Combine(Path.GetTempPath(), "zorvanta", "gallery", $"{name} {size.Width}.png"));
            Assert.Empty(host.Warnings);
        }
    }
}
