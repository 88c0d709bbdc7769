namespace Toybox.Toys;

/// <summary>
/// Marks the scene object of a socket with the socket's kind. For example, a scene can use the markers to find all seats of a bus.
/// </summary>
public sealed class SocketMarker : Component
{
    public SocketKind Kind { get; set; }
}
