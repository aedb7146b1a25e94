using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>A message of the server: its command code and its body.</summary>
public sealed record ExtensionResponse(string Cmd, SfsObject Data);
