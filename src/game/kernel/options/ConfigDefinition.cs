namespace Zorvanta.Game.Kernel;

public sealed class ConfigDefinition : IConfigDefinition
{
    readonly List<IConfigField> fields = [];

    public IConfigDefinition AddField(IConfigField field)
    {
        fields.Add(field);
        return this;
    }

    public IConfigField? GetField(string fieldName) => fields.Find(field => field.Name == fieldName);

    public IReadOnlyList<IConfigField> GetFields() => fields;
}
