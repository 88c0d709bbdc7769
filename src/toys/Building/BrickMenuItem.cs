namespace Toybox.Toys.Building;

/// <summary>Kind of brick in a <see cref="BrickMenu"/>. Each brick that the player takes has the next colour.</summary>
/// <param name="Prints">Textures for the bricks, used in turn. All printed bricks have the first colour. Null for bricks without
/// prints.</param>
public sealed record BrickMenuItem(BrickShape Shape, Colour[] Colours, Texture[]? Prints = null)
{
    public BrickMenuItem(BrickShape shape, Colour colour) : this(shape, [colour]) { }
}
