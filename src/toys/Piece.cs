namespace Toybox.Toys;

/// <summary>A toy that belongs to another but is lit or seen through in its own way: a pond's water, a saucer's dome.</summary>
/// <param name="ParentJoint">The joint that it moves with; none for the toy itself.</param>
public sealed record Piece(Toy Toy, Vector3 Position = default, Joint? ParentJoint = null);
