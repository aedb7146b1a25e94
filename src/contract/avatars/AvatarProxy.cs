using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

/// <summary>
/// Reads and changes an avatar's record. Several proxies may share one record. Missing values have defaults: the first skin and
/// hair colour of the palettes, undefined sex, and nothing worn.
/// </summary>
public sealed class AvatarProxy(AvatarDto record)
{
    public AvatarDto AvatarDto => record;

    public Sex Sex => record.sex?.sex switch
    {
        SexDto.MAN => Sex.Man,
        SexDto.WOMAN => Sex.Woman,
        _ => Sex.Undefined,
    };

    public AvatarColor ColorSkin => Read(record.colorSkin) ?? AvatarConfiguration.GetColors(ColorTypes.SKIN)[0];
    public AvatarColor ColorHair => Read(record.colorHair) ?? AvatarConfiguration.GetColors(ColorTypes.HAIR)[0];

    /// <summary>What is worn in a category; a component without an id if nothing is.</summary>
    public AvatarComponent GetComponent(string type) =>
        Find(type) is not { } found
            ? new AvatarComponent(type, null)
            : new AvatarComponent(type, found.id, Read(found.color), (int)(found.offset?.x ?? 0), (int)(found.offset?.y ?? 0));

    public IReadOnlyList<AvatarComponent> GetComponents() =>
        [.. (record.components ?? []).Select(component => GetComponent(component.type))];

    public bool IsComponentActived(string type, string? id) => GetComponent(type).Id == id;

    /// <summary>The colour in which a category is drawn: its own, the skin's or the hair's.</summary>
    public AvatarColor GetColor(string type) => AvatarConfiguration.FindCategory(type)! switch
    {
        { Tint: AvatarTint.Skin } => ColorSkin,
        { Tint: AvatarTint.Hair } => ColorHair,
        var category => GetComponent(type).Color ?? AvatarConfiguration.GetFirstColor(category.ColorType!),
    };

    /// <summary>Returns an independent avatar that looks the same.</summary>
    public AvatarProxy Clone()
    {
        var copy = new AvatarProxy(new AvatarDto { sex = new() { sex = record.sex?.sex ?? SexDto.UNDEFINED } });
        copy.ChangeColorSkin(ColorSkin);
        copy.ChangeColorHair(ColorHair);
        foreach (var component in GetComponents()) copy.ChangeComponent(component);
        return copy;
    }

    public bool LooksLike(AvatarProxy other) =>
        (Sex, ColorSkin, ColorHair) == (other.Sex, other.ColorSkin, other.ColorHair) && Worn().SetEquals(other.Worn());

    public void ChangeColorSkin(AvatarColor color) => record.colorSkin = Write(color);

    public void ChangeColorHair(AvatarColor color) => record.colorHair = Write(color);

    /// <summary>Replaces what is worn in a category. Colour and position stay those of the old component.</summary>
    public void ChangeComponent(AvatarComponent component)
    {
        if (Find(component.Type) is { } known)
        {
            known.id = component.Id;
            return;
        }
        (record.components ??= []).Add(new AvatarComponentDto
        {
            type = component.Type,
            id = component.Id,
            color = component.Color is { } color ? Write(color) : null,
            offset = component is { OffsetX: 0, OffsetY: 0 } ? null : new() { x = component.OffsetX, y = component.OffsetY },
        });
    }

    public void ChangeComponentColor(string type, AvatarColor color)
    {
        if (Find(type) is { } known) known.color = Write(color);
    }

    public void ChangeComponentOffsetX(string type, int steps)
    {
        if (Find(type) is { } known) (known.offset ??= new()).x = steps;
    }

    public void ChangeComponentOffsetY(string type, int steps)
    {
        if (Find(type) is { } known) (known.offset ??= new()).y = steps;
    }

    HashSet<AvatarComponent> Worn() => [.. GetComponents().Where(component => component.IsActived)];

    AvatarComponentDto? Find(string type) => record.components?.Find(component => component.type == type);

    static AvatarColor? Read(ColorDto? color) => color == null ? null : new(Channel(color.r), Channel(color.g), Channel(color.b));

    static byte Channel(int value) => (byte)Math.Clamp(value, 0, 255);

    static ColorDto Write(AvatarColor color) => new() { r = color.R, g = color.G, b = color.B };
}
