/*
 * Carries a colour as three whole numbers, zero until set.
 */
namespace Zorvanta.Contract.Avatars;

public sealed class ColorDto
{
    public int r { get; set; }
    public int g { get; set; }
    public int b { get; set; }
}
