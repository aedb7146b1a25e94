using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>A message from a user to the others in the room.</summary>
public sealed record ObjectMessage(string Sender, SfsObject Data);
