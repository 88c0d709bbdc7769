namespace Toybox;

/// <summary>
/// Distinct vertex positions of a mesh. Vertices at the same position share a point, although their paints and normals may differ.
/// </summary>
sealed class MeshPoints
{
    // Resolution for comparing vertex positions, in steps per unit. Vertices that round to the same step share a point.
    const float StepsPerUnit = 5000;

    readonly List<int> pointOfVertex = [];
    readonly List<Vector3> positions = [];

    public MeshPoints(IReadOnlyCollection<Vertex> vertices)
    {
        var knownPoints = new Dictionary<PositionKey, int>(vertices.Count);
        foreach (var vertex in vertices)
        {
            var key = PositionKey.Of(vertex.Position, StepsPerUnit);
            if (!knownPoints.TryGetValue(key, out int point))
            {
                point = positions.Count;
                knownPoints[key] = point;
                positions.Add(vertex.Position);
            }
            pointOfVertex.Add(point);
        }
    }

    public IReadOnlyList<Vector3> Positions => positions;

    /// <summary>Returns the point index of a vertex.</summary>
    public int this[int vertex] => pointOfVertex[vertex];

    /// <summary>Adds a vertex at the existing point with the given index.</summary>
    public void AddVertex(int point) => pointOfVertex.Add(point);
}
