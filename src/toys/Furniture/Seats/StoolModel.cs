namespace Toybox.Toys.Furniture;

/// <summary>3D model of a stool.</summary>
static class StoolModel
{
    /// <summary>Adds a stool to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour seat, Colour legs)
    {
        mesh.Paint = legs;
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .1f, segments: 9, direction.AtRadius(.72f, .1f),
                direction.AtRadius(.45f, .68f));
        mesh.Paint = seat;
        mesh.AddRevolved(new(0, .62f, 0), segments: 28, edgeRadius: .1f, new(0, 0), new(.78f, 0), new(.8f, .22f), new(0, .2f));
    }
}
