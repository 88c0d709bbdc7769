namespace Toybox;

/// <summary>Regular icosahedron, whose twenty faces are subdivided to build spheres (icospheres).</summary>
static class Icosahedron
{
    const float GoldenRatio = 1.618034f;

    static readonly Vector3[] corners =
    [
        new(-1, GoldenRatio, 0), new(1, GoldenRatio, 0), new(-1, -GoldenRatio, 0), new(1, -GoldenRatio, 0),
        new(0, -1, GoldenRatio), new(0, 1, GoldenRatio), new(0, -1, -GoldenRatio), new(0, 1, -GoldenRatio),
        new(GoldenRatio, 0, -1), new(GoldenRatio, 0, 1), new(-GoldenRatio, 0, -1), new(-GoldenRatio, 0, 1),
    ];

    static readonly int[] faceCorners =
    [
        0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
        3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
    ];

    /// <summary>Triangular faces of the icosahedron. All vertices lie on the unit sphere.</summary>
    public static readonly (Vector3 A, Vector3 B, Vector3 C)[] Faces =
        [.. faceCorners.Select(i => Vector3.Normalize(corners[i])).Chunk(3).Select(face => (face[0], face[1], face[2]))];
}
