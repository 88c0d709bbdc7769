namespace Toybox.Toys.Furniture;

/// <summary>Model of a coat stand with a scarf and a hat.</summary>
static class CoatStandModel
{
    /// <summary>Draws a coat stand with a scarf and a hat.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood)
    {
        mesh.SetPaint(wood).AddRevolved(segments: 20, edgeRadius: .08f,
            new(0, 0), new(.75f, 0), new(.7f, .16f), new(.14f, .3f), new(.1f, 3.7f), new(0, 3.7f));
        mesh.AddSphere(new(0, 3.8f, 0), radius: .2f, detail: 5);
        foreach (var direction in Angle.Directions(4, startAngle: 20))
            mesh.AddTube(radius: .08f, segments: 8,
                direction.AtRadius(.08f, 3.1f), direction.AtRadius(.5f, 3.15f), direction.AtRadius(.62f, 3.42f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddTube(segments: 10, t => .2f - .05f * t,
            new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f), new(-.5f, 2.1f, -.3f));
        mesh.SetPaint(Palette.Sky).AddRevolved(new(.62f, 3.34f, -.1f), segments: 20, edgeRadius: .05f,
            new(.62f, 0), new(.62f, .1f), new(.36f, .14f), new(.32f, .42f), new(0, .46f));
    }
}
