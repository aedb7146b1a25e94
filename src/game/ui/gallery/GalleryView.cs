using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>The list of exhibits.</summary>
public sealed class GalleryView : View
{
    const int Columns = 3;
    const float CellWidth = 310, CellHeight = 58;

    public void Fill(IReadOnlyList<string> names, Action<string> chosen)
    {
        var list = new ScrollGridsView(Columns * CellWidth, 520, CellWidth, CellHeight, Columns, index =>
            Buttons.Create(
                ButtonLook.Secondary, () => names[index], () => chosen(names[index]), CellWidth - 14, CellHeight - 10));
        Object.Add(new DisplayObject("List") { Components = { list } });
        list.Show(names.Count);
        Object.Add(Texts.Small(() => "F1 leads back here").At(0, -350));
    }
}
