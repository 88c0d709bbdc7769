namespace Toybox;

/// <summary>Something flat or clear on its way to the picture: the further back, the earlier.</summary>
readonly record struct TransparentDraw(int Rank, float Depth, int Number, FlatRenderer? Renderer, DrawList.Entry? Meshes,
    ShaderVariant Variant,
    UiRoot? Root = null) : IComparable<TransparentDraw>
{
    public int CompareTo(TransparentDraw other)
    {
        int order = Rank.CompareTo(other.Rank);
        if (order == 0) order = other.Depth.CompareTo(Depth);
        return order == 0 ? Number.CompareTo(other.Number) : order;
    }
}
