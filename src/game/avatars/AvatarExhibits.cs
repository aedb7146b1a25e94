using Zorvanta.Contract.Avatars;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>Portraits side by side in the gallery, for comparison.</summary>
static class AvatarExhibits
{
    const string Regulars = "Gallery/Portraits", Newcomers = "Gallery/Newcomers", List = "Gallery/Faces";

    public static void LoadLayouts(Stage stage)
    {
        stage.Templates[Regulars] = () => BuildSheet(number => HouseAvatar.Create($"Player {number}"));
        stage.Templates[Newcomers] = () => BuildSheet(number => AvatarFactory.CreateRandomAvatar(new Random(number)));
        stage.Templates[List] = BuildList;
    }

    public static void AddTo(Gallery gallery)
    {
        gallery.AddPanel("Portraits", Regulars);
        gallery.AddPanel("Portraits, newcomers", Newcomers);
        gallery.AddPanel("Portraits, list", List);
    }

    static DisplayObject BuildSheet(Func<int, AvatarProxy> create)
    {
        const int columns = 10;
        const float step = 100;
        var sheet = new DisplayObject("Sheet");
        for (int i = 0; i < 40; i++)
        {
            var avatar = create(i);
            float x = (i % columns - (columns - 1) / 2f) * step, y = 288 - i / columns * 178;
            sheet.Add(Portraits.Whole(78, avatar).At(x, y + 34));
            sheet.Add(Portraits.Face(48, avatar).At(x - 20, y - 54));
            sheet.Add(Portraits.Face(32, avatar).At(x + 26, y - 54));
        }
        return sheet;
    }

    static DisplayObject BuildList()
    {
        const float width = 560, rowHeight = 68;
        var list = new ScrollGridsView(width, 500, width, rowHeight, 1, index =>
        {
            string name = $"Player {index}";
            return Surfaces.Bed(width - 20, rowHeight - 8).With(
                Portraits.Face(52, HouseAvatar.Create(name)).At(40 - width / 2, 0),
                Texts.Heading(() => name).At(0, 0));
        });
        list.Show(100);
        return Surfaces.Panel(() => "Players", 640, 620).With(new DisplayObject("List").With(list).At(0, -32));
    }
}
