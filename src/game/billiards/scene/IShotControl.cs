namespace Zorvanta.Game.Billiards;

/// <summary>A control that is shown while a shot is prepared.</summary>
public interface IShotControl
{
    void Show();

    void Hide();
}
