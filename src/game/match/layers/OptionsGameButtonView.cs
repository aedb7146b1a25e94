/*
 * Sends the event by which OptionsGameLayerMediator opens or closes the options menu.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Match;

public sealed class OptionsGameButtonView : View
{
    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public void ToogleGameOptions() => Dispatcher.Dispatch(GameBaseEvents.TOOGLE_OPTIONS_GAME_LAYER);
}
