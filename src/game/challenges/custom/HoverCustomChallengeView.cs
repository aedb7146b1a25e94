using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Challenges;

/// <summary>Explains a choice while the pointer is over it. All share one tip.</summary>
public sealed class HoverCustomChallengeView(Func<string> text, HoverTip tip) : Component
{
    protected override void OnCreated() => Object.Get<TouchArea>()!.Hovered += isOver =>
    {
        if (isOver) tip.Show(text, Object);
        else tip.Hide();
    };
}
