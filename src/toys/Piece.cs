namespace Toybox.Toys;

/// <summary>
/// Part of a toy that is a toy of its own, because it has other lighting or opacity: the water of a pond, the dome of a flying saucer.
/// </summary>
/// <param name="ParentJoint">Joint that the piece moves with, or null for the toy itself.</param>
public sealed record Piece(Toy Toy, Vector3 Position = default, Joint? ParentJoint = null);
