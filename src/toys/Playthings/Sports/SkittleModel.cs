namespace Toybox.Toys.Playthings;

/// <summary>Model of a skittle with a face.</summary>
static class SkittleModel
{
    /// <summary>Draws a skittle with a face.</summary>
    public static void Draw(MeshBuilder mesh, Colour stripe)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
            new(0, 0), new(.17f, 0), new(.2f, .05f), new(.27f, .36f), new(.22f, .68f), new(.13f, .92f), new(.15f, 1.12f),
            new(.12f, 1.28f), new(0, 1.35f)));
        mesh.SetPaint(stripe);
        foreach (var (y, radius) in new[] { (.82f, .172f), (.93f, .143f) })
            mesh.AddRevolved(new(0, y, 0), segments: 22, edgeRadius: .015f, new(.08f, 0), new(radius, 0), new(radius - .01f, .055f),
                new(.08f, .055f));
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.05f, x => mesh.AddSphere(new(x, 1.16f, -.135f), new Vector3(.018f, .026f, .014f), detail: 2));
        mesh.AddSmile(new(0, 1.1f, -.145f), halfWidth: .045f, thickness: .01f);
    }
}
