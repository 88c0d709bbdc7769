namespace Mobbi.FamilyCamping;

/// <summary>
/// Renders the eight pictures of the camping trip for the jigsaw puzzles. Each corner contains an object, so that no puzzle piece is plain.
/// </summary>
static class Postcards
{
    /// <summary>Width and height of a picture for the jigsaw puzzles, in pixels.</summary>
    public const int Pixels = 512;

    static readonly Colour grass = new(0x8CCB54);
    static readonly Colour sand = new(0xF3D594);
    static readonly Colour water = new(0x34B8D8);

    public static List<Texture> RenderAll() =>
    [
        RenderPostcard(sky: new(0x7CCCF4), grass, AddSunnySky, AddFamilyInVan),
        RenderPostcard(sky: new(0xFFC890), sand, AddSunnySky, AddBeachBallGame),
        RenderPostcard(sky: new(0x3C44A0), ground: new(0x4C8470), AddNightSky, AddTentAndCampfire),
        RenderPostcard(sky: new(0xB0E4F0), water, AddRainbowSky, AddCanoeTrip),
        RenderPostcard(sky: new(0xFFD0DC), grass, AddSunnySky, AddDeer),
        RenderPostcard(sky: new(0x9CE0C8), ground: new(0xE8A850), AddRainbowSky, AddPicnicOfBear),
        RenderPostcard(sky: new(0xFFE08C), water, AddSunnySky, AddWaterfall),
        RenderPostcard(sky: new(0x7458B8), ground: new(0x5C9868), AddNightSky, AddSingerOnStump),
    ];

    static void AddFamilyInVan(SceneObject parent)
    {
        var van = new FamilyVan(parent.Scene, default);
        van.Object.Transform.Parent = parent.Transform;
        van.Object.Transform.SetLocalTransform(new(-.2f, 0, 1), Angle.Euler(0, 112, 0), new(.64f));
        foreach (var (i, appearance) in Family.All.Index())
            van.Cabin.Object.AddToy(Toy.RoundPerson(appearance), .15f, FamilyVan.GetSeatZ(i), yaw: 60, clip: FigureClips.Sitting, y: 1.5f);
        parent.AddToy(Toy.Animal("rabbit"), -2.7f, -3.4f, yaw: 150);
    }

    static void AddBeachBallGame(SceneObject parent)
    {
        parent.AddToy(Toy.RoundPerson(Family.Girl), -1.9f, 0, yaw: 160, size: 1.45f, FeelingClips.Cheering, clipTime: .6f);
        parent.AddToy(Toy.RoundPerson(Family.Boy), 1.9f, 0, yaw: 205, size: 1.45f, FigureClips.Waving, clipTime: .6f);
        parent.AddToy(Toy.BeachBall(), 0, -3, size: 1.1f);
    }

    static void AddTentAndCampfire(SceneObject parent)
    {
        parent.AddToy(Toy.Tent(), -1.3f, 3, yaw: -15, size: 1.15f);
        parent.AddToy(Toy.Campfire(), 1.6f, -3, size: 1.2f);
        parent.AddToy(Toy.Animal("owl"), -2.6f, -3, yaw: 165, size: 1.2f);
    }

    static void AddCanoeTrip(SceneObject parent)
    {
        var canoe = parent.AddToy(Toy.Canoe(), 0, 0, yaw: 100, size: 1.05f);
        var dad = Toy.RoundPerson(Family.Dad.WithLifejacket());
        var girl = Toy.RoundPerson(Family.Girl.WithLifejacket());
        canoe.AddToy(dad, 0, -1.25f, yaw: 55, size: 1.1f, FigureClips.SittingWaving, clipTime: .6f, y: .6f);
        canoe.AddToy(girl, 0, 1.1f, yaw: 65, size: 1.1f, FigureClips.Sitting, y: .6f);
        parent.AddToy(Toy.Animal("duck"), 2.4f, -4.5f, yaw: 235, size: 1.1f);
        parent.AddToy(Toy.Lily(), -2.4f, -5, size: 2);
    }

    static void AddDeer(SceneObject parent)
    {
        parent.AddToy(Toy.Animal("deer"), -1.4f, 1, yaw: 150, size: 1.8f);
        parent.AddToy(Toy.Animal("fawn"), 1.8f, -2, yaw: 215, size: 1.7f);
        parent.AddToy(Toy.Mushroom(), -2.9f, -4.5f);
    }

    static void AddPicnicOfBear(SceneObject parent)
    {
        parent.AddToy(Toy.Animal("bear"), .6f, 0, yaw: 195, size: 1.5f);
        parent.AddToy(Toy.PicnicBasket(), -2.4f, -3, yaw: 15, size: 1.3f);
        parent.AddToy(Toy.Animal("bee"), -2.5f, 0, yaw: 140, size: 1.2f, y: 3);
        parent.AddToy(Toy.Apple(), 2.7f, -5, size: 1.5f);
    }

    static void AddWaterfall(SceneObject parent)
    {
        parent.AddToy(Toy.Waterfall(), -.2f, 4, size: .68f);
        parent.AddToy(Toy.Lily(), -1.9f, -4, size: 3.3f);
        parent.AddToy(Toy.Animal("frog"), -1.9f, -4.2f, yaw: 160, size: 1.9f, y: .3f);
        parent.AddToy(Toy.Animal("fish"), 2.2f, -5, yaw: 250, size: 1.5f);
    }

    static void AddSingerOnStump(SceneObject parent)
    {
        parent.AddToy(Toy.Stump(), -1.2f, 0, size: 1.7f);
        var singing = FeelingClips.Singing.Seated();
        parent.AddToy(Toy.RoundPerson(Family.Mom), -1.2f, -.2f, yaw: 170, size: 1.4f, singing, clipTime: .5f, y: 1.4f);
        parent.AddToy(Toy.Guitar(), 1.4f, -2, size: 2.1f);
        parent.AddToy(Toy.Animal("squirrel"), 2.8f, -4.5f, yaw: 205, size: 1.2f);
        parent.AddToy(Toy.Lantern(), -3, -4.5f, size: 1.3f);
    }

    /// <summary>Renders a picture for the jigsaw puzzles.</summary>
    /// <param name="addSky">Adds the objects in the sky to the given object.</param>
    /// <param name="addSubjects">Adds the objects that the picture is about to the given object.</param>
    static Texture RenderPostcard(Colour sky, Colour ground, Action<SceneObject> addSky, Action<SceneObject> addSubjects) => new Portrait
    {
        Width = Pixels,
        Yaw = 0,
        Pitch = 14,
        Crop = (new(0, 2.35f), 8),
        Customise = parent =>
        {
            parent.AddModel("Back", BackdropParts.CreateModel(mesh => DrawLand(mesh, sky, ground)));
            parent.AddToy(Toy.Fir(), 3.5f, 6, size: .8f);
            parent.AddToy(OutdoorScenery.Birch, -3.6f, 6, size: .5f);
            addSky(parent);
            addSubjects(parent);
            if (ground != water) AddFlowers(parent);
        },
    }.CreateTexture();

    static void AddFlowers(SceneObject parent)
    {
        parent.AddToy(Toy.Flower(Palette.Poppy), -1.3f, -6.4f, size: .7f);
        parent.AddToy(Toy.Flower(Palette.Milk), .2f, -6.4f, size: .7f);
        parent.AddToy(Toy.Flower(Palette.Plum), 1.5f, -6.4f, size: .7f);
        parent.AddToy(Toy.Flower(Palette.Honey), 3.4f, -6.4f, size: .7f);
    }

    static void DrawLand(MeshBuilder mesh, Colour sky, Colour ground)
    {
        DrawGroundAndHills(mesh, ground);
        DrawSky(mesh, sky);
    }

    static void DrawGroundAndHills(MeshBuilder mesh, Colour ground)
    {
        mesh.Paint = ground.WithGloss(.1f);
        using (mesh.PushTransform(0, -.25f, 0)) mesh.AddBox(new(10, .5f, 17), edgeRadius: .05f, steps: 1);
        mesh.Paint = ground.Mix(Palette.Lagoon, .35f).WithGloss(.1f);
        mesh.AddSphere(new(-2.5f, 0, 7.6f), new Vector3(4, 1.5f, .5f));
        mesh.AddSphere(new(3, 0, 7.8f), new Vector3(3.4f, 1, .5f));
    }

    // Draws the sky of a picture in bands that get darker toward the top.
    static void DrawSky(MeshBuilder mesh, Colour sky)
    {
        const float BandHeight = .9f;
        for (int band = 0; band < 6; band++)
        {
            mesh.Paint = sky.Mix(Palette.Milk, .3f - .06f * band).WithGloss(0);
            using var _ = mesh.PushTransform(0, band * BandHeight - .2f, 8.6f);
            mesh.AddStandingBox(new(10, .92f, .1f), edgeRadius: .001f, steps: 1);
        }
    }

    static void AddSunnySky(SceneObject parent)
    {
        parent.AddToy(Toy.Sun(), 2.5f, 8, size: .45f, y: 3.3f);
        parent.AddToy(Toy.Cloud(), -2.6f, 8, size: .5f, y: 3.3f);
        parent.AddToy(Toy.Animal("butterfly"), 0, 5, yaw: 160, size: .8f, y: 4);
    }

    static void AddRainbowSky(SceneObject parent)
    {
        parent.AddToy(Toy.Rainbow(radius: 4.2f), 0, 8.2f, y: .2f);
        parent.AddToy(Toy.Cloud(kind: 1), 3, 7.6f, size: .4f, y: 3.6f);
        parent.AddToy(Toy.Animal("robin"), -3.1f, 6, yaw: 140, size: .8f, y: 3.9f);
    }

    static void AddNightSky(SceneObject parent)
    {
        parent.AddToy(Toy.Moon(), 2.4f, 8, size: .5f, y: 3.3f);
        foreach (var (x, y) in new[] { (-3.1f, 3.7f), (-1.5f, 3.5f), (.4f, 3.8f), (1.2f, 2.3f) })
            parent.AddToy(Toy.Star(), x, 8, size: .35f, y: y);
    }

    /// <summary>Adds a toy to the picture, optionally in the pose of an animation clip.</summary>
    /// <param name="clipTime">Time within the clip, in seconds.</param>
    static SceneObject AddToy(this SceneObject parent, Toy toy, float x, float z, float yaw = 0, float size = 1, Clip? clip = null,
        float clipTime = 0, float y = 0)
    {
        var sceneObject = parent.Scene.Add(toy, new(x, y, z), yaw, size, parent.Transform);
        if (clip is null) return sceneObject;
        var pose = new Pose();
        clip.Apply(pose, clipTime);
        sceneObject.Require<RiggedModelRenderer>().ApplyPose(pose);
        return sceneObject;
    }
}
