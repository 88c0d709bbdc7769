namespace Toybox.Toys.Scenery;

/// <summary>3D model of a cottage with a chimney, window shutters and flower boxes.</summary>
sealed record Cottage(Colour WallColour, Colour RoofColour, Colour DoorColour)
{
    const float Width = 6.2f;
    const float Depth = 4;
    const float EavesHeight = 3.4f;
    const float RidgeHeight = EavesHeight + 2;

    public void Draw(MeshBuilder mesh)
    {
        DrawWallsAndRoof(mesh);
        mesh.Paint = WallColour.Mix(Palette.Night, .12f).WithGloss(.4f);
        mesh.AddStandingBox(new(Width + .2f, .32f, Depth + .2f), edgeRadius: .1f);
        using (mesh.PushTransform(1.9f, EavesHeight + .6f, .6f)) DrawChimney(mesh);
        using var front = mesh.PushTransform(0, 0, -Depth / 2);
        mesh.AddFrontDoor(DoorColour);
        mesh.ForBothSides(1.95f, x =>
        {
            using (mesh.PushTransform(x, 1.3f, 0)) DrawWindow(mesh);
        });
    }

    void DrawWallsAndRoof(MeshBuilder mesh)
    {
        // The house is drawn with its gable at the front, and then rotated by 90 degrees.
        using var _ = mesh.PushTransform(Vector3.Zero, yaw: -90);
        const float HalfDepth = Depth / 2;
        var gable = mesh.RoundedOutline(radius: .12f,
            new(-HalfDepth, 0), new(HalfDepth, 0), new(HalfDepth, EavesHeight), new(0, RidgeHeight), new(-HalfDepth, EavesHeight));
        mesh.Paint = WallColour.WithGloss(.4f);
        mesh.AddExtruded(gable, Width, edgeRadius: .12f);
        mesh.Paint = RoofColour.WithGloss(.5f);
        mesh.AddRidgeRoof(eaves: new(HalfDepth + .45f, EavesHeight - .42f), RidgeHeight - .02f, thickness: .42f, length: Width + .7f,
            cornerRadius: .14f, edgeRadius: .14f);
    }

    static void DrawChimney(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Cocoa, .45f).WithGloss(.4f);
        mesh.AddStandingBox(new(.75f, 1.9f, .75f), edgeRadius: .09f);
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(0, 1.8f, 0, size: new(.95f, .22f, .95f), edgeRadius: .09f);
    }

    /// <summary>Adds a window with shutters and a flower box to the mesh.</summary>
    void DrawWindow(MeshBuilder mesh)
    {
        const float WindowWidth = 1.15f, WindowHeight = 1.25f, ShutterWidth = .42f;
        mesh.AddHouseWindow(WindowWidth, WindowHeight);
        mesh.Paint = DoorColour.WithGloss(.5f);
        mesh.ForBothSides(WindowWidth / 2 + .27f, x =>
            mesh.AddStandingBox(x, 0, -.06f, size: new(ShutterWidth, WindowHeight, .14f), edgeRadius: .05f));
        using (mesh.PushTransform(0, -.42f, -.26f)) DrawFlowerBox(mesh);
    }

    static void DrawFlowerBox(MeshBuilder mesh)
    {
        const float BoxWidth = 1.35f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.4f);
        mesh.AddStandingBox(new(BoxWidth, .3f, .36f), edgeRadius: .08f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Leaf;
        mesh.AddBox(0, .28f, 0, size: new(BoxWidth - .1f, .2f, .3f), edgeRadius: .09f, steps: 1);
        Colour[] flowers = [Palette.Poppy, Palette.Honey, Palette.Blossom, Palette.Milk];
        mesh.DrawInRow(flowers.Length, BoxWidth / flowers.Length, i =>
        {
            mesh.Paint = flowers[i];
            mesh.AddSphere(new(0, .4f, -.06f), radius: .14f, detail: 4);
        });
    }
}
