namespace Zorvanta.Game.Billiards;

/// <summary>Something that is on the screen while a shot is prepared.</summary>
public interface IShotControl
{
    void Show();

    void Hide();
}
