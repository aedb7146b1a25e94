namespace Zorvanta.Engine.Display;

public static class Finding
{
    /// <summary>The descendant at a path of names such as "Bar/Label".</summary>
    public static DisplayObject? Find(this DisplayObject thing, string path) => path.Split('/').Aggregate(
        (DisplayObject?)thing, (node, name) => node?.Children.FirstOrDefault(child => child.Name == name));
}
