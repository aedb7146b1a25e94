namespace Zorvanta.Desktop;

/// <summary>What keeps the game from starting, in words for the player. They are asked for once his language is known.</summary>
sealed class StartException(Func<string> text) : Exception
{
    public override string Message => text();
}
