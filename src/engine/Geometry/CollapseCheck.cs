namespace Toybox;

/// <summary>
/// Checks whether an edge of a <see cref="CollapsibleMesh"/> can be collapsed without flipping triangles or folding the surface.
/// </summary>
sealed class CollapseCheck(CollapsibleMesh mesh)
{
    // Minimum cosine of the angle between the old and new normal of a triangle.
    const float MinFlipCosine = .25f;

    // A simple edge lies between two triangles, whose third corners are the only common neighbours of its end points.
    const int MaxTrianglesAtEdge = 2;

    // Neighbours of the point that is moved.
    readonly HashSet<int> neighbours = [];

    /// <summary>Whether the edge between two points can be collapsed by moving the first point onto the second.</summary>
    public bool CanCollapse(int from, int to)
    {
        int sharedTriangles = 0;
        neighbours.Clear();
        foreach (int i in mesh.TrianglesAround(from))
        {
            var triangle = mesh[i];
            if (triangle.Has(to))
            {
                sharedTriangles++;
                continue;
            }
            if (FlipsTriangle(triangle, from, to)) return false;
            neighbours.Add(triangle.A);
            neighbours.Add(triangle.B);
            neighbours.Add(triangle.C);
        }
        neighbours.Remove(from);
        int commonNeighbours = RemoveNeighboursOf(to);
        return sharedTriangles <= MaxTrianglesAtEdge && commonNeighbours <= MaxTrianglesAtEdge;
    }

    // Whether moving a point of a triangle onto another point would flip the triangle or fold it sharply.
    bool FlipsTriangle(CollapsibleMesh.Triangle triangle, int from, int to)
    {
        var oldNormal = mesh.NormalOf(triangle);
        var newNormal = mesh.NormalOf(triangle.ReplacePoint(from, to));
        return Vector3.Dot(oldNormal, newNormal) <= MinFlipCosine * oldNormal.Length() * newNormal.Length();
    }

    // Removes the collected neighbours that are also neighbours of another point, and returns their number.
    int RemoveNeighboursOf(int point)
    {
        int count = 0;
        foreach (int i in mesh.TrianglesAround(point))
        {
            var (a, b, c) = mesh[i];
            if (neighbours.Remove(a)) count++;
            if (neighbours.Remove(b)) count++;
            if (neighbours.Remove(c)) count++;
        }
        return count;
    }
}
