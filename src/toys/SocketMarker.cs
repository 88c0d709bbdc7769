namespace Toybox.Toys;

/// <summary>
/// Marks a scene object as a socket of the given kind. For example, a scene can use the markers to find all seats of a bus.
/// </summary>
public sealed class SocketMarker : Component
{
    public SocketKind Kind { get; set; }
}
