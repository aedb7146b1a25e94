using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Objects for the upper corners of the scenes between the lobby and a match.</summary>
static class SceneCorners
{
    const float Y = 332;

    /// <summary>The player's coins.</summary>
    public static DisplayObject Purse() =>
        AtEdge(new() { LeftAnchor = 120 }).With(PlayerCoinsView.Create(180));

    public static DisplayObject Home(HomeButtonView home) =>
        AtEdge(new() { RightAnchor = 58 }).With(Buttons.Icon(Icons.Home, home.OnPressHome).With(home));

    /// <summary>A button to something that the player can do while waiting.</summary>
    public static DisplayObject Pastime(HomePlace place) => AtEdge(new() { LeftAnchor = 120 }).With(
        Buttons.Create(ButtonLook.Secondary, place.Text, null, 180, Measures.SmallButtonHeight, place.Icon)
            .With(new HomePlaceView(place)).With(new ProtectDoubleClickView()).At(0, -56));

    static DisplayObject AtEdge(MyAnchors anchors) => new("Corner") { Y = Y, Components = { anchors } };
}
