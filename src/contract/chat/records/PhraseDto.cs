namespace Zorvanta.Contract.Chat;

/// <summary>A phrase in the order that the player has chosen.</summary>
public sealed class PhraseDto
{
    /// <summary>The phrase's name.</summary>
    public string n { get; set; } = "";

    /// <summary>1 if the phrase is offered in a match, 0 if it is hidden.</summary>
    public int a { get; set; } = 1;

    public bool IsActive() => a == 1;
}
