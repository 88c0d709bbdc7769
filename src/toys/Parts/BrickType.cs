namespace Toybox.Toys.Parts;

/// <summary>Type of a brick, used as the cache key for its model. Bricks of the same type can have different colours.</summary>
/// <param name="Width">Width in pegs.</param>
/// <param name="Depth">Depth in pegs.</param>
/// <param name="Layers">Height in layers. A standard brick has two layers.</param>
/// <param name="HasPegs">Whether the brick has pegs on top, so that other bricks can be attached.</param>
/// <param name="DetailColour">Colour of a detail with its own colour, such as an iris, or null for the default.</param>
readonly record struct BrickType(string Name, int Width, int Depth, float Layers, bool HasPegs = true, Colour? DetailColour = null)
{
    /// <summary>Height of the brick in a stack, including the gap below the next brick, in units.</summary>
    public float Height => Layers * Grid.LayerHeight;

    /// <summary>
    /// Size of the brick without its pegs, in units. Slightly smaller than its grid cells, to leave a gap between neighbouring bricks.
    /// </summary>
    public Vector3 Size => new(Width * Grid.PegSpacing - Grid.Gap, Height - Grid.Gap, Depth * Grid.PegSpacing - Grid.Gap);
}
