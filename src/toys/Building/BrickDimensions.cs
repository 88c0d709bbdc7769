namespace Toybox.Toys.Building;

/// <summary>Brick dimensions: width and depth in pegs, height in layers.</summary>
readonly record struct BrickDimensions(int Width, int Layers, int Depth = 2)
{
    /// <summary>Height in units, including the small gap to the brick above.</summary>
    public float Height => Layers * Grid.LayerHeight;

    /// <summary>Size of the brick without its pegs, in units. Excludes the small gaps to neighbouring bricks.</summary>
    public Vector3 Size => new(Width * Grid.PegSpacing - Grid.Gap, Height - Grid.Gap, Depth * Grid.PegSpacing - Grid.Gap);

    /// <summary>Returns the x positions of the peg columns relative to the brick's centre, from left to right.</summary>
    public float[] GetPegPositions()
    {
        float middle = (Width - 1) / 2f;
        return [.. Enumerable.Range(0, Width).Select(column => (column - middle) * Grid.PegSpacing)];
    }
}
