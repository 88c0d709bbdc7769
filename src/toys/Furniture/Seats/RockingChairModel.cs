namespace Toybox.Toys.Furniture;

/// <summary>3D model of a rocking chair.</summary>
static class RockingChairModel
{
    /// <summary>Adds a rocking chair to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour cushion)
    {
        mesh.SetPaint(wood).ForBothSides(.72f, x => DrawSide(mesh, x));
        mesh.AddStandingBox(0, .72f, 0, size: new(1.62f, .16f, 1.4f), edgeRadius: .07f);
        DrawBackrest(mesh);
        mesh.SetPaint(cushion.WithGloss(.15f)).AddStandingBox(0, .84f, -.02f, size: new(1.42f, .18f, 1.2f), edgeRadius: .09f, steps: 3);
    }

    /// <summary>Adds one side of the rocking chair to the mesh: the rocker, two posts and the armrest.</summary>
    static void DrawSide(MeshBuilder mesh, float x)
    {
        const float RockerRadius = 1.95f, RockerCentreY = 2.05f;
        const float PostBottom = .28f, ArmrestY = 1.42f;
        var rocker = Angle.DirectionsBetween(-128, -52, steps: 8)
            .Select(direction => new Vector3(x, RockerCentreY + direction.Y * RockerRadius, direction.X * RockerRadius));
        mesh.AddTube(radius: .1f, segments: 9, [.. rocker]);
        mesh.AddTube(radius: .08f, segments: 8, new(x, PostBottom, -.6f), new(x, ArmrestY, -.62f));
        mesh.AddTube(radius: .08f, segments: 8, new(x, PostBottom, .62f), new(x * .96f, 2.5f, .95f));
        mesh.AddTube(radius: .09f, segments: 8, new(x, ArmrestY, -.72f), new(x, ArmrestY, .72f));
    }

    static void DrawBackrest(MeshBuilder mesh)
    {
        const float BarSpacing = .42f;
        using (mesh.PushTransform(new Vector3(0, 2.35f, .9f), pitch: 10)) mesh.AddBox(new(1.7f, .42f, .16f), edgeRadius: .08f);
        for (int i = -1; i <= 1; i++)
        {
            float x = i * BarSpacing;
            mesh.AddTube(radius: .06f, segments: 7, new(x, .86f, .68f), new(x, 2.3f, .9f));
        }
    }
}
