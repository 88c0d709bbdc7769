namespace Toybox.Toys.Building;

/// <summary>Dimensions of a brick: width and depth in pegs, height in layers.</summary>
readonly record struct BrickDimensions(int Width, int Layers, int Depth = 2)
{
    /// <summary>Height of the brick in units, including the small gap to the next brick on top.</summary>
    public float Height => Layers * Grid.LayerHeight;

    /// <summary>Size of the brick's body in units, without the small gaps to neighbouring bricks.</summary>
    public Vector3 Size => new(Width * Grid.PegSpacing - Grid.Gap, Height - Grid.Gap, Depth * Grid.PegSpacing - Grid.Gap);

    /// <summary>Returns the x positions of the pegs in a row, from left to right, relative to the centre of the brick.</summary>
    public float[] GetPegPositions()
    {
        float middle = (Width - 1) / 2f;
        return [.. Enumerable.Range(0, Width).Select(column => (column - middle) * Grid.PegSpacing)];
    }
}
