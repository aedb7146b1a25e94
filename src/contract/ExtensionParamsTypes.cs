namespace Zorvanta.Contract;

/// <summary>The argument names of the event that carries an extension's answer.</summary>
public static class ExtensionParamsTypes
{
    public const string CMD = "cmd";
    public const string PARAMS = "params";
}
