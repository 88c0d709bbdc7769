namespace Toybox;

/// <summary>
/// Entry in the <see cref="TransparentQueue"/>: a flat renderer, the instances of a transparent mesh, or a user interface.
/// </summary>
/// <param name="Rank">Combined sorting layer and sorting order. Lower ranks are drawn first.</param>
/// <param name="Depth">Distance from the camera. Within a rank, more distant objects are drawn first.</param>
/// <param name="Number">Serial number that keeps the sorting stable for equal ranks and depths.</param>
readonly record struct TransparentDraw(int Rank, float Depth, int Number) : IComparable<TransparentDraw>
{
    /// <summary>Flat renderer to draw, or null.</summary>
    public FlatRenderer? Renderer { get; init; }

    /// <summary>Instances of a transparent mesh to draw, or null.</summary>
    public DrawList.InstanceBatch? Meshes { get; init; }

    /// <summary>Shader variant for the <see cref="Meshes"/>.</summary>
    public ShaderVariant Variant { get; init; }

    /// <summary>User interface to draw, or null.</summary>
    public UiRoot? Root { get; init; }

    public int CompareTo(TransparentDraw other)
    {
        int order = Rank.CompareTo(other.Rank);
        if (order == 0) order = other.Depth.CompareTo(Depth);
        return order == 0 ? Number.CompareTo(other.Number) : order;
    }
}
