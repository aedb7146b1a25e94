namespace Zorvanta.Game.Kernel;

/// <summary>The fields of a match's set-up: what a game offers, or what a player chose.</summary>
public interface IConfigDefinition
{
    IConfigDefinition AddField(IConfigField field);
    IConfigField? GetField(string fieldName);
    IReadOnlyList<IConfigField> GetFields();
}
