namespace Mobbi.Farm;

/// <summary>An opening in the front wall of the barn. All lengths are in toy units.</summary>
/// <param name="X">Horizontal centre.</param>
/// <param name="SillHeight">Height of the lower edge.</param>
/// <param name="Leaves">The hinge joint of each door leaf.</param>
sealed record Doorway(string Name, float X, float SillHeight, float Width, float Height, params Joint[] Leaves)
{
    public float LeafWidth => Width / Leaves.Length;

    public bool Spans(float x) => MathF.Abs(x - X) < Width / 2;
}
