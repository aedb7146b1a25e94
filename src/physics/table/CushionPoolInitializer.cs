namespace Zorvanta.Physics;

/// <summary>
/// The cushions of the table with pockets, by number: 0 to 5 the long ones, 6 to 17 the pockets' jaws, 18 to 41 the
/// walls behind the pockets, 42 to 59 what keeps fallen balls together under the table: two guides from each pocket
/// and a ring that joins their ends.
/// </summary>
public sealed class CushionPoolInitializer : ICushionInitializer
{
    const int FirstJaw = PoolTableConfig.MAIN_TABLE_CUSHION;
    const int FirstWall = PoolTableConfig.TOTAL_TABLE_CUSHION;
    const int FirstGuide = PoolTableConfig.TOTAL_CUSHION - PoolTableConfig.TOTAL_UNDER_TABLE_CUSHION;
    const int FirstRing = FirstGuide + TotalGuides;
    const int TotalGuides = 2 * PoolTableConfig.TOTAL_POCKETS;
    const int WallsOfPocket = 4;

    /// <summary>How far a pocket's walls reach outward: at the sides, and in the middle of corner and middle pockets.</summary>
    const double SideDepth = 8;
    const double CornerDepth = 10;
    const double MiddleDepth = 8;

    readonly PoolTableConfig tableConfig;
    readonly PhysicConfig physicConfig;
    readonly PocketMouth[] mouths;

    public CushionPoolInitializer(PoolTableConfig tableConfig, PhysicConfig physicConfig)
    {
        this.tableConfig = tableConfig;
        this.physicConfig = physicConfig;
        var (minX, maxX) = MiddleOpening(tableConfig.centerPocketMin);
        mouths = [.. Enumerable.Range(0, PoolTableConfig.TOTAL_POCKETS).Select(i => new PocketMouth(tableConfig, i, minX, maxX))];
    }

    public void InitializeCushion(Cushion cushion, int number)
    {
        cushion.number = number;
        var (from, to) = GetPoints(number);
        var segment = cushion.Segment;
        segment.SetPoints(from, to);
        if (number < FirstWall)
        {
            cushion.type = Cushion.TABLE_TYPE;
            segment.SetAttenuation(physicConfig.lineNormalAttenuation, physicConfig.lineGlobalAttenuation);
            return;
        }
        segment.SetAttenuation(physicConfig.borderNormalAttenuation, physicConfig.borderGlobalAttenuation);
        if (number < FirstGuide)
        {
            cushion.type = Cushion.POCKET_TYPE;
        }
        else
        {
            cushion.type = Cushion.UNDER_TABLE_TYPE;
            segment.SetLayer(-1);
        }
        segment.addLayer(0);
    }

    public List<Vec2> GetUnderCushionPointsByNumber(int cushionNumber)
    {
        int pocket = (cushionNumber - 1) / 2;
        bool isFirst = cushionNumber % 2 == 1;
        var start = GetWallPoint(pocket, isFirst ? 0 : WallsOfPocket);
        var beside = GetWallPoint(pocket, isFirst ? 1 : WallsOfPocket - 1);
        var end = beside.Distance(start).Unit();
        end.Dot(tableConfig.underCushionLenght);
        end.Add(start);
        return [start, end];
    }

    (Vec2 From, Vec2 To) GetPoints(int number)
    {
        switch (number)
        {
            case < FirstJaw:
                return GetLongCushion(number);
            case < FirstWall:
                return GetJaw(number - FirstJaw);
            case < FirstGuide:
                var (pocket, wall) = Math.DivRem(number - FirstWall, WallsOfPocket);
                return (GetWallPoint(pocket, wall), GetWallPoint(pocket, wall + 1));
            case < FirstRing:
                var guide = GetUnderCushionPointsByNumber(number - FirstGuide + 1);
                return (guide[0], guide[1]);
            default:
                int second = 2 * (number - FirstRing) + 2;
                return (GetUnderCushionPointsByNumber(second)[1], GetUnderCushionPointsByNumber(second % TotalGuides + 1)[1]);
        }
    }

    (Vec2 From, Vec2 To) GetLongCushion(int number)
    {
        double width = tableConfig.tableWidth;
        double height = tableConfig.tableHeight;
        double corner = tableConfig.cornerPocket;
        // Sums of two dimensions are rounded to single precision, like the dimensions themselves.
        double widthLessCorner = tableConfig.tableWidth - tableConfig.cornerPocket;
        double heightLessCorner = tableConfig.tableHeight - tableConfig.cornerPocket;
        var (middleMinX, middleMaxX) = MiddleOpening(tableConfig.centerPocket);
        return number switch
        {
            0 => (new Vec2(0, corner), new Vec2(0, heightLessCorner)),
            1 => (new Vec2(corner, height), new Vec2(middleMinX, height)),
            2 => (new Vec2(middleMaxX, height), new Vec2(widthLessCorner, height)),
            3 => (new Vec2(width, heightLessCorner), new Vec2(width, corner)),
            4 => (new Vec2(widthLessCorner, 0), new Vec2(middleMaxX, 0)),
            _ => (new Vec2(middleMinX, 0), new Vec2(corner, 0)),
        };
    }

    /// <summary>Jaws go in pairs: from the start and from the end of each long cushion out to the mouths beside it.</summary>
    (Vec2 From, Vec2 To) GetJaw(int jaw)
    {
        var (longCushion, end) = Math.DivRem(jaw, 2);
        var (from, to) = GetLongCushion(longCushion);
        return end == 0
            ? (from, mouths[(longCushion + mouths.Length - 1) % mouths.Length].End)
            : (to, mouths[longCushion].Start);
    }

    /// <summary>The corners of the wall behind a pocket, 0 to 4 from its mouth's start to its end.</summary>
    Vec2 GetWallPoint(int pocket, int point)
    {
        var mouth = mouths[pocket];
        return point switch
        {
            0 => mouth.Start,
            1 => mouth.Beyond(mouth.Start, SideDepth),
            2 => mouth.Beyond(mouth.Middle, mouth.IsMiddle ? MiddleDepth : CornerDepth),
            3 => mouth.Beyond(mouth.End, SideDepth),
            _ => mouth.End,
        };
    }

    /// <summary>Where an opening of the given width in the middle of a long side begins and ends.</summary>
    (double MinX, double MaxX) MiddleOpening(float width) =>
        (tableConfig.tableWidth * 0.5 - width * 0.5, tableConfig.tableWidth * 0.5 + width * 0.5);
}
