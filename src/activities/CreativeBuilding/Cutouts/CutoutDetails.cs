using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Extension methods that add common details to a <see cref="CutoutModel"/>, such as faces.</summary>
static class CutoutDetails
{
    /// <summary>Adds a face to the model, with eyes, cheeks and a smile.</summary>
    /// <param name="size">Scale factor. At size 1, the face is 30 drawing units wide.</param>
    public static void AddFace(this CutoutModel model, float x, float y, float size = 1)
    {
        model.AddCheeks(x, y - 4 * size, 12.5f * size, 2.7f * size);
        model.AddEyes(x, y + 2 * size, 7.5f * size, 3.8f * size);
        model.AddSmile(x, y - 3.5f * size, 4.2f * size);
    }

    public static void AddCheeks(this CutoutModel model, float x, float y, float apart, float radius = 3) =>
        model.AddPrint(Palette.Blossom, Dots(radius, (x - apart, y), (x + apart, y)));

    /// <summary>Adds two eyes side by side to the model.</summary>
    /// <param name="apart">Horizontal distance of each eye from their midpoint, in drawing units.</param>
    public static void AddEyes(this CutoutModel model, float x, float y, float apart, float radius = 4)
    {
        model.AddEye(x - apart, y, radius);
        model.AddEye(x + apart, y, radius);
    }

    public static void AddEye(this CutoutModel model, float x, float y, float radius = 4)
    {
        model.AddPrint(Palette.Milk, Disc(x, y, radius));
        model.AddPrint(Palette.Night, Disc(x, y - .05f * radius, .72f * radius));
        model.AddBall(Palette.Milk, x + .25f * radius, y + .28f * radius, .24f * radius);
    }

    /// <summary>Prints a smile on the model.</summary>
    /// <param name="width">Half the width of the smile, in drawing units.</param>
    public static void AddSmile(this CutoutModel model, float x, float y, float width, Colour? colour = null) =>
        model.AddLine(colour ?? Palette.Night, width: 1, FormattableString.Invariant($"M{x - width} {y}q{width} {-width} {2 * width} 0"));

    /// <summary>Adds a snout to the model: a nose above the mouth of a cat, bear or rabbit.</summary>
    public static void AddSnout(this CutoutModel model, float x, float y, Colour nose, float size = 1)
    {
        model.AddPrint(Palette.Night, Stroke(.9f / size, "M-5-3.5q3-3.5 5 1.5q2-5 5-1.5").Scaled(size).Moved(x, y));
        model.AddBall(nose, x, y, 3.2f * size, 2.3f * size);
    }

    public static void AddWheel(this CutoutModel model, float x, float radius, Colour hub)
    {
        float y = radius + .5f;
        model.AddFrontPart(Palette.Night, Disc(x, y, radius));
        model.AddPrint(hub, Disc(x, y, .52f * radius));
        model.AddBall(Palette.Milk, x, y, .2f * radius);
    }
}
