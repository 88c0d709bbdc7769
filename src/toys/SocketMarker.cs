namespace Toybox.Toys;

/// <summary>Marks the object of a socket with its kind, so that a scene can find, for example, all seats of a bus.</summary>
public sealed class SocketMarker : Component
{
    public SocketKind Kind { get; set; }
}
