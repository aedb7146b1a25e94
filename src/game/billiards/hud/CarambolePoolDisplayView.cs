using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>Holds the score boards of the two ways to play carambole, of which one is shown.</summary>
public sealed class CarambolePoolDisplayView(
    CaramboleDisplayView caramboleDisplayView, FrenchDisplayView frenchDisplayView) : View
{
    public void ShowCarambole() => Show(caramboleDisplayView);

    public void ShowFrench() => Show(frenchDisplayView);

    public void Hide() => Object.IsActive = false;

    void Show(View board)
    {
        caramboleDisplayView.Object.IsActive = board == caramboleDisplayView;
        frenchDisplayView.Object.IsActive = board == frenchDisplayView;
    }
}
