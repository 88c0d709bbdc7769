using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Collects the vertices that a simplified mesh still uses, and renumbers them.</summary>
sealed class VertexCompactor(List<Vertex> vertices)
{
    readonly List<Vertex> usedVertices = [];
    readonly Dictionary<int, uint> newIndices = [];

    public Vertex[] UsedVertices => [.. usedVertices];

    /// <summary>Returns the new index of a vertex, given its old index. Adds the vertex on first use.</summary>
    public uint GetOrAddIndex(int vertex)
    {
        ref uint index = ref CollectionsMarshal.GetValueRefOrAddDefault(newIndices, vertex, out bool isKnown);
        if (isKnown) return index;
        index = (uint)usedVertices.Count;
        usedVertices.Add(vertices[vertex]);
        return index;
    }
}
