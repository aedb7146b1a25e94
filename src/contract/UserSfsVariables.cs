namespace Zorvanta.Contract;

/// <summary>The variables that a client sets on its own user. The other clients in the match read them.</summary>
public static class UserSfsVariables
{
    /// <summary>The name of the table design.</summary>
    public const string DESIGN = "D";

    /// <summary>The name of the cue design.</summary>
    public const string SECONDARY_DESIGN = "SD";
}
