namespace Toybox.Toys.Scenery;

/// <summary>Ring of leaves or needles. A tree is a stack of rings that get narrower and thinner towards the top.</summary>
/// <param name="Bottom">Height of the lower edge above the ground.</param>
/// <param name="Radius">Radius at the lower edge.</param>
readonly record struct TreeRing(float Bottom, float Radius, float Thickness)
{
    const float Overlap = .04f;

    /// <summary>Radius at the upper edge, relative to the radius at the lower edge.</summary>
    const float TopScale = .62f;

    /// <summary>Height of the next ring's lower edge, slightly inside this ring.</summary>
    public float NextBottom => Bottom + (Thickness - Overlap);

    /// <summary>Returns the rings of a tree, from the lowest to the highest.</summary>
    public static IReadOnlyList<TreeRing> CreateStack(int count, float bottomRadius, float bottomThickness)
    {
        var rings = new TreeRing[count];
        float height = .8f;
        for (int i = 0; i < count; i++)
        {
            rings[i] = new(height, bottomRadius - i * (1.05f / count), bottomThickness - i * .06f);
            height = rings[i].NextBottom;
        }
        return rings;
    }

    /// <summary>Returns a point on the sloping side of the ring.</summary>
    /// <param name="direction">Horizontal direction from the trunk, as a unit vector.</param>
    /// <param name="relativeHeight">Height within the ring, from 0 (lower edge) to 1 (upper edge).</param>
    public Vector3 GetSurfacePoint(Vector2 direction, float relativeHeight) =>
        direction.AtRadius(Radius * (1 - (1 - TopScale) * relativeHeight), Bottom + Thickness * relativeHeight);

    public void Draw(MeshBuilder mesh) => mesh.AddTaperedCylinder(new(0, Bottom, 0), bottomRadius: Radius, topRadius: Radius * TopScale,
        height: Thickness, edgeRadius: .3f, segments: 24);
}
