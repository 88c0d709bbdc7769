namespace Toybox.Toys.Playthings;

/// <summary>Models of inflatable toys for the water.</summary>
static class InflatableModels
{
    /// <summary>Draws an inflatable paddling pool.</summary>
    public static void DrawPaddlingPool(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        foreach (var (y, ringColour) in new[] { (.26f, colour), (.62f, secondColour) })
            using (mesh.PushTransform(0, y, 0)) mesh.SetPaint(ringColour).AddFlatRing(radius: 1.75f, thickness: .25f, segments: 40);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f))
            .AddCylinder(radius: 1.7f, height: .06f, edgeRadius: .01f, segments: 34);
        mesh.SetPaint(Palette.Milk);
        foreach (var direction in Angle.Directions(8, startAngle: 22))
            mesh.AddDot(direction.AtRadius(2, .28f), new(direction.X, 0, direction.Y), radius: .13f, detail: 3);
    }

    /// <summary>Draws a rubber ring.</summary>
    public static void DrawRubberRing(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 8; i++)
            using (mesh.PushTransform(0, .27f, 0))
                mesh.SetPaint(i % 2 == 0 ? colour : secondColour).AddTube(radius: .27f, segments: 14,
                    [.. Angle.DirectionsBetween(i * 45, i * 45 + 45, steps: 4)
                        .Select(direction => direction.AtRadius(.78f))]);
    }

    /// <summary>Draws an air bed.</summary>
    public static void DrawAirBed(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 6; i++)
            mesh.SetPaint(i % 2 == 0 ? colour : secondColour)
                .AddBox((i - 2.5f) * .44f + .2f, .2f, 0, new(.48f, .36f, 1.7f), edgeRadius: .17f, steps: 3);
        mesh.SetPaint(colour).AddBox(-1.45f, .26f, 0, new(.75f, .46f, 1.7f), edgeRadius: .21f, steps: 3);
        mesh.SetPaint(Palette.Milk)
            .AddCylinder(new(-1.45f, .46f, .6f), radius: .07f, height: .09f, edgeRadius: .02f, segments: 12);
    }
}
