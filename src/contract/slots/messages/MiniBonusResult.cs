/*
 * Carries the bonus as a whole number and its multiplier as a fraction, in separate fields.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_RESPONSE"/>.</summary>
public sealed class MiniBonusResult
{
    [SfsConvert("A")] public int Bonus { get; set; }
    [SfsConvert("B")] public float Multiplier { get; set; }
}
