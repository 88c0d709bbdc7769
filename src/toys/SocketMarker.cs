namespace Toybox.Toys;

/// <summary>Stores the kind of a socket on its scene object. For example, a scene can use it to find all seats of a bus.</summary>
public sealed class SocketMarker : Component
{
    public SocketKind Kind { get; set; }
}
