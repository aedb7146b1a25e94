/*
 * Pairs a physics segment with a number and a type that tells which part of the table it forms.
 */
namespace Zorvanta.Physics;

public sealed class Cushion(Segment segment)
{
    public const string TABLE_TYPE = "table";
    public const string POCKET_TYPE = "pocket";
    public const string UNDER_TABLE_TYPE = "under_table";

    public string type { get; set; } = TABLE_TYPE;
    public int number { get; set; }
    public Segment Segment { get; } = segment;
}
