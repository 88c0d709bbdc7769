using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class FireEngine
{
    /// <summary>Distance of the ladder's side rails from its centre line, along the z axis, in units.</summary>
    const float RailZ = .42f;

    static readonly Colour red = Palette.Poppy;
    static readonly Colour grey = Palette.Night.Mix(Palette.Milk, .2f);
    static readonly Colour steel = Palette.Sky.Mix(Palette.Milk, .55f);

    static readonly BrickShape wheels = new("Wheels of a lorry", pegs: "oooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddChassis(size, groundClearance: .38f);
        mesh.AddWheels(0, radius: .5f, Palette.Milk);
    });

    static readonly BrickShape bonnet = new("Bonnet with a face", pegs: "ooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: .15f, topLeftRadius: .15f);
        mesh.AddEye(-.62f, size.Y * .56f, radius: .25f);
        mesh.AddEye(.05f, size.Y * .56f, radius: .25f);
        mesh.AddSmile(-.28f, size.Y * .26f, width: .5f, depth: .12f);
    });

    static readonly BrickShape cab = new("Lorry cab", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .15f, topLeftRadius: .55f);
        mesh.AddPane(-.1f, size.Y * .5f, width: 1.6f, height: .95f, Palette.Milk, cornerRadius: .26f);
    });

    static readonly BrickShape locker = new("Locker", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, size.Y * .5f, size.X - .22f, size.Y - .22f, steel);
        for (int i = 0; i < 3; i++) mesh.AddStrip(0, size.Y * .3f + i * .2f, size.X - .36f, height: .05f, Palette.Milk, thickness: .14f);
        mesh.AddStrip(0, size.Y * .17f, width: .3f, height: .1f, Palette.Night, thickness: .18f);
    });

    static readonly BrickShape hoseReel = new("Hose reel", pegs: "o", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        float centreY = size.Y * .5f;
        mesh.AddSpot(0, centreY, radius: .34f, Palette.Honey, thickness: .14f);
        mesh.AddSpot(0, centreY, radius: .2f, Palette.Carrot, thickness: .2f);
        mesh.AddSpot(0, centreY, radius: .09f, Palette.Milk, thickness: .24f);
    });

    static readonly BrickShape flank = new("Flank with a flame", pegs: "ooooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, .26f, size.X + .02f, height: .2f, Palette.Milk);
        mesh.AddSpot(0, size.Y * .6f, radius: .48f, Palette.Milk);
        AddFlame(mesh, y: size.Y * .57f);
    });

    static readonly BrickShape blueLight = new("Blue light", pegs: ".", layers: 1, static (mesh, _) =>
    {
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 22, edgeRadius: .04f, new(0, 0), new(.36f, 0), new(.36f, .1f), new(0, .1f));
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .35f).WithGlow(.8f, coloured: true));
        var dome = GetDomeProfile(radius: .3f, wallHeight: .2f, domeHeight: .34f, mesh.GetStepCount(7, min: 3));
        mesh.AddRevolved(22, Outline.SmoothOpen([new(.3f, .08f), new(.3f, .2f), .. dome]));
    });

    static readonly BrickShape turntable =
        new("Turntable", pegs: "oo", layers: 1, static (mesh, size) => mesh.AddBody(size, depth: Depth * .9f));

    static readonly BrickShape ladder = new("Ladder", pegs: "..", layers: 4, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Night).AddBody(new(1.1f, .5f), depth: 1.1f);
        using var _ = mesh.PushTransform(new Vector3(.3f, .55f, 0), roll: 163);
        mesh.SetPaint(Paint.Tinted);
        AddRails(mesh);
        AddRungs(mesh);
    });

    static void AddRails(MeshBuilder mesh)
    {
        foreach (float z in stackalloc[] { -RailZ, RailZ })
            using (mesh.PushTransform(1.9f, 0, z)) mesh.AddBox(new(5, .24f, .16f), edgeRadius: .06f);
    }

    static void AddRungs(MeshBuilder mesh)
    {
        const int Count = 9;
        const float Spacing = .55f;
        for (int i = 0; i < Count; i++)
        {
            float x = -.3f + i * Spacing;
            mesh.AddTube(radius: .07f, segments: 8, new(x, 0, -RailZ), new(x, 0, RailZ));
        }
    }

    static void AddFlame(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(0, y, FrontZ - .1f);
        Vector2[] outline =
        [
            new(-.26f, -.16f), new(-.1f, -.3f), new(.12f, -.3f), new(.27f, -.12f),
            new(.2f, .12f), new(.1f, .02f), new(.02f, .36f), new(-.2f, .08f),
        ];
        mesh.SetPaint(Palette.Carrot).AddExtruded(mesh.RoundedOutline(.08f, outline), thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, -.12f, -.06f)) mesh.AddSphere(default, new Vector3(.12f, .15f, .05f), detail: 4);
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Fire engine", "fire_engine_siren",
        (wheels, grey, X: 0),
        (wheels, grey, X: 4),
        (bonnet, red, X: 0),
        (locker, red, X: 3),
        (locker, red, X: 5),
        (hoseReel, red, X: 7),
        (cab, red, X: 0),
        (flank, red, X: 3),
        (blueLight, Palette.Ocean, X: 0),
        (blueLight, Palette.Ocean, X: 2),
        (turntable, Palette.Milk, X: 6),
        (ladder, Palette.Honey, X: 6));
}
