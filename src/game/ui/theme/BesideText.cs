using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Keeps a picture directly in front of a centred text, whose width depends on the language.</summary>
sealed class BesideText(Label text) : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds) => Object.X = -(text.TextWidth + Object.Widget!.Width) / 2 - Measures.Near;
}
