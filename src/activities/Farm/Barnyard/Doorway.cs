namespace Mobbi.Farm;

/// <summary>Opening in the front wall of the barn, in toy units.</summary>
/// <param name="X">X coordinate of the centre.</param>
/// <param name="SillHeight">Height of the lower edge.</param>
/// <param name="Leaves">Hinge joints, one for each door leaf.</param>
sealed record Doorway(string Name, float X, float SillHeight, float Width, float Height, params Joint[] Leaves)
{
    public float LeafWidth => Width / Leaves.Length;

    public bool ContainsX(float x) => MathF.Abs(x - X) < Width / 2;
}
