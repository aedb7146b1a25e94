namespace Zorvanta.Desktop;

/// <summary>A setting that can't be used; the message tells the player which one, and what it may be.</summary>
sealed class SettingException(string message) : Exception(message);
