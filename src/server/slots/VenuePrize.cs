/*
 * Holds one prize of a spin and converts it into the contract's record, merging symbol and
 * repetitions into one code.
 */
using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <param name="Line">Counted from 0.</param>
readonly record struct VenuePrize(int Line, SlotsSymbol Symbol, int Repetitions, int Coins)
{
    public SlotsSpinResultPrize ToRecord() => new()
    {
        line = Line,
        baseWinnings = Coins,
        prize = SlotsSpinResultPrize.CodeOf(Symbol, Repetitions),
    };
}
