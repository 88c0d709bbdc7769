namespace Mobbi.RescueAdventure;

/// <summary>Models and colours of the brick pillars that form the cat's staircase.</summary>
static class PillarModels
{
    /// <summary>Maximum height of a pillar, in bricks.</summary>
    public const int MaxHeight = 5;

    /// <summary>Brick colours. All bricks of a pillar have the same colour.</summary>
    public static readonly IReadOnlyList<Colour> Colours = [new(0x3F7FD8), new(0xE8476A), new(0x38A878)];

    /// <summary>3D models of the pillars, indexed by height in bricks minus 1.</summary>
    static readonly Model[] models =
        [.. Enumerable.Range(1, MaxHeight).Select(static height => Model.Create(mesh => Draw(mesh, height)))];

    /// <summary>Returns the model of a pillar with the given number of bricks, or null for 0.</summary>
    public static Model? Get(int height) => height > 0 ? models[height - 1] : null;

    static void Draw(MeshBuilder mesh, int height)
    {
        for (int layer = 0; layer < height; layer++)
        {
            using var _ = mesh.PushTransform(0, layer * Grid.LayerHeight, 0);
            mesh.AddBrick(width: 1, depth: 1, Grid.LayerHeight);
        }
    }
}
