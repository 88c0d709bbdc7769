namespace Toybox;

/// <summary>
/// Vertex and index lists of an unfinished mesh. One set per thread is reused, to avoid repeated reallocations while the lists grow.
/// </summary>
sealed class MeshLists
{
    [ThreadStatic]
    static MeshLists? spare;

    MeshLists() { }

    public List<Vertex> Vertices { get; } = [];

    /// <summary>Triangle indices of the body: the whole mesh except for small details.</summary>
    public List<uint> BodyIndices { get; } = [];

    /// <summary>Triangle indices of small details, which cast no shadows.</summary>
    public List<uint> DetailIndices { get; } = [];

    /// <summary>Rents a set of empty lists, to be given back with <see cref="Return"/>.</summary>
    public static MeshLists Rent()
    {
        var lists = spare ?? new();
        spare = null;
        lists.Vertices.Clear();
        lists.BodyIndices.Clear();
        lists.DetailIndices.Clear();
        return lists;
    }

    /// <summary>Gives back rented lists, for reuse by the next mesh on the same thread.</summary>
    public static void Return(MeshLists lists) => spare = lists;
}
