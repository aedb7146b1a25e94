namespace Zorvanta.Contract.Players;

public sealed class CoinDto
{
    public int amount { get; set; }
}
