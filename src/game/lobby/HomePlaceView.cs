using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Lobby;

/// <summary>Makes a button lead to one of the lobby's places from elsewhere. Where there is no way, there is no button.</summary>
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
