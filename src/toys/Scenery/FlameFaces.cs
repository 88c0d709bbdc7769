namespace Toybox.Toys.Scenery;

/// <summary>Faces for the flames of a mischievous fire. Place them in front of a <see cref="Flame"/>.</summary>
public static class FlameFaces
{
    const float EyeX = .21f;

    static readonly Colour ink = new(0x5A1E10);

    /// <summary>Position of a fire's face, relative to the flame.</summary>
    public static readonly Vector3 Position = new(0, .72f, -.68f);

    /// <summary>Mischievous face with slanted eyebrows.</summary>
    public static readonly Model Grin = Model.Create(static mesh =>
    {
        mesh.ForBothSides(EyeX, x =>
        {
            DrawEye(mesh, x, radius: .14f, pupilRadius: .085f, pupilY: .13f);
            DrawEyebrow(mesh, x, innerY: .32f, outerY: .42f);
        });
        DrawGrinningMouth(mesh);
    });

    /// <summary>Startled face with wide eyes and raised eyebrows.</summary>
    public static readonly Model Gasp = Model.Create(static mesh =>
    {
        mesh.ForBothSides(EyeX, x =>
        {
            DrawEye(mesh, x, radius: .17f, pupilRadius: .06f, pupilY: .19f);
            DrawEyebrow(mesh, x, innerY: .47f, outerY: .4f);
        });
        DrawOpenMouth(mesh);
    });

    static void DrawEye(MeshBuilder mesh, float x, float radius, float pupilRadius, float pupilY)
    {
        mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(x, .16f, 0), radii: new(radius, radius * 1.15f, .1f), detail: 5);
        mesh.SetPaint(ink).AddSphere(new(x * .86f, pupilY, -.08f), pupilRadius, detail: 4);
    }

    static void DrawEyebrow(MeshBuilder mesh, float eyeX, float innerY, float outerY)
    {
        const float HalfWidth = .13f;
        float side = MathF.Sign(eyeX);
        Vector3 innerEnd = new(eyeX - side * HalfWidth, innerY, -.06f);
        Vector3 outerEnd = new(eyeX + side * HalfWidth, outerY, -.04f);
        mesh.AddTube(radius: .035f, segments: 6, innerEnd, outerEnd);
    }

    static void DrawGrinningMouth(MeshBuilder mesh)
    {
        var mouth = Outline.SmoothClosed(
            new(-.2f, -.06f), new(-.12f, -.2f), new(0, -.25f), new(.14f, -.2f), new(.24f, 0), new(.02f, -.07f));
        mesh.SetPaint(ink).AddExtruded(mouth, thickness: .08f, edgeRadius: .02f);
        DrawTooth(mesh);
    }

    static void DrawTooth(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).AddBox(.06f, -.09f, -.04f, size: new(.09f, .06f, .05f), edgeRadius: .015f);

    static void DrawOpenMouth(MeshBuilder mesh) =>
        mesh.SetPaint(ink).AddSphere(new(0, -.16f, -.04f), radii: new(.09f, .11f, .06f), detail: 4);
}
