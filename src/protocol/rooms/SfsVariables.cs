namespace Zorvanta.Protocol;

/// <summary>
/// Converts variables of rooms and users from and to their form in messages: each is a list of name, kind, value, whether it is
/// private and, for rooms, whether it outlives its owner.
/// </summary>
public static class SfsVariables
{
    public static SfsArray OfRoom(SfsObject variables) => Write(variables, [false, false]);

    public static SfsArray OfUser(SfsObject variables) => Write(variables, [false]);

    public static SfsObject Read(SfsArray list)
    {
        var result = new SfsObject();
        foreach (var entry in list)
        {
            var fields = entry.As<SfsArray>();
            if (fields.Get<byte>(1) != (byte)KindOf(fields[2]))
                throw new SfsException("A variable is not of the kind it claims.");
            result[fields.Get<string>(0)] = fields[2];
        }
        return result;
    }

    /// <summary>Applies changes. A null value removes a variable.</summary>
    public static void Update(SfsObject variables, SfsObject changes)
    {
        foreach (var (name, value) in changes)
        {
            if (value.IsNull) variables.Remove(name);
            else variables[name] = value;
        }
    }

    static SfsArray Write(SfsObject variables, bool[] flags)
    {
        var result = new SfsArray();
        foreach (var (name, value) in variables)
        {
            var fields = new SfsArray { name, (byte)KindOf(value), value };
            foreach (bool flag in flags) fields.Add(flag);
            result.Add(fields);
        }
        return result;
    }

    static Kind KindOf(SfsValue value) => value.Content switch
    {
        null => Kind.Null,
        bool => Kind.Bool,
        int => Kind.Int,
        double => Kind.Double,
        string => Kind.String,
        SfsObject => Kind.Object,
        SfsArray => Kind.Array,
        _ => throw new SfsException("A variable cannot be of this type."),
    };

    enum Kind : byte
    {
        Null,
        Bool,
        Int,
        Double,
        String,
        Object,
        Array,
    }
}
