namespace Zorvanta.Game.Kernel;

/// <summary>The rules a match is played by, such as "carambole".</summary>
public interface IGameMode : IConfigOption;
