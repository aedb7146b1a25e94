using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Lobby;

/// <summary>Makes a button outside the lobby open one of the lobby's places. It is hidden if the place isn't available.</summary>
public sealed class HomePlaceView(HomePlace place) : View
{
    [Inject] public HomeMenu Menu { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = Menu.Has(place);
        Object.Get<TouchArea>()!.Clicked += () => Menu.Open(place);
    }
}
