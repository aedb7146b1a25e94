/*
 * Starts the game directly in a scene named in the settings, as a new player. Scenes that can
 * stand alone have to open and stay; the others have to lead to Home with an error that gives the
 * reason.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Tests.Net;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class FirstSceneTest
{
    [Theory]
    [InlineData("Avatarometer")]
    [InlineData("CompleteRegister")]
    [InlineData("CustomMatch", GameZone.Carambole)]
    [InlineData("CustomPlayers")]
    [InlineData("Limbo")]
    [InlineData("Login")]
    [InlineData("Match")]
    [InlineData("SlotsHome")]
    [InlineData("SlotsMine")]
    public void ANewPlayerCanStartInThisScene(string scene, string zone = GameZone.EightBall)
    {
        using var game = new OnlineGame(settings: new() { Zone = zone, FirstScene = scene });
        game.WaitFor(scene);
        // Two more seconds catch a scene that opens but soon sends the player elsewhere.
        game.Run(2);
        Assert.Equal(scene, game.Scene);
    }

    [Theory]
    [InlineData("CustomVenue", "Play a match first")]
    [InlineData("CustomPlayers", "two people")]
    [InlineData("ReconnectionScene", "connection to the server")]
    [InlineData("SetAtlas", "every start")]
    [InlineData("Nowhere", "The scenes are Avatarometer, ")]
    public void ASceneThatCannotBeTheFirstIsReportedAndTheGameGoesHome(string scene, string reason)
    {
        using var game = new OnlineGame(settings: new() { FirstScene = scene });
        game.ExpectsErrors = true;
        game.WaitFor("Home");
        // Exactly one error is allowed, so a second one on the way to Home fails the test too.
        Assert.Contains(reason, Assert.Single(game.Errors));
    }
}
