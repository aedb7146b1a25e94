/*
 * Holds the shop's panel names as compile-time constants, so an assembly that uses them keeps the
 * old text until it is compiled again.
 */
namespace Zorvanta.Game.Economy;

/// <summary>The names of the shop's panels.</summary>
public static class ShopPanels
{
    public const string Home = "Shop/Shop Home Panel";
    public const string Tables = "Shop/Design Shop Panel";
    public const string Cues = "Shop/Secondary Design Shop Panel";
    public const string Preview = "Shop/Design Preview";
    public const string Phrases = "Shop/Chat Shop Panel";
    public const string Vip = "Shop/Vip Shop Panel";
}
