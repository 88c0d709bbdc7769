namespace Toybox.Toys.Furniture;

/// <summary>3D model of a cake stand.</summary>
static class CakeStandModel
{
    /// <summary>Adds a cake stand to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float FootHeight = .62f;
        Vector2[] foot =
            [new(0, 0), new(.5f, 0), new(.44f, .1f), new(.12f, .22f), new(.1f, .5f), new(.3f, FootHeight), new(0, FootHeight)];
        Vector2[] plate = [new(0, 0), new(1, 0), new(1.02f, .12f), new(.96f, .12f), new(.94f, .06f), new(0, .06f)];
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .05f, foot);
        mesh.AddRevolved(new(0, FootHeight - .02f, 0), segments: 36, edgeRadius: .04f, plate);
        mesh.Paint = colour.Mix(Palette.Milk, .5f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(18))
                mesh.AddSphere(direction.AtRadius(.99f, FootHeight), radius: .08f, detail: 2);
    }
}
