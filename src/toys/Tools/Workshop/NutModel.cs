namespace Toybox.Toys.Tools;

/// <summary>3D model of a hex nut.</summary>
static class NutModel
{
    /// <summary>Adds a hex nut to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .12f, 0), pitch: 90);
        var hexagon = Angle.Directions(6, startAngle: 30).Select(direction => direction * .36f);
        var hole = Outline.Circle(default, radius: .14f, mesh.GetStepCount(20, min: 10));
        mesh.Paint = colour;
        mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, [.. hexagon]), thickness: .24f, edgeRadius: .05f, hole);
    }
}
