namespace Toybox;

/// <summary>The outline of an object seen from the front, as a polygon in its local x-y plane. It has no effect on physics.</summary>
public sealed class Silhouette : Component
{
    internal override bool ReceivesUpdates => false;

    public Vector2[] Corners { get; set; } = [];
}
