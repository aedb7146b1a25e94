namespace Zorvanta.Protocol;

/// <summary>The kinds of <see cref="SystemAction.Talk"/> messages.</summary>
public enum TalkKind : byte
{
    Public = 0,
    Private = 1,
    Moderator = 2,
    Administrator = 3,
    Object = 4,
}
