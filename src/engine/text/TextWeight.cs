/*
 * The member names form part of the font file names in Typefaces.
 */
namespace Zorvanta.Engine.Text;

public enum TextWeight
{
    Regular,
    Medium,
    SemiBold,
    Bold,
}
