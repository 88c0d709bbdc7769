namespace Toybox.Toys.Tools;

/// <summary>Model of a horseshoe magnet.</summary>
static class MagnetModel
{
    /// <summary>Draws a horseshoe magnet that stands on its poles.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float OuterRadius = .5f;
        const float InnerRadius = .24f;
        const float LegEnd = -.2f;
        int steps = mesh.GetStepCount(16, min: 8);
        var outerArc = Angle.DirectionsBetween(0, 180, steps).Select(direction => direction * OuterRadius);
        var innerArc = Angle.DirectionsBetween(180, 0, steps).Select(direction => direction * InnerRadius);
        var horseshoe = mesh.RoundedOutline(radius: .03f,
        [
            new(OuterRadius, LegEnd), .. outerArc, new(-OuterRadius, LegEnd),
            new(-InnerRadius, LegEnd), .. innerArc, new(InnerRadius, LegEnd),
        ]);
        mesh.Paint = colour;
        mesh.AddExtruded(new(0, .5f, 0), horseshoe, thickness: .28f, edgeRadius: .06f);
        mesh.Paint = Materials.Steel;
        mesh.ForBothSides(.37f, x => mesh.AddStandingBox(x, 0, 0, size: new(.27f, .32f, .29f), edgeRadius: .05f));
    }
}
