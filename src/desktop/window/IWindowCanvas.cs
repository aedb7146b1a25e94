using Zorvanta.Engine;

namespace Zorvanta.Desktop.Window;

/// <summary>What a window is drawn on.</summary>
interface IWindowCanvas : IDisposable
{
    void Show(Stage stage);
}
