namespace Zorvanta.Game.Kernel;

public sealed class WebGLDevice() : Device(TYPE)
{
    public const string TYPE = "web_gl";
}
