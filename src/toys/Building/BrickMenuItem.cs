namespace Toybox.Toys.Building;

/// <summary>
/// Item of a <see cref="BrickMenu"/>: a brick shape that cycles through colours or prints each time the player takes one.
/// </summary>
/// <param name="Prints">Textures to cycle through, or null for bricks without prints. Printed bricks always have the first colour.</param>
public sealed record BrickMenuItem(BrickShape Shape, Colour[] Colours, Texture[]? Prints = null)
{
    public BrickMenuItem(BrickShape shape, Colour colour) : this(shape, [colour]) { }
}
