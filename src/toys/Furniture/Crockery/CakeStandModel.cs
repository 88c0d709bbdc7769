namespace Toybox.Toys.Furniture;

/// <summary>Model of a cake stand.</summary>
static class CakeStandModel
{
    /// <summary>Adds a cake stand to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.44f, .1f), new(.12f, .22f), new(.1f, .5f), new(.3f, .62f), new(0, .62f));
        mesh.AddRevolved(new(0, .6f, 0), segments: 36, edgeRadius: .04f, new(0, 0), new(1, 0), new(1.02f, .12f), new(.96f, .12f),
                new(.94f, .06f), new(0, .06f));
        mesh.Paint = colour.Mix(Palette.Milk, .5f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(18))
                mesh.AddSphere(direction.AtRadius(.99f, .62f), radius: .08f, detail: 2);
    }
}
