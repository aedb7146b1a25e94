using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>What a user of the room said to the others.</summary>
public sealed record ObjectMessage(string Sender, SfsObject Data);
