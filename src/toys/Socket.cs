namespace Toybox.Toys;

/// <summary>Place on a toy to which another object can be attached.</summary>
/// <param name="ParentJoint">Joint that the socket moves with, or null for the toy itself.</param>
/// <param name="Angles">Euler angles in degrees.</param>
/// <param name="CustomName">Name of the socket's object. Null for the name of the kind.</param>
public sealed record Socket(SocketKind Kind, Vector3 Position, Vector3 Angles = default, Joint? ParentJoint = null,
    string? CustomName = null)
{
    public string Name => CustomName ?? Kind.ToString();
}
