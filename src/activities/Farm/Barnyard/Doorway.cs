namespace Mobbi.Farm;

/// <summary>An opening in the front of the barn, in the units of the toy.</summary>
/// <param name="X">Its middle.</param>
/// <param name="Leaves">Which sides it hangs on.</param>
sealed record Doorway(string Name, float X, float Sill, float Wide, float High, params Joint[] Leaves)
{
    public float LeafWide => Wide / Leaves.Length;

    public bool Spans(float x) => MathF.Abs(x - X) < Wide / 2;
}
