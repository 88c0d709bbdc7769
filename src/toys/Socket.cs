namespace Toybox.Toys;

/// <summary>A place on a toy where another fits.</summary>
/// <param name="ParentJoint">The joint that it moves with; none for the toy itself.</param>
public sealed record Socket(SocketKind Kind, Vector3 Position, Vector3 Angles = default, Joint? ParentJoint = null,
    string? CustomName = null)
{
    public string Name => CustomName ?? Kind.ToString();
}
