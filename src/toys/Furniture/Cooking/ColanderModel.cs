namespace Toybox.Toys.Furniture;

/// <summary>3D model of a colander.</summary>
static class ColanderModel
{
    /// <summary>Adds a colander to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        BowlModel.Draw(mesh, colour, colour.Mix(Palette.Night, .1f), radius: .68f);
        mesh.SetPaint(colour);
        mesh.ForBothSides(.66f,
            x => mesh.AddTube(radius: .05f, segments: 7, new(x, .5f, -.15f), new(x * 1.25f, .53f, 0), new(x, .5f, .15f)));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.SetPaint(Palette.Night);
        foreach (var (i, direction) in Angle.Directions(24).Index())
        {
            var (radius, y) = i % 2 == 0 ? (.625f, .37f) : (.53f, .22f);
            mesh.AddDot(direction.AtRadius(radius, y), outward: direction.AtHeight(-.8f), radius: .035f, detail: 2);
        }
    }
}
