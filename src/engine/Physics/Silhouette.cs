namespace Toybox;

/// <summary>Outline of an object as a 2D polygon in its local x-y plane, for overlap checks in code. It has no effect on physics.</summary>
public sealed class Silhouette : Component
{
    internal override bool ReceivesUpdates => false;

    public Vector2[] Corners { get; set; } = [];
}
