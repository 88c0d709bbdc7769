namespace Mobbi.FireRescue;

/// <summary>
/// 3D models of the flag and the flower, which are balcony targets in the hose puzzle. Their tinted parts change colour with each level.
/// </summary>
static class HoseTargetModels
{
    const int FlowerPartCount = 4;
    const float BlossomSpacing = .48f;

    public static readonly Model Pole = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Ocean.WithGloss(.7f))
            .AddRevolved(segments: 26, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.6f, .2f), new(.2f, .34f), new(0, .34f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .085f, segments: 10, new(0, .3f, 0), new(0, 3.1f, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(1)).AddSphere(new(0, 3.15f, 0), radius: .17f, detail: 5);
    });

    public static readonly Model Cloth = Model.Create(static mesh =>
    {
        var cloth = mesh.RoundedOutline(.08f, new(.04f, 0), new(1.95f, .1f), new(1.5f, .75f), new(1.95f, 1.4f), new(.04f, 1.5f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f));
        using (mesh.PushTransform(0, 1.5f, 0)) mesh.AddExtruded(cloth, thickness: .12f, edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk);
        foreach (float side in (float[])[-1, 1])
            using (mesh.PushTransform(.7f, 2.17f, side * .08f))
                mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .3f), thickness: .05f, edgeRadius: .02f);
    });

    public static readonly Model Pot = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .3f).WithGloss(.3f));
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.42f, 0), new(.54f, .42f), new(.64f, .44f), new(.64f, .62f),
            new(.52f, .62f), new(.5f, .54f), new(0, .54f));
        mesh.SetPaint(Palette.Cocoa.WithGloss(0)).AddRevolved(segments: 20, edgeRadius: .02f, new(0, .5f), new(.51f, .52f), new(0, .58f));
    });

    /// <summary>
    /// 3D models of the flower's segments from bottom to top, each a stem with a blossom. When the next segment appears, the blossom below
    /// turns green to look like leaves.
    /// </summary>
    public static readonly Model[] FlowerParts = [.. Enumerable.Range(0, FlowerPartCount).Select(CreateFlowerPart)];

    /// <summary>3D model of the step that the fireman stands on.</summary>
    public static readonly Model Step = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddStandingBox(new(1.9f, .8f, 1.5f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Milk).AddBox(0, .4f, -.76f, new(1.5f, .2f, .04f), edgeRadius: .02f);
    });

    /// <summary>
    /// Returns the height of a blossom above the base of the flower pot. The step is the blossom's zero-based index from the bottom.
    /// </summary>
    public static float GetBlossomHeight(int step) => 1.3f + BlossomSpacing * step;

    static Model CreateFlowerPart(int step) => Model.Create(mesh =>
    {
        bool isTop = step == FlowerPartCount - 1;
        float size = .76f + .03f * step;
        mesh.SetPaint(Palette.Lime).AddTube(radius: .07f, segments: 8, new(0, .5f - GetBlossomHeight(step), 0), Vector3.Zero);
        // Green spheres that cover the yellow centres of the blossoms below, which now look like leaves.
        for (int i = 1; i <= step; i++) mesh.AddSphere(new(0, -BlossomSpacing * i, 0), radius: .2f, detail: 5);
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f));
        // The flower spins, so two crossed blossoms make it visible from all sides.
        int petalCount = isTop ? 8 : 5;
        DrawPetals(mesh, petalCount, size, yaw: 0);
        DrawPetals(mesh, petalCount, size, yaw: 90);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .3f)).AddSphere(default, size * .36f, detail: 5);
        if (isTop) DrawFace(mesh);
    });

    static void DrawPetals(MeshBuilder mesh, int count, float size, float yaw)
    {
        using var blossom = mesh.PushTransform(0, 0, 0, yaw);
        foreach (var direction in Angle.Directions(count, startAngle: 90))
        {
            float angle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
            using var petal = mesh.PushTransform(new Vector3(direction.X, direction.Y, 0) * size * .62f, roll: angle);
            mesh.AddSphere(default, new Vector3(size * .5f, size * .3f, .1f), detail: 5);
        }
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x5A3A34));
        mesh.ForBothSides(.1f, x => mesh.AddSphere(new(x, .06f, -.28f), radius: .04f, detail: 3));
        mesh.AddSmile(new(0, -.06f, -.3f), halfWidth: .09f, thickness: .02f);
    }
}
