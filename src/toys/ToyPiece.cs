namespace Toybox.Toys;

/// <summary>
/// Part of a toy that is itself a toy, because it needs a different render role or opacity, such as the water of a pond or the dome of a
/// flying saucer.
/// </summary>
/// <param name="ParentJoint">Joint to which the part is attached, or null for the toy itself.</param>
public sealed record ToyPiece(Toy Toy, Vector3 Position = default, Joint? ParentJoint = null);
