using Zorvanta.Engine;

namespace Zorvanta.Desktop.Window;

/// <summary>Draws a stage in a window.</summary>
interface IWindowCanvas : IDisposable
{
    void Show(Stage stage);
}
