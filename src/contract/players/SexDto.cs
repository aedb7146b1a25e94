namespace Zorvanta.Contract.Players;

/// <summary>Which avatars suit a player.</summary>
public sealed class SexDto
{
    public const string MAN = "man";
    public const string WOMAN = "woman";
    public const string UNDEFINED = "undefined";

    public string sex { get; set; } = UNDEFINED;
}
