namespace Zorvanta.Contract.Slots;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_RESPONSE"/>, as a JSON document.
/// </summary>
public sealed class MiniRedBonusResult
{
    public RedBonusProduct prizeProduct { get; set; } = new();

    /// <summary>The products on the other 15 cards.</summary>
    public List<RedBonusProduct> lostProducts { get; set; } = [];
}
