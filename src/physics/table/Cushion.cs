namespace Zorvanta.Physics;

public sealed class Cushion(ISegment segment) : ICushion
{
    public const string TABLE_TYPE = "table";
    public const string POCKET_TYPE = "pocket";
    public const string UNDER_TABLE_TYPE = "under_table";

    public Cushion()
        : this(null!)
    {
    }

    public string type { get; set; } = TABLE_TYPE;
    public int number { get; set; }
    public ISegment Segment { get; set; } = segment;
}
