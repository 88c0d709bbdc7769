namespace Toybox.Toys.Faces;

/// <summary>Creates the meshes of pictures that are printed on a model, such as a face, a badge or buttons.</summary>
public static class PrintedSkins
{
    // Distance of a printed picture from the surface below it, for each level of detail. Coarser meshes fit less closely and need a larger
    // distance.
    static readonly float[] offsets = [.006f, .02f, .06f];

    /// <summary>Returns a copy of the front of a model, slightly in front of its surface, on which a picture can be printed.</summary>
    /// <param name="window">Returns the texture coordinates of a point. (0, 0) is the upper left corner of the picture.</param>
    public static Model CutFront(this Model part, Func<Vector3, Vector2> window) => Model.Create(level =>
    {
        var mesh = part[level];
        Vertex[] vertices = [.. mesh.Vertices.Select(v => v with { Position = v.Position + v.Normal * offsets[(int)level] })];
        Vector2[] spots = [.. mesh.Vertices.Select(v => window(v.Position))];
        var indices = new List<uint>();
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            uint a = mesh.Indices[i];
            uint b = mesh.Indices[i + 1];
            uint c = mesh.Indices[i + 2];
            Vector2 min = Vector2.Min(spots[a], Vector2.Min(spots[b], spots[c]));
            Vector2 max = Vector2.Max(spots[a], Vector2.Max(spots[b], spots[c]));
            bool isFront = vertices[a].Normal.Z + vertices[b].Normal.Z + vertices[c].Normal.Z > 0;
            if (isFront && min.X < 1 && min.Y < 1 && max.X > 0 && max.Y > 0) indices.AddRange([a, b, c]);
        }
        return new Mesh(vertices, [.. indices], textureCoordinates: spots);
    });

    /// <summary>Creates a printed face that is wrapped around a head, without distortion at the cheeks.</summary>
    /// <param name="centre">Centre of the head, around which the face is wrapped.</param>
    /// <param name="halfWidth">Angle from the middle of the face to each edge, in degrees.</param>
    public static PrintedFace CreatePrintedFace(this Model head, Vector3 centre, float halfWidth = 54) => new(head.CutFront(p =>
    {
        p -= centre;
        float yaw = float.RadiansToDegrees(MathF.Atan2(p.X, p.Z));
        float elevation = float.RadiansToDegrees(MathF.Atan2(p.Y, new Vector2(p.X, p.Z).Length()));
        return new(.5f - yaw / (2 * halfWidth), .5f - elevation / (2 * halfWidth));
    }), FaceSheet.Open, FaceSheet.Shut);
}
