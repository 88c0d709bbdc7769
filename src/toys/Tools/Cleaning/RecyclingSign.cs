namespace Toybox.Toys.Tools;

/// <summary>3D model of the recycling symbol: three arrows in a ring.</summary>
public static class RecyclingSign
{
    /// <summary>Adds the recycling symbol, three arrows in a ring, to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        for (int i = 0; i < 3; i++)
        {
            float start = i * 120 + 20;
            mesh.AddExtruded(CreateArrow(mesh, start, headStart: start + 62, tip: start + 96), thickness: .06f, edgeRadius: .02f);
        }
    }

    /// <summary>Creates the outline of one of the three curved arrows.</summary>
    /// <param name="start">Angle of the arrow's tail, in degrees.</param>
    /// <param name="headStart">Angle at which the arrow's head begins, in degrees.</param>
    /// <param name="tip">Angle of the arrow's tip, in degrees.</param>
    static Outline CreateArrow(MeshBuilder mesh, float start, float headStart, float tip)
    {
        int steps = mesh.GetStepCount(5, min: 3);
        var outerEdge = Angle.DirectionsBetween(start, headStart, steps).Select(direction => direction * .3f);
        var innerEdge = Angle.DirectionsBetween(headStart, start, steps).Select(direction => direction * .19f);
        Vector2[] head = [Angle.Direction(headStart) * .36f, Angle.Direction(tip) * .25f, Angle.Direction(headStart) * .13f];
        return mesh.RoundedOutline(radius: .02f, [.. outerEdge, .. head, .. innerEdge]);
    }
}
