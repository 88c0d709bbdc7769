namespace Mobbi.Farm;

/// <summary>3D model of the quilt on the grass, where the loose bricks lie.</summary>
static class Quilt
{
    const int Columns = 15;
    const int Rows = 3;
    const float PatchSize = 1.15f;

    // Colours of the quilt, which are muted so that the bricks stand out.
    static readonly Colour[] colours = [new(0x5868B8), new(0x8A78C8), new(0x6C8CD0), new(0xA890D0)];

    public static readonly Toy Toy = new()
    {
        Name = "Quilt",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            for (int x = 0; x < Columns; x++)
                for (int z = 0; z < Rows; z++)
                {
                    mesh.Paint = colours[(x + 2 * z) % colours.Length].WithGloss(0);
                    mesh.AddStandingBox((x - (Columns - 1) / 2f) * PatchSize, 0, (z - (Rows - 1) / 2f) * PatchSize,
                        new(PatchSize, .3f, PatchSize), edgeRadius: .14f);
                }
        }),
    };
}
