namespace Mobbi.Farm;

/// <summary>Opening in the front wall of the barn. All lengths are in toy units.</summary>
/// <param name="X">X coordinate of the doorway's centre.</param>
/// <param name="SillHeight">Height of the doorway's lower edge.</param>
/// <param name="Leaves">Joints that serve as hinges, one for each door leaf.</param>
sealed record Doorway(string Name, float X, float SillHeight, float Width, float Height, params Joint[] Leaves)
{
    public float LeafWidth => Width / Leaves.Length;

    public bool ContainsX(float x) => MathF.Abs(x - X) < Width / 2;
}
