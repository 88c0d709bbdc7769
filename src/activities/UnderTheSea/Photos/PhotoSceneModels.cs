namespace Mobbi.UnderTheSea;

/// <summary>3D models of the photo scene.</summary>
static class PhotoSceneModels
{
    /// <summary>3D model of a box of pink food blocks, with a picture of a shrimp.</summary>
    public static Model FoodBox => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey;
        mesh.AddBox(new(1.25f, 1.05f, 1), edgeRadius: .14f);
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(0, .5f, 0)) mesh.AddBox(new(1.38f, .2f, 1.12f), edgeRadius: .08f);
        AddShrimpPicture(mesh);
        AddFoodBlocks(mesh);
    });

    public static Model FoodBlock => field ??= Model.Create(static mesh =>
    {
        using var tipped = mesh.PushTransform(default, yaw: 25, pitch: -15);
        mesh.Paint = Palette.Blossom.Mix(Palette.Poppy, .25f);
        mesh.AddBox(new(.6f, .48f, .6f), edgeRadius: .08f);
        mesh.AddRevolved(segments: 12, edgeRadius: .03f, new(.16f, .2f), new(.16f, .35f), new(0, .35f));
    });

    /// <summary>3D model of the fountain above a whale's blowhole.</summary>
    public static Model Fountain => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(1);
        mesh.AddTube(segments: 10, static progress => .1f + .12f * progress, default, new(0, 1.2f, 0));
        foreach (var direction in Angle.Directions(7)) AddWaterJet(mesh, direction);
    });

    // Adds the picture of a shrimp to the front of the food box, in the mesh builder's current colour.
    static void AddShrimpPicture(MeshBuilder mesh) => mesh.AddTube(7, static progress => .15f - .09f * progress,
        new(-.3f, .08f, -.5f), new(0, .18f, -.5f), new(.28f, 0, -.5f), new(.1f, -.28f, -.5f));

    static void AddFoodBlocks(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom;
        for (int i = -1; i <= 1; i++)
            using (mesh.PushTransform(new Vector3(i * .38f, .72f - .06f * i * i, 0), yaw: 20 * i, roll: 18 * i + 8))
                mesh.AddBox(new(.38f), edgeRadius: .07f);
    }

    // Adds a jet of water that bends outward and ends in a drop. The fountain consists of several jets.
    static void AddWaterJet(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(7, static progress => .1f + .07f * progress, new(0, 1, 0), PointAt(distance: .35f, height: 1.6f),
            PointAt(distance: .75f, height: 1.55f), PointAt(distance: .92f, height: 1.2f));
        mesh.AddSphere(PointAt(distance: 1, height: .8f), new Vector3(.09f, .13f, .09f), detail: 3);

        Vector3 PointAt(float distance, float height) => new(direction.X * distance, height, direction.Y * distance);
    }
}
