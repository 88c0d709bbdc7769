namespace Toybox.Toys.Building;

/// <summary>Kind of brick in a <see cref="BrickMenu"/>. Its button hands out bricks in all colours in turn.</summary>
/// <param name="Prints">Textures that are printed on the bricks in turn, all of which have the first colour then. Null for no
/// prints.</param>
public sealed record BrickMenuItem(BrickShape Shape, Colour[] Colours, Texture[]? Prints = null)
{
    public BrickMenuItem(BrickShape shape, Colour colour) : this(shape, [colour]) { }
}
