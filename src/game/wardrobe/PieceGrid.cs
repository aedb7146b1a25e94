using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>A grid of pieces with their prices. Each is shown on the player's own avatar.</summary>
/// <param name="choose">Called when the player clicks a piece.</param>
/// <param name="canTakeOff">Whether a click takes the piece off.</param>
public sealed class PieceGrid(
    float width, float height, int perLine, Action<Product> choose, Func<Product, bool> canTakeOff) : View, ILateUpdated
{
    readonly List<PieceTile> tiles = [];
    ScrollGridsView list = null!;

    [Inject] public AvatarConfigurator Configurator { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;

    public IReadOnlyList<Product> Pieces { get; private set; } = [];

    /// <summary>Whether to show each piece's category instead of its price.</summary>
    public bool AreNamed { get; set; }

    float Cell => width / perLine;
    float LineHeight => Cell + PieceTile.TagHeight;

    [PostConstruct]
    public void Init() =>
        list = Object.Add(new ScrollGridsView(width, height, Cell, LineHeight, perLine, index => Create(Pieces[index])));

    /// <summary>Shows other pieces, and scrolls to the worn one.</summary>
    public void Show(IReadOnlyList<Product> pieces)
    {
        Pieces = pieces;
        list.Show(pieces.Count, Math.Max(0, WornPlace()));
        list.Object.Alpha = 0;
        list.Object.FadeTo(1, Motion.Short);
    }

    /// <summary>Updates the tiles after a change of the avatar, or of the player's products or coins.</summary>
    public void Refresh()
    {
        tiles.RemoveAll(tile => tile.IsDestroyed);
        tiles.ForEach(Refresh);
    }

    /// <summary>Chooses the piece before or after the worn one.</summary>
    public void ChooseNext(int step)
    {
        if (Pieces.Count == 0) return;
        int worn = WornPlace(), next = worn < 0 ? 0 : (worn + step + Pieces.Count) % Pieces.Count;
        if (next == worn) return;
        choose(Pieces[next]);
        list.View.ScrollBy((next / perLine + 0.5f) * LineHeight - height / 2 - list.View.Target);
    }

    /// <summary>Paints some of the pictures in each frame. All at once would take too long.</summary>
    void ILateUpdated.OnLateFrame()
    {
        tiles.RemoveAll(tile => tile.IsDestroyed);
        var due = tiles.Where(tile => tile.Picture.IsDue).Take(2 * Environment.ProcessorCount).ToList();
        Parallel.ForEach(due, tile => tile.Picture.Paint());
    }

    int WornPlace() => Pieces.ToList().FindIndex(Configurator.IsWorn);

    DisplayObject Create(Product piece)
    {
        var shown = PieceTile.Create(piece, Cell - Measures.Near, () => choose(piece));
        var tile = shown.Get<PieceTile>()!;
        tiles.Add(tile);
        Refresh(tile);
        return shown;
    }

    void Refresh(PieceTile tile)
    {
        tile.Picture.Show(Configurator.Avatar);
        tile.Mark(Configurator.IsWorn(tile.Piece), canTakeOff(tile.Piece));
        if (AreNamed) tile.ShowName();
        else tile.ShowPrice(Products.Products, Session.Player);
    }
}
