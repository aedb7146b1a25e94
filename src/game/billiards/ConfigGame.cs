/*
 * Sets up the application for its zone, all in the constructor. The carambole zone gets two game
 * modes and its own opponent settings, other zones get the standard mode alone, and the player
 * class, actions and venues are common to both.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The game modes, actions and venues of billiards.</summary>
public sealed class ConfigGame : ApplicationConfiguration
{
    public ConfigGame(ISFSConfig sfsConfig) : base(sfsConfig)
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

        // PoolSeats casts the match's players to PoolPlayer, so this factory has to return that
        // type.
        SetPlayerClass((record, zone) => new PoolPlayer(record, zone));
        RegisterAction<StatusBoardAction>();
        RegisterAction<ShotAction>();
        RegisterAction<AimAction>();
        RegisterAction<HandBallAction>();

        foreach (var venue in VenueConfiguration.Standard) AddVenue(venue);
    }

    public override string AppVersion => "5.0.0";
}
