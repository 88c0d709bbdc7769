namespace Toybox.Toys.Building;

/// <summary>What one button of a <see cref="BrickMenu"/> hands out: a kind of brick in one colour after the other.</summary>
/// <param name="Prints">With them all are of the first colour, and what is printed on them changes.</param>
public sealed record BrickMenuItem(BrickShape Shape, Colour[] Colours, Texture[]? Prints = null)
{
    public BrickMenuItem(BrickShape shape, Colour colour) : this(shape, [colour]) { }
}
