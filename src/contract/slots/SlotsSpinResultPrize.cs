using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Slots;

/// <summary>One of the prizes of a spin in a slot venue.</summary>
public sealed class SlotsSpinResultPrize
{
    /// <summary>The index of the pay line, from 0. <see cref="SlotsLineExtractor"/> counts from 1.</summary>
    public int line { get; set; }

    /// <summary>In coins.</summary>
    public int baseWinnings { get; set; }

    /// <summary>The symbol and how often it occurs, such as "SYMBOL_3_4", or just "JACKPOT".</summary>
    public string prize { get; set; } = "";

    /// <summary><see cref="SlotsSymbol.NONE"/> for a prize that this version doesn't know.</summary>
    [JsonIgnore]
    public SlotsSymbol Symbol => Read().Symbol;

    [JsonIgnore]
    public int Repetitions => Read().Repetitions;

    public static string CodeOf(SlotsSymbol symbol, int repetitions) =>
        symbol == SlotsSymbol.JACKPOT ? $"{symbol}" : $"{symbol}_{repetitions}";

    (SlotsSymbol Symbol, int Repetitions) Read()
    {
        if (prize == $"{SlotsSymbol.JACKPOT}") return (SlotsSymbol.JACKPOT, 1);
        int end = prize.LastIndexOf('_');
        return end > 0 && int.TryParse(prize[(end + 1)..], out int repetitions)
            && Enum.TryParse(prize[..end], out SlotsSymbol symbol) && Enum.IsDefined(symbol) && symbol != SlotsSymbol.NONE
                ? (symbol, repetitions)
                : (SlotsSymbol.NONE, 0);
    }
}
