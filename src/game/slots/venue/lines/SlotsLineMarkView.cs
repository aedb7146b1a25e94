using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// The number of a pay line beside the reels. It is bright if the line is played, and shows its line when the mouse is over it.
/// Where the player chooses the number of lines, a click selects all lines up to this one.
/// </summary>
public sealed class SlotsLineMarkView(int line, Frame ground, Label number) : View
{
    [Inject] public SlotsConsoleStatus ConsoleStatus { get; set; } = null!;

    public static DisplayObject Create(int line, SlotsVenueView venue)
    {
        var color = PayLine.ColorOf(line);
        var ground = new Frame(32, PayLine.MarkHeight - 4, 8) { Color = new(0xFF1A1712), BorderColor = color, BorderWidth = 2 };
        var number = new Label { Text = $"{line}", Style = Typography.Caption, Color = color };
        return new("Line Mark")
        {
            X = PayLine.IsLeft(line) ? -PayLine.MarkX : PayLine.MarkX,
            Y = PayLine.MarkY(line),
            Components =
            {
                ground,
                new TouchArea
                {
                    Hovered = isOver =>
                    {
                        if (isOver) venue.ShowLine(line);
                    },
                    Clicked = () => venue.ChooseLines(line),
                },
                new SlotsLineMarkView(line, ground, number),
            },
            Children = { new("Number") { Components = { number } } },
        };
    }

    [PostConstruct]
    public void Init()
    {
        Listen(ConsoleStatus.Changed, Render);
        Render();
    }

    void Render()
    {
        bool isPlayed = ConsoleStatus.Lines >= line;
        ground.BorderWidth = isPlayed ? 2 : 0;
        number.Object.Alpha = isPlayed ? 1 : 0.5f;
    }
}
