namespace Toybox.Toys.Furniture;

/// <summary>3D model of a rocking cradle.</summary>
static class CradleModel
{
    const float Length = 2.7f;
    const float Depth = 1.5f;

    /// <summary>Adds a rocking cradle to the mesh, lying along the x axis. The origin is where the rockers touch the floor.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour quilt)
    {
        mesh.Paint = wood;
        DrawRocker(mesh, x: -Length / 2, height: 2.2f);
        DrawRocker(mesh, x: Length / 2, height: 1.6f);
        DrawSides(mesh);
        mesh.AddStandingBox(0, .42f, 0, size: new(Length, .16f, Depth - .2f), edgeRadius: .06f);
        DrawBedding(mesh, quilt);
    }

    static void DrawRocker(MeshBuilder mesh, float x, float height)
    {
        const float RockerRadius = 1.75f;
        using var _ = mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90);
        var arc = Angle.DirectionsBetween(-132, -48, mesh.GetStepCount(12, min: 6))
            .Select(direction => direction * RockerRadius + new Vector2(0, RockerRadius));
        var board = mesh.RoundedOutline(radius: .12f, [.. arc, new(.85f, 1.3f), new(.45f, height), new(-.45f, height), new(-.85f, 1.3f)]);
        var heart = Symbols.CreateHeart(mesh, radius: .22f).At(0, 1.2f);
        mesh.AddExtruded(board, thickness: .2f, edgeRadius: .08f, heart);
    }

    static void DrawSides(MeshBuilder mesh)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, .72f, side * .68f), pitch: side * 14))
                mesh.AddBox(new(Length, .5f, .16f), edgeRadius: .07f);
    }

    static void DrawBedding(MeshBuilder mesh, Colour quilt)
    {
        mesh.AddMattress(height: .58f, new(2.6f, .42f, Depth - .12f), edgeRadius: .18f);
        mesh.AddPillow(new(-.85f, 1.1f, 0), new(.66f, .26f, 1.1f), roll: -10, edgeRadius: .12f, steps: 3);
        mesh.AddQuilt(quilt, x: .45f, height: .62f, new(1.7f, .62f, Depth - .04f), edgeRadius: .26f, steps: 4);
        mesh.AddQuilt(quilt.Mix(Palette.Milk, .5f), x: -.35f, height: .64f, new(.3f, .64f, Depth), edgeRadius: .14f, steps: 3);
    }
}
