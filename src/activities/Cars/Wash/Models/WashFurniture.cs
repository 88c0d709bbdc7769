using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models of the cabinet in the car wash, and of the puddles on its floor.</summary>
static class WashFurniture
{
    public static Toy Cabinet { get; } = CreateProp("Cabinet", static mesh =>
    {
        const float Width = 2.1f, Depth = 1.2f;
        const float WallBottom = .3f, WallHeight = 1.3f;
        mesh.Paint = Palette.Milk;
        // Base and top.
        mesh.AddStandingBox(0, 0, 0, new(Width, .5f, Depth), edgeRadius: .1f);
        mesh.AddStandingBox(0, 1.4f, 0, new(Width, .3f, Depth), edgeRadius: .1f);
        // Side walls and back wall.
        mesh.ForBothSides(.95f, x => mesh.AddStandingBox(x, WallBottom, 0, new(.22f, WallHeight, Depth), edgeRadius: .06f));
        mesh.AddStandingBox(0, WallBottom, .5f, new(2, WallHeight, .15f), edgeRadius: .04f);
    });

    public static Model Drawer { get; } = Model.Create(static mesh =>
    {
        mesh.Paint = WashColours.Aqua.Mix(Palette.Lagoon, .5f);
        mesh.AddBox(0, 0, -.2f, new(1.66f, .86f, .2f), edgeRadius: .08f);
        mesh.AddBox(0, -.34f, .3f, new(1.5f, .12f, .9f), edgeRadius: .04f);
        // Knob.
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 0, -.36f), radius: .13f, detail: 4);
    });

    /// <summary>3D model of a shallow puddle on the floor of the car wash.</summary>
    public static Toy Puddle { get; } = new()
    {
        Name = "Puddle",
        Role = RenderRole.Backdrop,
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = WashColours.Aqua.Mix(Palette.Lagoon, .3f).WithGloss(1);
            foreach (var (x, z, size) in new[] { (0, 0, 1), (.9f, .15f, .7f), (-.8f, -.1f, .55f) })
                mesh.AddSphere(new(x, 0, z), new Vector3(size, .03f, size * .5f));
        }),
    };
}
