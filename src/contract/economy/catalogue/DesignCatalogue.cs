/*
 * Builds the products for two categories that the constructor of ProductCatalogue adds to the game
 * family. Each call creates new objects, because a product holds its own sale price and the
 * category it belongs to, so catalogues can't share them. Names must be unique within each list,
 * or the dictionary in ProductCategory throws.
 */
namespace Zorvanta.Contract.Economy;

/// <summary>The tables and cues in the order of the shop. The game finds their drawings by these names.</summary>
static class DesignCatalogue
{
    /// <summary>
    /// Only "bclassicgreen" costs 0 without being reserved for VIPs, so ProductCategory.Default
    /// picks it.
    /// </summary>
    public static Product[] CreateTables() =>
    [
        new("bclassicgreen", 0),
        new("bclassicred", 5000),
        new("bclassicblue", 0, isVip: true),
        new("bmarble", 10000),
        new("belegant", 0, isVip: true),
        new("bneon", 0, isVip: true),
        new("belvish", 20000),
        new("burban", 35000),
        new("bpirate", 0, isVip: true),
        new("btribal", 50000),
        new("bminimalorange", 60000),
        new("blava", 75000),
        new("bice", 0, isVip: true),
        new("bgalaxy", 0, isVip: true),
        new("borientnights", 75000),
    ];

    /// <summary>
    /// A cost of 0 with isVip isn't free for all: PlayerProducts.IsProductActivable still requires
    /// VIP status unless the cue is owned.
    /// </summary>
    public static Product[] CreateCues() =>
    [
        new("cclassic", 0),
        new("cbasic", 1000),
        new("cskull", 7000),
        new("cfire", 0, isVip: true),
        new("cgreenwand", 9000),
        new("crhombus", 14000),
        new("cpowerchrystal", 0, isVip: true),
        new("ccandyrainbow", 15000),
        new("cdiamond", 18000),
        new("ccheetah", 0, isVip: true),
        new("cblueluxe", 20000),
        new("cstandard", 0, isVip: true),
        new("cmoonstaff", 25000),
        new("charlequin", 0, isVip: true),
        new("ccamo", 30000),
        new("csakurabloom", 42000),
        new("cwhitewizard", 45000),
        new("cwoodmix", 0, isVip: true),
        new("celderwand", 40000),
        new("czebra", 50000),
        new("clasersword", 60000),
        new("cgreenenvy", 0, isVip: true),
        new("cpencil", 75000),
    ];
}
