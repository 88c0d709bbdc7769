namespace Toybox.Toys.Faces;

/// <summary>Makes skins for pictures: a face, a badge, buttons.</summary>
public static class PrintedSkins
{
    // A hair's breadth above the part; more for coarse ones, whose neighbours do not fit as well.
    static readonly float[] offsets = [.006f, .02f, .06f];

    /// <summary>
    /// Takes a part's front, seen through a window that says where each point falls in the picture: 0,0 is its upper left.
    /// </summary>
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
            bool front = vertices[a].Normal.Z + vertices[b].Normal.Z + vertices[c].Normal.Z > 0;
            if (front && min.X < 1 && min.Y < 1 && max.X > 0 && max.Y > 0) indices.AddRange([a, b, c]);
        }
        return new Mesh(vertices, [.. indices], spots: spots);
    });

    /// <summary>A printed face that lies on a head like a mask: even across the cheeks.</summary>
    /// <param name="centre">Of the head, around which the face bends.</param>
    /// <param name="half">How far it reaches to each side, in degrees.</param>
    public static PrintedFace CreatePrintedFace(this Model head, Vector3 centre, float half = 54) => new(head.CutFront(p =>
    {
        p -= centre;
        float sideOffset = float.RadiansToDegrees(MathF.Atan2(p.X, p.Z));
        float up = float.RadiansToDegrees(MathF.Atan2(p.Y, new Vector2(p.X, p.Z).Length()));
        return new(.5f - sideOffset / (2 * half), .5f - up / (2 * half));
    }), FaceSheet.Open, FaceSheet.Shut);
}
