namespace Zorvanta.Contract.Avatars;

/// <summary>The palettes that the colours of an avatar come from.</summary>
public static class ColorTypes
{
    public const string SKIN = "SKIN";
    public const string HAIR = "HAIR";
    public const string EYES = "EYES";
    public const string OBJECTS = "OBJECTS";
    public const string LIPS = "LIPS";
    public const string MAKEUP = "MAKEUP";
    public const string BACKGROUND = "BACKGROUND";
}
