/*
 * Names the categories under which avatar components are stored and looked up. AvatarValidator
 * finds a component's category by this string and accepts each type once per record, and
 * HouseAvatar passes the same strings when it dresses an avatar. They are compile-time constants,
 * so code that uses them must be rebuilt after a change.
 */
namespace Zorvanta.Contract.Avatars;

/// <summary>The categories of what an avatar can wear.</summary>
public static class AvatarTypes
{
    public const string HEAD = "head";
    public const string HAIR = "hair";
    public const string EYES = "eyes";
    public const string EYEBROWS = "eyebrows";
    public const string NOSE = "nose";
    public const string MOUTH = "mouth";
    public const string EARS = "ears";
    public const string FOREHEAD = "forehead";
    public const string CHEEKBONES = "cheekbones";
    public const string MOUTH_FEATURE = "mouthfeature";
    public const string EYE_FEATURE = "eyefeature";
    public const string BEARD = "beard";
    public const string MOUSTACHE = "moustache";
    public const string BASE_CLOTHES = "baseclothes";
    public const string TOP_CLOTHES = "topclothes";
    public const string NECKPIECE = "neckpiece";
    public const string HEADPIECE = "headpiece";
    public const string GLASSES = "glasses";
    public const string EARRINGS = "earrings";
    public const string MISCELANEOUS = "misc";
    /// <summary>
    /// Differs from ColorTypes.BACKGROUND only in its case: this one names the component, the other
    /// its palette.
    /// </summary>
    public const string BACKGROUND = "background";

    /// <summary>Depends on the sex; players can't choose it.</summary>
    public const string BODY = "body";
}
