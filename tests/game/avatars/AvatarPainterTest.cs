using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Game.Avatars;

namespace Zorvanta.Game.Tests.Avatars;

public sealed class AvatarPainterTest
{
    [Fact]
    public void EveryProductIsVisibleAndLooksDifferentFromTheOthers()
    {
        var seen = AvatarConfiguration.Categories.SelectMany(category => category.Products).AsParallel()
            .Select(product => (product, Look: Paint(Wearing(product.Type, product.Id, product.IsManAvailable)))).ToList();

        var alike = seen.GroupBy(look => (look.product.Type, look.product.IsManAvailable, look.Look))
            .Where(same => same.Count() > 1)
            .Select(same => $"{same.Key.Type} {string.Join(", ", same.Select(look => look.product.Id))} look alike");
        var invisible = seen.Where(look => !AvatarConfiguration.FindCategory(look.product.Type)!.IsMandatory
                && look.Look == Paint(Wearing(look.product.Type, null, look.product.IsManAvailable)))
            .Select(look => $"{look.product.Type} {look.product.Id} can't be seen");
        Assert.Empty(alike.Concat(invisible));
    }

    [Theory]
    [InlineData("hair", "999")]
    [InlineData("baseclothes", null)]
    [InlineData("tail", "1")]
    public void AnUnknownComponentLeavesTheStandardLook(string type, string? id)
    {
        var newcomer = Wearing("hair", "33", true);
        string usual = Paint(newcomer);
        newcomer.ChangeComponent(new(type, id));
        Assert.Equal(usual, Paint(newcomer));
        Paint(new AvatarProxy(new()));
    }

    static AvatarProxy Wearing(string type, string? id, bool isMan)
    {
        var avatar = AvatarFactory.CreateRandomAvatar(new Random(3), isMan ? Sex.Man : Sex.Woman);
        avatar.ChangeComponent(new("hair", isMan ? "33" : "18"));
        avatar.ChangeComponent(new(type, id));
        avatar.ChangeComponentColor(type, new AvatarColor(200, 40, 120));
        return avatar;
    }

    static string Paint(AvatarProxy avatar)
    {
        const float scale = 0.3f;
        using var bitmap = new SKBitmap((int)(AvatarPainter.Width * scale), (int)(AvatarPainter.Height * scale));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        AvatarPainter.Paint(canvas, avatar);
        canvas.Flush();
        return Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(bitmap.GetPixelSpan()));
    }
}
