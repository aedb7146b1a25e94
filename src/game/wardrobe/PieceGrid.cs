using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>Pieces side by side, each on the player's own face, with what it costs him.</summary>
/// <param name="choose">What a press on a piece does.</param>
/// <param name="canTakeOff">Whether a press takes a piece off.</param>
public sealed class PieceGrid(
    float width, float height, int perLine, Action<Product> choose, Func<Product, bool> canTakeOff) : View, ILateUpdated
{
    readonly List<PieceTile> tiles = [];
    ScrollGridsView list = null!;

    [Inject] public AvatarConfigurator Configurator { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;

    public IReadOnlyList<Product> Pieces { get; private set; } = [];

    /// <summary>Tells what each piece is in place of its price.</summary>
    public bool AreNamed { get; set; }

    float Cell => width / perLine;
    float LineHeight => Cell + PieceTile.TagHeight;

    [PostConstruct]
    public void Init() =>
        list = Object.Add(new ScrollGridsView(width, height, Cell, LineHeight, perLine, index => Create(Pieces[index])));

    /// <summary>Shows other pieces, with the worn one in the middle.</summary>
    public void Show(IReadOnlyList<Product> pieces)
    {
        Pieces = pieces;
        list.Show(pieces.Count, Math.Max(0, WornPlace()));
        list.Object.Alpha = 0;
        list.Object.FadeTo(1, Motion.Short);
    }

    /// <summary>The player looks different, or has other things or coins.</summary>
    public void Refresh()
    {
        tiles.RemoveAll(tile => tile.IsDestroyed);
        tiles.ForEach(Refresh);
    }

    /// <summary>The piece before or after the one that is worn.</summary>
    public void ChooseNext(int step)
    {
        if (Pieces.Count == 0) return;
        int worn = WornPlace(), next = worn < 0 ? 0 : (worn + step + Pieces.Count) % Pieces.Count;
        if (next == worn) return;
        choose(Pieces[next]);
        list.View.ScrollBy((next / perLine + 0.5f) * LineHeight - height / 2 - list.View.Target);
    }

    /// <summary>A screen full of pieces takes a few frames, in which it is still fading in.</summary>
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
