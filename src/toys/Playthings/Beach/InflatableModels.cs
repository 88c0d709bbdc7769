namespace Toybox.Toys.Playthings;

/// <summary>3D models of inflatable water toys in two alternating colours.</summary>
static class InflatableModels
{
    /// <summary>Draws an inflatable paddling pool: two stacked rings around a blue floor.</summary>
    public static void DrawPaddlingPool(MeshBuilder mesh, Colour lowerColour, Colour upperColour)
    {
        DrawPoolRing(mesh.SetPaint(lowerColour), y: .26f);
        DrawPoolRing(mesh.SetPaint(upperColour), y: .62f);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f)).AddCylinder(radius: 1.7f, height: .06f, edgeRadius: .01f, segments: 34);
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(8, startAngle: 22))
            mesh.AddDot(direction.AtRadius(2, .28f), outward: direction.AtRadius(1), radius: .13f);
    }

    static void DrawPoolRing(MeshBuilder mesh, float y)
    {
        using (mesh.PushTransform(0, y, 0)) mesh.AddFlatRing(radius: 1.75f, thickness: .25f, segments: 40);
    }

    /// <summary>Draws a rubber ring for swimming, lying on the ground.</summary>
    public static void DrawRubberRing(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int SectionAngle = 45;
        using var _ = mesh.PushTransform(0, .27f, 0);
        for (int start = 0; start < 360; start += SectionAngle)
        {
            bool isEven = start / SectionAngle % 2 == 0;
            mesh.Paint = isEven ? colour : secondColour;
            var arc = Angle.DirectionsBetween(start, start + SectionAngle, steps: 4).Select(direction => direction.AtRadius(.78f));
            mesh.AddTube(radius: .27f, segments: 14, [.. arc]);
        }
    }

    /// <summary>Draws an air bed along the x axis, with the pillow at the left end.</summary>
    public static void DrawAirBed(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 6; i++)
        {
            mesh.Paint = i % 2 == 0 ? colour : secondColour;
            mesh.AddBox(i * .44f - .9f, .2f, 0, size: new(.48f, .36f, 1.7f), edgeRadius: .17f, steps: 3);
        }
        const float PillowX = -1.45f;
        mesh.SetPaint(colour).AddBox(PillowX, .26f, 0, size: new(.75f, .46f, 1.7f), edgeRadius: .21f, steps: 3);
        mesh.SetPaint(Palette.Milk).AddCylinder(new(PillowX, .46f, .6f), radius: .07f, height: .09f, edgeRadius: .02f, segments: 12);
    }
}
