namespace Toybox;

/// <summary>
/// The outline of an object as seen from the front, in its own x and y. It is there to be read and asked; physics does not know it.
/// </summary>
public sealed class Silhouette : Component
{
    internal override bool Ticks => false;

    public Vector2[] Corners { get; set; } = [];
}
