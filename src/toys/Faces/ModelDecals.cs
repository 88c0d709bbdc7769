namespace Toybox.Toys.Faces;

/// <summary>Creates decal surfaces on models, for example for faces, badges or buttons.</summary>
public static class ModelDecals
{
    // Distance of a printed picture from the surface below it, for each level of detail. Coarser meshes fit less closely and need a larger
    // distance.
    static readonly float[] offsets = [.006f, .02f, .06f];

    /// <summary>Returns a copy of a model's front surface for printing a picture on. Slightly offset, to avoid z-fighting.</summary>
    /// <param name="getTextureCoordinates">Returns the texture coordinates of a point. (0, 0) is the top left corner of the
    /// picture.</param>
    public static Model CutFront(this Model part, Func<Vector3, Vector2> getTextureCoordinates) => Model.Create(level =>
    {
        var mesh = part[level];
        var vertices = LiftOff(mesh.Vertices, offsets[(int)level]);
        Vector2[] textureCoordinates = [.. mesh.Vertices.Select(v => getTextureCoordinates(v.Position))];
        var indices = new List<uint>();
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var triangle = mesh.Indices.AsSpan(i, 3);
            if (IsOnFront(triangle, vertices) && OverlapsPicture(triangle, textureCoordinates)) indices.AddRange(triangle);
        }
        return new Mesh(vertices, [.. indices], textureCoordinates: textureCoordinates);
    });

    /// <summary>Creates a printed face that wraps around a head without distortion at the cheeks.</summary>
    /// <param name="centre">Centre of the head.</param>
    /// <param name="halfAngle">Angle from the middle of the face to either edge, in degrees.</param>
    public static PrintedFace CreatePrintedFace(this Model head, Vector3 centre, float halfAngle = 54)
    {
        return new(head.CutFront(Project), FaceSheet.Open, FaceSheet.Shut);

        Vector2 Project(Vector3 point)
        {
            var direction = point - centre;
            float yaw = float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
            float elevation = float.RadiansToDegrees(MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()));
            return new(.5f - yaw / (2 * halfAngle), .5f - elevation / (2 * halfAngle));
        }
    }

    /// <summary>Returns copies of vertices, moved outwards from the surface.</summary>
    static Vertex[] LiftOff(Vertex[] vertices, float distance) =>
        [.. vertices.Select(v => v with { Position = v.Position + v.Normal * distance })];

    static bool IsOnFront(ReadOnlySpan<uint> triangle, Vertex[] vertices) =>
        vertices[triangle[0]].Normal.Z + vertices[triangle[1]].Normal.Z + vertices[triangle[2]].Normal.Z > 0;

    static bool OverlapsPicture(ReadOnlySpan<uint> triangle, Vector2[] textureCoordinates)
    {
        Vector2 a = textureCoordinates[triangle[0]];
        Vector2 b = textureCoordinates[triangle[1]];
        Vector2 c = textureCoordinates[triangle[2]];
        Vector2 min = Vector2.Min(a, Vector2.Min(b, c));
        Vector2 max = Vector2.Max(a, Vector2.Max(b, c));
        return min.X < 1 && min.Y < 1 && max.X > 0 && max.Y > 0;
    }
}
