/*
 * Puts together a table, shadows, balls and a cue from the pictures in TablePictures. The zone
 * decides about the pockets and the balls: a rack for the two pool games, or else a second
 * player's ball and a red one. Coordinates start at the centre of the table, with y pointing up.
 */
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>A game kind's table before the first shot, with balls that are larger than real ones.</summary>
static class GamePicture
{
    public const float Width = 420, Height = 239;

    const float BallSize = 25;

    /// <summary>The balls column by column, as the rack lies before the shooter.</summary>
    static readonly int[][]
        EightBall = [[1], [9, 2], [10, 8, 3], [4, 14, 7, 11], [12, 6, 15, 13, 5]],
        NineBall = [[1], [2, 3], [4, 9, 5], [6, 7], [8]];

    public static DisplayObject Create(string zone)
    {
        bool hasPockets = zone != GameZone.Carambole;
        var table = TablePictures.Show("Table", TablePictures.SmallTable(hasPockets), Width, Height);
        // On the table without pockets the white ball lies off the middle line, and the cue below
        // follows it.
        var white = new SKPoint(-64, hasPockets ? 0 : -30);
        (string Picture, SKPoint Place)[] balls =
        [
            (TablePictures.PlayerBall1, white),
            .. zone switch
            {
                GameZone.EightBall => Rack(EightBall),
                GameZone.NineBall => Rack(NineBall),
                _ => [(TablePictures.PlayerBall2, new(-30, 44)), (TablePictures.RedBall, new(104, 0))],
            },
        ];
        // The shadows get a loop of their own before the balls, so that no shadow falls on a
        // neighbouring ball in the tight rack.
        foreach (var (_, place) in balls)
        {
            var shadow = new DisplayObject("Shadow") { Components = { TablePictures.ShadowOf(BallSize) } };
            table.Add(shadow.At(place.X, place.Y));
        }
        foreach (var (picture, place) in balls)
            table.Add(TablePictures.Show("Ball", picture, BallSize).At(place.X, place.Y));
        var cue = new Sprite(TablePictures.Atlas, TablePictures.CuePrefix + CueDesigns.All[0].Name)
        {
            Width = 122,
            Height = 8,
            Pivot = Pivots.Right,
        };
        // The cue's right end is its pivot and lies 8 units left of the ball's edge: -64 - 12.5 -
        // 8 = -84.5.
        return table.With(new DisplayObject("Cue") { Components = { cue } }.At(white.X - BallSize / 2 - 8, white.Y));
    }

    /// <summary>
    /// The columns run to the right from the apex and are centred on the middle line. In a column
    /// of two, the balls lie at y = 12.5 and -12.5; in one of five, from 50 down to -50.
    /// </summary>
    static IEnumerable<(string, SKPoint)> Rack(int[][] columns)
    {
        // Columns are 21.75 apart instead of 25, because balls in staggered rows touch at about
        // 0.866 of their diameter. The fifth column is thus at 50 + 4 * 21.75 = 137.
        const float apex = 50, step = BallSize * 0.87f;
        return columns.SelectMany((column, x) => column.Select((number, y) => (
            TablePictures.Ball(number), new SKPoint(apex + x * step, ((column.Length - 1) / 2f - y) * BallSize))));
    }
}
