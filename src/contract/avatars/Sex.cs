/*
 * Undefined comes first, which makes it the default value.
 */
namespace Zorvanta.Contract.Avatars;

public enum Sex
{
    Undefined,
    Man,
    Woman,
}
