namespace Zorvanta.Contract.Chat;

/// <summary>A quick phrase in the player's own order of them.</summary>
public sealed class PhraseDto
{
    /// <summary>The phrase's name.</summary>
    public string n { get; set; } = "";

    /// <summary>1 when it is offered in a match, 0 when it is hidden.</summary>
    public int a { get; set; } = 1;

    public bool IsActive() => a == 1;
}
