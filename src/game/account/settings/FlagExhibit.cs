/*
 * Adds an entry to the gallery that opens a sheet with the flags of the countries. LoadLayouts
 * registers Build as the template under the same key that the entry passes to the panel loader, so
 * it has to run before the entry is used.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>All flags side by side in the gallery, where a wrong one is easy to see.</summary>
static class FlagExhibit
{
    const string AllFlags = "Gallery/Flags";

    public static void LoadLayouts(Stage stage) => stage.Templates[AllFlags] = Build;

    public static void AddTo(Gallery gallery) => gallery.Add("Flags", services =>
    {
        // The flags are loaded before the panel with their sprites is requested.
        services.Get<Flags>().Load();
        services.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(AllFlags));
    });

    static DisplayObject Build()
    {
        const int perRow = 18;
        const float width = 48, height = width * Flags.Shape;
        var sheet = new DisplayObject("Sheet");
        foreach (var (index, country) in Countries.Sort().Index())
        {
            // Columns are centred on 0 with a step of 54: index 0 is at -459 and index 17 at 459.
            // Index 18 starts the next row, as the integer division 18 / 18 gives 1, and is again
            // at -459.
            sheet.Add(new DisplayObject(country)
            {
                X = (index % perRow - (perRow - 1) / 2f) * (width + 6),
                Y = 320 - index / perRow * (height + 13),
                Components = { new Sprite(Flags.ATLAS, country) { Width = width, Height = height } },
            });
        }
        return sheet;
    }
}
