using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints an avatar from the back to the front. Missing parts get the default look.</summary>
public static class AvatarPainter
{
    public const float Width = 430, Height = 600;

    /// <summary>The width and height of the part that <see cref="PaintFace"/> shows.</summary>
    public const float FaceSize = 344;

    static readonly ConcurrentDictionary<(string Type, string Id), bool> Colored = [];

    const float FaceX = 43, FaceY = 80;

    // The point between the eyes.
    const float MiddleX = 215, MiddleY = 262;

    /// <summary>Paints only the head, in a circle.</summary>
    public static void PaintFace(SKCanvas canvas, AvatarProxy avatar)
    {
        canvas.Save();
        canvas.ClipPath(Shapes.Circle(FaceSize / 2, FaceSize / 2, FaceSize / 2), antialias: true);
        canvas.Translate(-FaceX, -FaceY);
        Paint(canvas, avatar);
        canvas.Restore();
    }

    public static void Paint(SKCanvas canvas, AvatarProxy avatar)
    {
        using var brush = new Brush(canvas, avatar);
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, Width, Height));
        canvas.Translate(MiddleX, MiddleY);
        DrawBackground(brush);
        Draw(AvatarTypes.MISCELANEOUS, id => Things.DrawBehind(brush, id));
        DrawHair(Hairstyles.DrawBack);
        Heads.DrawBody(brush);
        DrawClothes();
        Draw(AvatarTypes.EARS, id => Heads.DrawEars(brush, id));
        Heads.Draw(brush);
        DrawFace();
        Draw(AvatarTypes.GLASSES, id => Glasses.DrawArms(brush, id));
        DrawHair((_, id, _) => Hairstyles.DrawFront(brush, id));
        Draw(AvatarTypes.EARRINGS, id => Earrings.Draw(brush, id));
        DrawPair(AvatarTypes.EYEBROWS, (id, apart) => Eyebrows.Draw(brush, id, apart));
        Draw(AvatarTypes.EYE_FEATURE, id => FaceMarks.DrawAroundEyes(brush, id));
        Draw(AvatarTypes.GLASSES, id => Glasses.Draw(brush, id));
        Draw(AvatarTypes.HEADPIECE, id => Headpieces.Draw(brush, id));
        Draw(AvatarTypes.MISCELANEOUS, id => Things.DrawInFront(brush, id));
        canvas.Restore();

        void DrawClothes()
        {
            var top = avatar.GetComponent(AvatarTypes.TOP_CLOTHES);
            var hidden = AvatarConfiguration.GetComponent(top.Type, top.Id)?.IncompatibleCategories ?? [];
            if (!hidden.Contains(AvatarTypes.BASE_CLOTHES))
                Draw(AvatarTypes.BASE_CLOTHES, id => Clothes.Draw(brush, id, isUnderJacket: top.IsActived));
            Draw(AvatarTypes.TOP_CLOTHES, id => TopClothes.Draw(brush, id));
            Draw(AvatarTypes.NECKPIECE, id => Neckpieces.Draw(brush, id));
        }

        void DrawFace()
        {
            Draw(AvatarTypes.FOREHEAD, id => FaceMarks.DrawForehead(brush, id));
            Draw(AvatarTypes.CHEEKBONES, id => FaceMarks.DrawCheeks(brush, id));
            DrawPair(AvatarTypes.EYES, (id, apart) => Eyes.Draw(brush, id, apart));
            Draw(AvatarTypes.BEARD, id => Beards.Draw(brush, id));
            Draw(AvatarTypes.MOUTH, id => Mouths.Draw(brush, id));
            Draw(AvatarTypes.MOUSTACHE, id => Moustaches.Draw(brush, id));
            Draw(AvatarTypes.NOSE, id => Noses.Draw(brush, id));
            Draw(AvatarTypes.MOUTH_FEATURE, id => FaceMarks.DrawAroundMouth(brush, id));
        }

        void DrawHair(Action<Brush, string, bool> draw)
        {
            bool isUnderHat = Headpieces.Covers(avatar.GetComponent(AvatarTypes.HEADPIECE).Id);
            canvas.Save();
            if (isUnderHat) canvas.ClipPath(Headpieces.BelowBrim, antialias: true);
            Draw(AvatarTypes.HAIR, id => draw(brush, id, isUnderHat));
            canvas.Restore();
        }

        void Draw(string type, Action<string> draw) => DrawPair(type, (id, _) => draw(id));

        void DrawPair(string type, Action<string, float> draw)
        {
            var component = avatar.GetComponent(type);
            string id = AvatarConfiguration.GetComponent(type, component.Id)?.Id
                ?? AvatarFactory.DefaultComponentName(type, avatar.Sex);
            if (id.Length == 0) return;
            brush.Color = avatar.GetColor(type).ToPaint();
            canvas.Save();
            canvas.Translate(0, -Math.Clamp(component.OffsetY, -AvatarValidator.MaxOffset, AvatarValidator.MaxOffset));
            draw(id, Math.Clamp(component.OffsetX, -AvatarValidator.MaxOffset, AvatarValidator.MaxOffset));
            canvas.Restore();
        }
    }

    /// <summary>Whether the chosen colour is visible on a piece. Some pieces always have the same colours.</summary>
    public static bool ShowsColor(string type, string id) => Colored.GetOrAdd((type, id), static piece =>
    {
        var avatar = AvatarFactory.CreateRandomAvatar(new Random(0));
        avatar.ChangeComponent(new(piece.Type, piece.Id));
        return !PaintIn(new AvatarColor(255, 0, 255)).SequenceEqual(PaintIn(new AvatarColor(0, 255, 0)));

        byte[] PaintIn(AvatarColor color)
        {
            const float scale = 0.2f;
            avatar.ChangeComponentColor(piece.Type, color);
            using var bitmap = new SKBitmap((int)(Width * scale), (int)(Height * scale));
            using var canvas = new SKCanvas(bitmap);
            canvas.Scale(scale);
            Paint(canvas, avatar);
            return bitmap.Bytes;
        }
    });

    static void DrawBackground(Brush brush)
    {
        var color = brush.Avatar.GetColor(AvatarTypes.BACKGROUND).ToPaint();
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(-60, -120), 400, [color.Mix(Brush.White, 0.3f), color.Shade(0.4f)], SKShaderTileMode.Clamp);
        brush.Canvas.DrawPaint(paint);
    }
}
