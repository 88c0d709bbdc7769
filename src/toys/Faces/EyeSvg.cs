using static Toybox.Toys.Faces.FaceShapes;

namespace Toybox.Toys.Faces;

/// <summary>
/// SVG drawings of eyes for printed faces, each centred on the origin. The parameter is the pupil's offset to the right and down.
/// </summary>
static class EyeSvg
{
    public static string DotEye(Vector2 look)
    {
        string iris = Halo(look.X, look.Y, radiusX: 9.4f, radiusY: 11) + Ellipse(look.X, look.Y, radiusX: 7.8f, radiusY: 9.4f, Ink);
        string glints = Glint(look.X - 2.6f, look.Y - 3.7f, radius: 2.9f) + Glint(look.X + 2.7f, look.Y + 4, radius: 1.4f);
        return iris + glints;
    }

    public static string SparklingEye(Vector2 _)
    {
        string iris = Halo(0, 0, radiusX: 11, radiusY: 12.6f) + Ellipse(0, 0, radiusX: 9.4f, radiusY: 11, Ink);
        string glints = Glint(-3, -4, radius: 3.8f) + Glint(3.4f, 4, radius: 2) + Glint(3.6f, -3.4f, radius: 1.2f);
        return iris + glints;
    }

    public static string TearfulEye(Vector2 _)
    {
        string iris = Halo(0, 0, radiusX: 9.8f, radiusY: 10.8f) + Ellipse(0, 0, radiusX: 8.2f, radiusY: 9.4f, Ink);
        string tear = FilledPath("M-7 3.5 Q0 7 7 3.5 Q4 9 0 9 Q-4 9 -7 3.5Z", TearColour);
        return iris + Glint(-2.6f, -3.4f, radius: 3) + tear;
    }

    public static string WideEye(Vector2 look)
    {
        var centre = look * .7f;
        string eyeball = Ellipse(0, 0, radiusX: 10, radiusY: 11.5f, White, outline: 2.6f);
        string iris = Ellipse(centre.X, centre.Y, radiusX: 4.6f, radiusY: 5.4f, Ink);
        return eyeball + iris + Glint(centre.X - 1.4f, centre.Y - 1.8f, radius: 1.5f);
    }

    public static string HalfClosedEye(Vector2 look)
    {
        string iris = FilledPath("M-7.6 -1.5 L7.6 -1.5 Q7.6 8.6 0 8.6 Q-7.6 8.6 -7.6 -1.5Z", Ink);
        string lid = InkLine("M-9 -1.8 L9 -1.8");
        return iris + lid + Glint(look.X * .5f - 2, 2, radius: 1.8f);
    }

    public static string ArchedEye(Vector2 _) => InkLine("M-9 3.8 Q0 -10 9 3.8", width: 4.6f);

    public static string ClosedEye(Vector2 _) => InkLine("M-9 0 Q0 9 9 0", width: 4.6f);

    public static string SqueezedEye(Vector2 _) => InkLine("M-7 -7 L6.4 0 L-7 7", width: 4.6f);

    public static string HeartEye(Vector2 _) =>
        FilledPath("M0 10 C-16 -1 -10 -12 -4.5 -10 Q-1 -9 0 -5 Q1 -9 4.5 -10 C10 -12 16 -1 0 10Z", "#ee3355") + Glint(-5, -5, radius: 1.8f);

    static string Halo(float x, float y, float radiusX, float radiusY) =>
        "<g opacity='.2'>" + Ellipse(x, y, radiusX, radiusY, White) + "</g>";
}
