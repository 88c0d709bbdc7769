namespace Toybox.Toys.Parts;

/// <summary>Type of a brick, which identifies its model in the cache. Bricks of the same type can have different colours.</summary>
/// <param name="Width">Width in pegs.</param>
/// <param name="Depth">Depth in pegs.</param>
/// <param name="Layers">Height in layers. A standard brick has two layers.</param>
/// <param name="HasPegs">Whether other bricks can be plugged onto the brick.</param>
/// <param name="DetailColour">Colour of a detail that is part of the model, such as an iris. Null for the default.</param>
readonly record struct BrickType(string Name, int Width, int Depth, float Layers, bool HasPegs = true, Colour? DetailColour = null)
{
    /// <summary>Distance from the bottom of the brick to the bottom of the next brick on top of it.</summary>
    public float Height => Layers * Grid.LayerHeight;

    /// <summary>Size of the brick without its pegs. There are small gaps between neighbouring bricks.</summary>
    public Vector3 Size => new(Width * Grid.PegSpacing - Grid.Gap, Height - Grid.Gap, Depth * Grid.PegSpacing - Grid.Gap);
}
