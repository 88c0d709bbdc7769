namespace Toybox.Toys.Playthings;

/// <summary>3D model of a skittle (bowling pin) with a face.</summary>
static class SkittleModel
{
    /// <summary>Draws an upright skittle with two stripes around its neck.</summary>
    public static void Draw(MeshBuilder mesh, Colour stripe)
    {
        var profile = mesh.CreateSmoothProfile(
            new(0, 0), new(.17f, 0), new(.2f, .05f), new(.27f, .36f), new(.22f, .68f), new(.13f, .92f), new(.15f, 1.12f),
            new(.12f, 1.28f), new(0, 1.35f));
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 24, profile);
        mesh.Paint = stripe;
        DrawStripe(mesh, y: .82f, radius: .172f);
        DrawStripe(mesh, y: .93f, radius: .143f);
        DrawFace(mesh.SetPaint(Palette.Night));
    }

    static void DrawStripe(MeshBuilder mesh, float y, float radius) => mesh.AddRevolved(new(0, y, 0), segments: 22, edgeRadius: .015f,
        new(.08f, 0), new(radius, 0), new(radius - .01f, .055f), new(.08f, .055f));

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.ForBothSides(.05f, x => mesh.AddSphere(new(x, 1.16f, -.135f), radii: new(.018f, .026f, .014f), detail: 2));
        mesh.AddSmile(new(0, 1.1f, -.145f), halfWidth: .045f, thickness: .01f);
    }
}
