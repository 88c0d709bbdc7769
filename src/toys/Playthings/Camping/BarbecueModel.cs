namespace Toybox.Toys.Playthings;

/// <summary>3D model of a barbecue with two sausages on its grill.</summary>
static class BarbecueModel
{
    const float GrillHeight = 1.46f;

    /// <summary>Adds a barbecue with glowing embers to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawLegs(mesh.SetPaint(Materials.Steel));
        DrawBowl(mesh.SetPaint(colour));
        DrawEmbers(mesh);
        DrawGrill(mesh.SetPaint(Materials.Steel));
        DrawSausage(mesh, x: -.15f, z: -.1f, yaw: 30);
        DrawSausage(mesh, x: .12f, z: .22f, yaw: 24);
    }

    static void DrawLegs(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .05f, segments: 7, direction.AtRadius(.62f, .05f), direction.AtRadius(.34f, 1.1f));
    }

    static void DrawBowl(MeshBuilder mesh) => mesh.AddRevolved(new(0, .95f, 0), segments: 32, mesh.CreateSmoothProfile(
        new(0, 0), new(.4f, .05f), new(.68f, .25f), new(.78f, .5f), new(.7f, .48f), new(.4f, .3f), new(0, .3f)));

    static void DrawEmbers(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy.WithGlow(.9f, coloured: true))
        .AddRevolved(new(0, 1.28f, 0), segments: 22, edgeRadius: .03f, new(0, 0), new(.6f, 0), new(.5f, .06f), new(0, .07f));

    static void DrawGrill(MeshBuilder mesh)
    {
        const int BarsPerSide = 3;
        const float BarSpacing = .2f;
        for (int i = -BarsPerSide; i <= BarsPerSide; i++)
        {
            float x = i * BarSpacing;
            float halfLength = GetHalfBarLength(i);
            mesh.AddTube(radius: .02f, segments: 4, new(x, GrillHeight, -halfLength), new(x, GrillHeight, halfLength));
        }
    }

    /// <summary>Returns half the length of a grill bar. The bars end on an ellipse inside the rim of the bowl.</summary>
    /// <param name="index">Index of the bar, counted from the middle.</param>
    static float GetHalfBarLength(int index)
    {
        const float SquaredMiddleLength = .52f;
        const float SquaredDecrease = .048f;
        return MathF.Sqrt(SquaredMiddleLength - index * index * SquaredDecrease);
    }

    static void DrawSausage(MeshBuilder mesh, float x, float z, float yaw)
    {
        using (mesh.PushTransform(new Vector3(x, GrillHeight - .02f, z), yaw, scale: .24f)) MeatModels.DrawSausage(mesh);
    }
}
