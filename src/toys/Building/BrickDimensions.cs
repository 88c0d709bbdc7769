namespace Toybox.Toys.Building;

/// <summary>Dimensions of a brick. The width and the depth are in pegs.</summary>
readonly record struct BrickDimensions(int Width, int Layers, int Depth = 2)
{
    /// <summary>Height in world units, including the gap to the brick on top.</summary>
    public float Height => Layers * Grid.LayerHeight;

    /// <summary>Size of the brick itself in world units, without the gaps around it.</summary>
    public Vector3 Size => new(Width * Grid.PegSpacing - Grid.Gap, Height - Grid.Gap, Depth * Grid.PegSpacing - Grid.Gap);

    /// <summary>Returns the x positions of a row of pegs, from left to right and relative to the centre of the brick.</summary>
    public float[] GetPegPositions()
    {
        float middle = (Width - 1) / 2f;
        return [.. Enumerable.Range(0, Width).Select(column => (column - middle) * Grid.PegSpacing)];
    }
}
