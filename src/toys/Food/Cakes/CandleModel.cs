namespace Toybox.Toys.Food;

/// <summary>3D model of a burning candle.</summary>
static class CandleModel
{
    static readonly Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Lime, Palette.Blossom];

    /// <summary>Adds a ring of candles in several colours to the mesh.</summary>
    public static void DrawCandles(MeshBuilder mesh, int count, float distanceFromMiddle)
    {
        foreach (var (i, direction) in Angle.Directions(count, startAngle: -90).Index())
            using (mesh.PushTransform(direction.AtRadius(distanceFromMiddle)))
                Draw(mesh, colours[i % colours.Length]);
    }

    /// <summary>Adds a striped, burning candle to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .06f, height: .42f, edgeRadius: .02f, segments: 12);
        if (mesh.Level != DetailLevel.Far) DrawSpiralStripe(mesh.SetPaint(colour));
        DrawFlame(mesh);
    }

    static void DrawSpiralStripe(MeshBuilder mesh)
    {
        const float Radius = .052f, RadiansPerStep = 1.1f, StepHeight = .03f;
        var spiral = Enumerable.Range(0, 13).Select(i =>
            new Vector3(Radius * MathF.Cos(i * RadiansPerStep), StepHeight + i * StepHeight, Radius * MathF.Sin(i * RadiansPerStep)));
        mesh.AddTube(radius: .02f, segments: 4, [.. spiral]);
    }

    static void DrawFlame(MeshBuilder mesh)
    {
        var flame = Outline.SmoothOpen(new(0, 0), new(.05f, .03f), new(.068f, .09f), new(.04f, .17f), new(0, .25f));
        mesh.SetPaint(Palette.Carrot.WithGlow(.6f, coloured: true)).AddRevolved(new(0, .44f, 0), segments: 12, flame);
        mesh.SetPaint(Palette.Honey.WithGlow(1)).AddSphere(new(0, .51f, -.045f), radii: new(.03f, .05f, .03f), detail: 2);
    }
}
