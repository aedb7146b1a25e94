namespace Zorvanta.Physics;

public interface ICushionInitializer
{
    void InitializeCushion(Cushion cushion, int number);

    /// <summary>Start and end of the under-table guide with this number, 1 to 12; null on a table without pockets.</summary>
    List<Vec2>? GetUnderCushionPointsByNumber(int cushionNumber);
}
