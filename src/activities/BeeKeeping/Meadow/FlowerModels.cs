namespace Mobbi.BeeKeeping;

/// <summary>3D models of the flower heads and stalks in the meadow.</summary>
static class FlowerModels
{
    static readonly Colour stalk = new(0x5FA65A);

    /// <summary>3D model of a flower with five broad petals and a dark centre. The renderer sets the colour of the petals.</summary>
    public static readonly Model Poppy = Model.Create(static mesh =>
    {
        const int PetalCount = 5;
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < PetalCount; i++)
        {
            float height = -.1f + i % 2 * .05f;
            using var direction = mesh.PushTransform(new Vector3(0, height, 0), yaw: i * 72);
            using var tilt = mesh.PushTransform(new Vector3(0, .2f, 1.05f), pitch: -24);
            mesh.AddSphere(default, new Vector3(1.02f, .13f, .98f), detail: 8);
        }
        DrawFlowerCentre(mesh, new(0x3A2740), Palette.Honey, radius: .5f);
    });

    /// <summary>3D model of a flower with two rings of narrow petals. The renderer sets the colour of the petals.</summary>
    public static readonly Model Cornflower = Model.Create(static mesh =>
    {
        const int PetalCount = 22;
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < PetalCount; i++)
        {
            bool isOuter = i % 2 == 0;
            Vector3 position = isOuter ? new(0, .2f, 1.25f) : new(0, .36f, .95f);
            using var direction = mesh.PushTransform(Vector3.Zero, yaw: i * 360f / PetalCount);
            using var tilt = mesh.PushTransform(position, pitch: isOuter ? -14 : -32);
            mesh.AddSphere(default, new Vector3(.25f, .09f, .82f), detail: 6);
        }
        DrawFlowerCentre(mesh, new(0x54398C), Palette.Honey, radius: .62f);
    });

    /// <summary>Creates a 3D model of a flower stalk with two leaves.</summary>
    /// <param name="height">Height of the stalk, in toy units.</param>
    public static Toy CreateStalk(float height) => new()
    {
        Name = "Flower",
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(stalk.WithGloss(.4f));
            mesh.AddTube(segments: 8, static t => .19f - .05f * t, new(0, -.2f, 0), new(.16f, height * .5f, .05f), new(0, height, 0));
            DrawLeaf(mesh, side: 1, height * .24f + .3f);
            DrawLeaf(mesh, side: -1, height * .42f + .3f);
        }),
        CollisionShapes = [],
    };

    static void DrawLeaf(MeshBuilder mesh, int side, float height)
    {
        using var _ = mesh.PushTransform(new Vector3(side * .78f, height, -.05f), roll: side * 24);
        mesh.AddSphere(default, new Vector3(.8f, .09f, .3f), detail: 6);
    }

    static void DrawFlowerCentre(MeshBuilder mesh, Colour dark, Colour pollen, float radius)
    {
        const int GrainCount = 12;
        mesh.SetPaint(dark.WithGloss(.3f)).AddSphere(new(0, .14f, 0), new Vector3(radius, .26f, radius), detail: 7);
        mesh.SetPaint(pollen.WithGloss(.4f));
        foreach (var direction in Angle.Directions(GrainCount))
            mesh.AddSphere(new(direction.X * radius * .86f, .33f, direction.Y * radius * .86f), radius: .11f, detail: 4);
    }
}
