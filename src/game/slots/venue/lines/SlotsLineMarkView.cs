using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// A pay line's number beside the reels, bright while the line is played. It shows its line under the pointer; where the player
/// chooses how many lines he plays, a press takes all up to this one.
/// </summary>
public sealed class SlotsLineMarkView(int line) : View
{
    [Inject] public SlotsConsoleStatus ConsoleStatus { get; set; } = null!;

    public static DisplayObject Create(int line, SlotsVenueView venue) => new("Line Mark")
    {
        X = PayLine.IsLeft(line) ? -PayLine.MarkX : PayLine.MarkX,
        Y = PayLine.MarkY(line),
        Components =
        {
            new Frame(32, PayLine.MarkHeight - 4, 8)
            {
                Color = new(0xFF1A1712),
                BorderColor = PayLine.ColorOf(line),
                BorderWidth = 2,
            },
            new TouchArea
            {
                Hovered = isOver =>
                {
                    if (isOver) venue.ShowLine(line);
                },
                Clicked = () => venue.ChooseLines(line),
            },
            new SlotsLineMarkView(line),
        },
        Children =
        {
            new("Number")
            {
                Components = { new Label { Text = $"{line}", Style = Typography.Caption, Color = PayLine.ColorOf(line) } },
            },
        },
    };

    [PostConstruct]
    public void Init()
    {
        ConsoleStatus.Changed += Render;
        Render();
    }

    void Render()
    {
        bool isPlayed = ConsoleStatus.Lines >= line;
        Object.Get<Frame>()!.BorderWidth = isPlayed ? 2 : 0;
        Object.Find("Number")!.Alpha = isPlayed ? 1 : 0.5f;
    }
}
