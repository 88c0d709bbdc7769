namespace Toybox.Toys;

/// <summary>Position on a toy where another object can be attached, such as a seat for a figure or a peg for a brick.</summary>
/// <param name="Angles">Euler angles in degrees.</param>
/// <param name="ParentJoint">Joint to which the socket is attached, or null for the toy itself.</param>
/// <param name="CustomName">Name of the socket's scene object, or null to name it after its kind.</param>
public sealed record Socket(SocketKind Kind, Vector3 Position, Vector3 Angles = default, Joint? ParentJoint = null,
    string? CustomName = null)
{
    /// <summary>Creates a named socket for objects that are placed on or in a toy.</summary>
    public static Socket Hold(string name, Vector3 position, Joint? joint = Joint.Body) =>
        new(SocketKind.Hold, position, ParentJoint: joint, CustomName: name);

    public string Name => CustomName ?? Kind.ToString();
}
