namespace Toybox;

/// <summary>
/// Vertices and indices of an unfinished mesh. One set of lists per thread is reused, because new lists would be reallocated repeatedly
/// while they grow.
/// </summary>
sealed class MeshLists
{
    [ThreadStatic]
    static MeshLists? spare;

    MeshLists() { }

    public List<Vertex> Vertices { get; } = [];

    /// <summary>Triangle indices of the body, which is the whole mesh except for small details.</summary>
    public List<uint> BodyIndices { get; } = [];

    /// <summary>Triangle indices of small details, which cast no shadows.</summary>
    public List<uint> DetailIndices { get; } = [];

    /// <summary>Returns empty lists, until they are given back with <see cref="Return"/>.</summary>
    public static MeshLists Rent()
    {
        var lists = spare ?? new();
        spare = null;
        lists.Vertices.Clear();
        lists.BodyIndices.Clear();
        lists.DetailIndices.Clear();
        return lists;
    }

    /// <summary>Keeps lists for the next mesh on the same thread.</summary>
    public static void Return(MeshLists lists) => spare = lists;
}
