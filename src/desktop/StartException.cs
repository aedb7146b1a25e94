namespace Zorvanta.Desktop;

/// <summary>What keeps the game from starting, in words for the player.</summary>
sealed class StartException(string message) : Exception(message);
