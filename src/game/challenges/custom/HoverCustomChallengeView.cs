using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Challenges;

/// <summary>Explains an option while the pointer is over it. All options share one tip.</summary>
public sealed class HoverCustomChallengeView(Func<string> text, HoverTip tip) : Component
{
    protected override void OnCreated() => Object.Get<TouchArea>()!.Hovered += isOver =>
    {
        if (isOver) tip.Show(text, Object);
        else tip.Hide();
    };
}
