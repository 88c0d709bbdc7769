namespace Mobbi.PlayHouse;

/// <summary>Prefab of the night light: a round ceiling lamp that projects stars onto the walls.</summary>
static class NightLightPrefab
{
    static readonly Model globe = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .02f, segments: 6, new(0, .35f, 0), new(0, 4, 0));
        mesh.SetPaint(Palette.Plum.Mix(Palette.Sky, .3f)).AddSphere(default, radius: .42f, detail: 8);
        mesh.Paint = Palette.Milk;
        DrawStarsOnSphere(mesh, radius: .4f, size: .12f);
    });

    /// <summary>3D model of the glowing stars on the night light, shown while it is on.</summary>
    static readonly Model brightStars = Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0xFFE890).Unlit();
        DrawStarsOnSphere(mesh, radius: .415f, size: .135f);
    });

    /// <summary>Adds stars to a mesh, distributed over a sphere along a spiral from top to bottom.</summary>
    static void DrawStarsOnSphere(MeshBuilder mesh, float radius, float size)
    {
        const int StarCount = 14;
        const float GoldenAngle = 137.5f;
        for (int i = 0; i < StarCount; i++)
        {
            using var heading = mesh.PushTransform(Vector3.Zero, yaw: i * GoldenAngle);
            using var elevation = mesh.PushTransform(Vector3.Zero, pitch: -58 + i * 9);
            using var surface = mesh.PushTransform(0, 0, -radius);
            mesh.AddExtruded(Symbols.CreateStar(mesh, size), thickness: .05f, edgeRadius: .015f);
        }
    }

    /// <summary>Adds the night light to the bedroom.</summary>
    public static void AddTo(HouseRoom scene, BedroomController room)
    {
        var lamp = scene.AddFurniture("Night light", globe, new(-.7f, 3.75f, -.9f)).WithBoxCollider(new(1), default);
        lamp.Require<Renderer>().Role = RenderRole.Wall;
        var light = lamp.Add<BedroomLight>();
        room.hangingLight = light;
        light.room = room;
        light.projector = lamp.Add<Projector>(static projector => projector.ProjectsStars = true);
        light.brightness = .8f;
        light.shine = lamp.AddChild("Stars").WithModel(brightStars);
        light.shine.Require<Renderer>().Role = RenderRole.Wall;
        light.shine.Add<Glow>(static glow =>
        {
            glow.Radius = 1.2f;
            glow.Range = 8;
        });
        light.lightOnClip = HouseSounds.GetClip("switch_on");
        light.lightOffClip = HouseSounds.GetClip("switch_off");
    }
}
