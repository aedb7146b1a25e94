using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Game.Account;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>Paints the rooms of the lobby and the waiting room before the player enters them.</summary>
public sealed class RoomsAhead(
    Stage stage, IZoneConfiguration zone, LocalStoreDriver store, ISceneController sceneController, ISession session,
    ActiveDesigns designs, LimboSession limbo)
{
    /// <summary>The stored name of the table that the player had in use.</summary>
    const string LastTable = "last_table";

    public void Begin()
    {
        sceneController.Leaving.Add(() =>
        {
            // The log-in takes a moment. Meanwhile the room is painted with the table that the player used last.
            if (sceneController.IsCurrentScene(StartScenes.SetAtlas)) PrepareHome(TableDesigns.Find(store.Get(LastTable)));
            if (sceneController.IsCurrentScene(LobbyScenes.Limbo)) VenueHallView.Prepare(stage, limbo.Venue.Name);
        });
        session.LoggedIn.Add(() =>
        {
            store.Persist(LastTable, designs.Table.Name);
            PrepareHome(designs.Table);
        });
    }

    /// <summary>
    /// Paints the lobby's room with a table. With the first table it exists already, because the start picture shows it.
    /// </summary>
    void PrepareHome(TableDesign table)
    {
        if (table != TableDesigns.All[0]) RoomPicture.Prepare(stage, table, zone.AppZone != GameZone.Carambole);
    }
}
