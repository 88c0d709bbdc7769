namespace Toybox.Toys;

/// <summary>
/// Part of a toy that is a toy itself, usually because it needs its own render role or opacity. Examples are the water of a pond and the
/// dome of a flying saucer.
/// </summary>
/// <param name="ParentJoint">Joint to which the part is attached, or null for the toy itself.</param>
public sealed record ToyPiece(Toy Toy, Vector3 Position = default, Joint? ParentJoint = null);
