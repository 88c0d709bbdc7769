namespace Toybox.Toys;

/// <summary>Marks the object that stands on a spot, so that scenes find all seats of a bus.</summary>
public sealed class SocketMarker : Component
{
    public SocketKind Kind { get; set; }
}
