/*
 * Takes the list of countries from the game's own texts and checks that each has a sprite in the
 * flag atlas that can be painted.
 */
using SkiaSharp;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class FlagTest
{
    [Fact]
    public void EveryCountryHasAFlagThatCanBePainted()
    {
        var assets = FolderAssets.BesideProgram;
        using var stage = new HeadlessStage(assets);
        var flags = new Flags(stage.Stage, new Log(new ErrorLog()));
        flags.Load();
        using var texts = new StreamReader(assets.Open("texts.tsv")!);
        // A row of "x", tab, "Countries/ES", tab, "Spain" splits at tabs and slashes into x,
        // Countries, ES and Spain, so index 2 is the country.
        string[] countries =
            [.. texts.ReadToEnd().Split('\n').Where(row => row.Contains("\tCountries/")).Select(row => row.Split('\t', '/')[2])];
        Assert.True(countries.Length > 200);
        Assert.Equal(countries, countries.Select(flags.SpriteOf));
        using var bitmap = new SKBitmap(60, 40);
        using var canvas = new SKCanvas(bitmap);
        foreach (string country in countries) stage.Stage.Atlases[Flags.ATLAS][country]!.PaintOn(canvas);
    }
}
