namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toddler's cot with bars on both long sides.</summary>
static class CotModel
{
    const float Length = 4.2f;
    const float Depth = 2.3f;
    const float Height = 2.3f;

    /// <summary>Adds a toddler's cot to the mesh, lying along the x axis.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour quilt)
    {
        mesh.Paint = wood;
        mesh.ForBothSides(Length / 2, x => DrawHeadboard(mesh, x));
        mesh.AddStandingBox(0, .55f, 0, size: new(Length, .3f, Depth - .1f), edgeRadius: .1f);
        DrawBars(mesh, z: -Depth / 2);
        DrawBars(mesh, z: Depth / 2);
        DrawBedding(mesh, quilt);
    }

    static void DrawHeadboard(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90);
        var board = mesh.CreateSymmetricOutline(radius: .4f, new(Depth / 2, 0), new(Depth / 2, Height), new(0, Height + .35f));
        var heart = Symbols.CreateHeart(mesh, radius: .32f).At(0, 1.85f);
        mesh.AddExtruded(board, thickness: .24f, edgeRadius: .1f, heart);
    }

    static void DrawBars(MeshBuilder mesh, float z)
    {
        const float BarSpacing = .45f;
        mesh.AddBox(0, Height - .1f, z, size: new(Length, .2f, .22f), edgeRadius: .09f);
        mesh.AddBox(0, .8f, z, size: new(Length, .16f, .18f), edgeRadius: .07f);
        for (int i = -4; i <= 4; i++)
        {
            float x = i * BarSpacing;
            mesh.AddPole(radius: .07f, bottom: .85f, top: Height - .15f, segments: 7, x, z);
        }
    }

    static void DrawBedding(MeshBuilder mesh, Colour quilt)
    {
        mesh.AddMattress(height: .82f, new(Length - .3f, .35f, Depth - .3f), edgeRadius: .14f);
        mesh.AddPillow(new(-1.45f, 1.3f, 0), new(.85f, .3f, 1.6f), roll: -10, edgeRadius: .14f, steps: 3);
        mesh.AddQuilt(quilt, x: .55f, height: .9f, new(2.7f, .5f, Depth - .22f), edgeRadius: .2f, steps: 3);
        mesh.AddQuilt(quilt.Mix(Palette.Milk, .5f), x: -.65f, height: .92f, new(.45f, .52f, Depth - .2f), edgeRadius: .2f, steps: 3);
    }
}
