using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>What billiards brings to the platform.</summary>
public sealed class ConfigGame : ApplicationConfiguration
{
    const int AssetsVersion = 24;

    static readonly string[] TableDesigns =
    [
        "bclassicgreen", "bclassicred", "bclassicblue", "bmarble", "belegant", "bneon", "belvish", "burban", "bpirate", "btribal",
        "bminimalorange", "blava", "bice", "bgalaxy", "borientnights",
    ];

    static readonly string[] CueDesigns =
    [
        "cclassic", "cbasic", "cskull", "cfire", "cgreenwand", "crhombus", "cpowerchrystal", "ccandyrainbow", "cdiamond",
        "ccheetah", "cblueluxe", "cstandard", "cmoonstaff", "charlequin", "ccamo", "csakurabloom", "cwhitewizard", "cwoodmix",
        "celderwand", "czebra", "clasersword", "cgreenenvy", "cpencil",
    ];

    public ConfigGame(ISFSConfig sfsConfig, Log log) : base(sfsConfig)
    {
        AddPlayersMode(new Players2Mode());
        if (AppZone == GameZone.Carambole)
        {
            AddGameModeA(new FrenchBilliardMode());
            AddGameModeA(new CaramboleMode());
            DisableCustomPlayers();
            SetHumanAsDefaultOpponent();
        }
        else
        {
            AddGameModeA(new GameMode(PoolRules.StandardMode));
        }
        SetDefaultChallenge(GetDefaultGameModeA()!, GetDefaultPlayersMode()!);

        SetPlayerClass((record, zone) => new PoolPlayer(record, zone));
        RegisterAction<StatusBoardAction>();
        RegisterAction<ShotAction>();
        RegisterAction<AimAction>();
        RegisterAction<HandBallAction>();

        AddVenue(new PassportVenue(false));
        AddVenue(new TuristVenue(false));
        AddVenue(new PriorityVenue(false));
        AddVenue(new BusinessVenue(false));
        AddVenue(new LuxuryVenue(false));
        foreach (string design in TableDesigns) AddDesign(design);
        foreach (string design in CueDesigns) AddSecondaryDesign(design);
        log.Trace($"Engine: {EngineVersion} - App: {AppVersion} - Assets: {AppCacheVersion}");
    }

    public override string AppVersion => "5.0.0";

    public override int AppCacheVersion => VersionCalculator.GetGameVersion(AppZone) + AssetsVersion;
}
