namespace Zorvanta.Desktop;

/// <summary>
/// An error that keeps the game from starting. Its message is for the player, and is created once their language is known.
/// </summary>
sealed class StartException(Func<string> text) : Exception
{
    public override string Message => text();
}
