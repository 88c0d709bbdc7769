namespace Mobbi.Farm;

/// <summary>
/// 3D model of the red-and-white striped hut in the strawberry patch. The floor is 0.9 toy units above the ground, and the front counter is
/// at z = 0.
/// </summary>
static class StrawberryHut
{
    const float CounterHeight = 2.1f;
    const float PostHeight = 6.2f;

    public static readonly Toy Toy = new()
    {
        Name = "Strawberry hut",
        CollisionShapes =
        [
            CollisionShape.Box(new(7, 2.2f, .4f), new(0, 1.1f, 0)),
            CollisionShape.Box(new(7.7f, 1.6f, 3.6f), new(0, 6.3f, .8f)),
            CollisionShape.Sphere(1.3f, new(0, 8.3f, 1)),
        ],
        Model = Model.Create(Draw),
    };

    static void Draw(MeshBuilder mesh)
    {
        for (int stripe = -3; stripe <= 3; stripe++) DrawStripe(mesh, stripe);
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, CounterHeight, 0, new(7.6f, .26f, 1.2f), edgeRadius: .1f);
        DrawRoom(mesh);
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(3.4f, x => mesh.AddStandingBox(x, 0, .1f, new(.3f, PostHeight, .3f), edgeRadius: .12f));
        using var sign = mesh.PushTransform(new Vector3(0, 8.1f, 1.4f), roll: 10, scale: .36f);
        mesh.AddModel(StrawberryToys.StrawberryStages[0]);
    }

    /// <summary>
    /// Adds a red or white stripe of the hut to the mesh: a board below the counter, and a strip of the scalloped awning.
    /// </summary>
    static void DrawStripe(MeshBuilder mesh, int index)
    {
        const float AwningStripeWidth = 1.1f;
        bool isRed = index % 2 == 0;
        mesh.Paint = (isRed ? Palette.Poppy : Palette.Milk).WithGloss(.35f);
        mesh.AddStandingBox(index, 0, 0, new(1, CounterHeight, .3f), edgeRadius: .08f);
        using var awning = mesh.PushTransform(index * AwningStripeWidth, 0, 0);
        using (mesh.PushTransform(new Vector3(0, 6.55f, .8f), pitch: -24))
            mesh.AddBox(new(AwningStripeWidth, .24f, 4), edgeRadius: .1f);
        mesh.AddSphere(new(0, 5.7f, -1.05f), new Vector3(AwningStripeWidth / 2, .5f, .12f));
    }

    static void DrawRoom(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom.Mix(Palette.Milk, .6f);
        mesh.AddStandingBox(0, 0, 2.8f, new(7, 7.1f, .2f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 0, 1.4f, new(6.8f, .9f, 2.6f), edgeRadius: .05f);
    }
}
