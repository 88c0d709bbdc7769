namespace Mobbi.FireRescue;

/// <summary>3D models for the fire brigade's airfield, and of the arrow that points to a mission.</summary>
static class AirfieldModels
{
    public static readonly Colour Red = new(0xD63A30);

    /// <summary>3D model of the helicopter's landing pad, marked with a rotor symbol. Measured in world units.</summary>
    public static readonly Model Pad = BackdropParts.CreateModel(static mesh =>
    {
        void AddDisc(float radius, float top, Paint paint)
        {
            mesh.Paint = paint;
            mesh.AddRevolved(segments: 72, edgeRadius: .01f, new(0, 0), new(radius, 0), new(radius, top), new(0, top));
        }

        AddDisc(radius: 2.75f, .03f, new Colour(0x8A93A6).WithGloss(.2f));
        AddDisc(radius: 2.45f, .04f, Palette.Honey.WithGloss(.3f));
        AddDisc(radius: 2.2f, .05f, new Colour(0x8A93A6).WithGloss(.2f));
        // Draw the rotor symbol with four blades.
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        for (int i = 0; i < 2; i++)
            using (mesh.PushTransform(new Vector3(0, .055f, 0), yaw: 45 + i * 90))
                mesh.AddBox(new(3.1f, .02f, .42f), edgeRadius: .005f, steps: 1);
        AddDisc(radius: .45f, .07f, Palette.Poppy.WithGloss(.3f));
    });

    public static readonly Toy Windsock = new()
    {
        Name = "Windsock",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Milk.WithGloss(.6f);
            mesh.AddTube(radius: .11f, segments: 8, new(0, 0, 0), new(0, 5.2f, 0));
            for (int i = 0; i < 5; i++)
            {
                mesh.Paint = (i % 2 == 0 ? Red : Palette.Milk).WithGloss(.2f);
                float thickness = .5f - .06f * i;
                mesh.AddTube(12, t => thickness - .06f * t, GetWindsockPoint(i), GetWindsockPoint(i + 1));
            }
        }),
        CollisionShapes = [CollisionShape.Box(new(3, 5.4f, 1), new(1, 2.7f, 0))],
    };

    /// <summary>3D model of the arrow that points to a mission. Points along the z axis, with a face on the front and back.</summary>
    public static readonly Toy Arrow = new()
    {
        Name = "Arrow",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, roll: 90);
            using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
            mesh.Paint = Red.WithGloss(.8f);
            mesh.AddExtruded(CreateArrowOutline(mesh, growth: .16f), thickness: .42f, edgeRadius: .16f);
            mesh.Paint = Palette.Honey.WithGlow(.35f, coloured: true) with { AlwaysLit = 120 };
            mesh.AddExtruded(CreateArrowOutline(mesh, growth: 0), thickness: .62f, edgeRadius: .2f);
        }),
    };

    // Returns a point on the centre line of the windsock, which hangs lower towards its end. The index counts the points from the pole,
    // starting at 0.
    static Vector3 GetWindsockPoint(int index) => new(.15f + index * .48f, 4.9f - index * index * .035f, 0);

    // Returns the outline of an arrow that points up. The outline is enlarged by the given distance.
    static Outline CreateArrowOutline(MeshBuilder mesh, float growth)
    {
        float shaftX = .42f + growth;
        float shaftEnd = -1.1f - growth;
        float headX = 1.1f + 2 * growth;
        float headY = .1f - growth;
        float tipY = 1.25f + 1.7f * growth;
        return mesh.RoundedOutline(.16f + growth, new(-shaftX, shaftEnd), new(shaftX, shaftEnd), new(shaftX, headY), new(headX, headY),
            new(0, tipY), new(-headX, headY), new(-shaftX, headY));
    }
}
