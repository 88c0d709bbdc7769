namespace Mobbi.Farm;

/// <summary>3D model of the washing trough for the animals.</summary>
static class WashTrough
{
    public static readonly Colour Water = new(0x8FE0F0);
    static readonly Colour turquoise = new(0x20B8C0);

    /// <summary>3D model of the washing trough, filled with water to a height of 1.5 toy units.</summary>
    public static readonly Toy Toy = new()
    {
        Name = "Trough",
        CollisionShapes = [CollisionShape.Box(new(6.4f, 1.7f, 3.6f), new(0, .85f, 0))],
        Model = Model.Create(DrawTrough),
    };

    static void DrawTrough(MeshBuilder mesh)
    {
        const int Segments = 36;
        const float InnerRadius = 2.85f;
        const float RimRadius = 3.3f;
        using var oval = mesh.PushScale(z: .62f);

        Vector2[] basin = [new(0, 0), new(2.7f, 0), new(3.1f, 1.7f), new(InnerRadius, 1.7f), new(2.8f, 1.4f), new(0, 1.4f)];
        mesh.SetPaint(turquoise).AddRevolved(Segments, edgeRadius: .14f, basin);

        Vector2[] rim =
        [
            new(InnerRadius, 1.6f), new(RimRadius, 1.6f), new(RimRadius, 1.9f), new(InnerRadius, 1.9f), new(InnerRadius, 1.6f),
        ];
        mesh.SetPaint(Palette.Milk).AddRevolved(Segments, edgeRadius: .12f, rim);

        Vector2[] stripe = [new(2.7f, .5f), new(2.9f, .5f), new(2.95f, .75f), new(2.7f, .75f)];
        mesh.SetPaint(turquoise.Mix(Palette.Milk, .45f)).AddRevolved(Segments, edgeRadius: .05f, stripe);

        Vector2[] water = [new(2.9f, 1.45f), new(2.9f, 1.5f), new(0, 1.5f)];
        mesh.SetPaint(Water.WithGloss(1)).AddRevolved(Segments, edgeRadius: .01f, water);
    }
}
