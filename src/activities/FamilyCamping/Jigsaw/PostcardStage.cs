namespace Mobbi.FamilyCamping;

/// <summary>Landscapes and skies for the pictures of the jigsaw puzzles.</summary>
static class PostcardStage
{
    /// <summary>Ground colour for pictures of a lake or river. Pictures with this colour get no flowers.</summary>
    public static readonly Colour Water = new(0x34B8D8);

    /// <summary>Renders a picture for the jigsaw puzzles.</summary>
    /// <param name="addSky">Adds the sky objects as children of the given object.</param>
    /// <param name="addSubjects">Adds the main subjects of the picture as children of the given object.</param>
    public static Texture Render(Colour sky, Colour ground, Action<SceneObject> addSky, Action<SceneObject> addSubjects) => new Portrait
    {
        Width = Postcards.Pixels,
        Yaw = 0,
        Pitch = 14,
        Crop = (new(0, 2.35f), 8),
        Customise = parent =>
        {
            parent.AddModel("Back", BackdropParts.CreateModel(mesh => DrawLand(mesh, sky, ground)));
            parent.AddToy(Toy.Fir(), new(3.5f, 0, 6), size: .8f);
            parent.AddToy(OutdoorPlants.Birch, new(-3.6f, 0, 6), size: .5f);
            addSky(parent);
            addSubjects(parent);
            bool isOnLand = ground != Water;
            if (isOnLand) AddFlowers(parent);
        },
    }.CreateTexture();

    /// <summary>Adds a sunny sky with a cloud and a butterfly.</summary>
    public static void AddSunnySky(SceneObject parent)
    {
        parent.AddToy(Toy.Sun(), new(2.5f, 3.3f, 8), size: .45f);
        parent.AddToy(Toy.Cloud(), new(-2.6f, 3.3f, 8), size: .5f);
        parent.AddToy(Toy.Animal("butterfly"), new(0, 4, 5), yaw: 160, size: .8f);
    }

    /// <summary>Adds a sky with a rainbow, a cloud and a robin.</summary>
    public static void AddRainbowSky(SceneObject parent)
    {
        parent.AddToy(Toy.Rainbow(radius: 4.2f), new(0, .2f, 8.2f));
        parent.AddToy(Toy.Cloud(kind: 1), new(3, 3.6f, 7.6f), size: .4f);
        parent.AddToy(Toy.Animal("robin"), new(-3.1f, 3.9f, 6), yaw: 140, size: .8f);
    }

    /// <summary>Adds the moon and four stars.</summary>
    public static void AddNightSky(SceneObject parent)
    {
        parent.AddToy(Toy.Moon(), new(2.4f, 3.3f, 8), size: .5f);
        foreach (var (x, y) in new[] { (-3.1f, 3.7f), (-1.5f, 3.5f), (.4f, 3.8f), (1.2f, 2.3f) })
            parent.AddToy(Toy.Star(), new(x, y, 8), size: .35f);
    }

    /// <summary>Adds a toy to the picture.</summary>
    /// <param name="pose">Animation clip to sample for the toy's pose, and the time in seconds. Null for the rest pose.</param>
    public static SceneObject AddToy(this SceneObject parent, Toy toy, Vector3 position, float yaw = 0, float size = 1,
        (Clip Clip, float Time)? pose = null)
    {
        var sceneObject = parent.Scene.Add(toy, position, yaw, size, parent.Transform);
        if (pose is not { } snapshot) return sceneObject;
        var clipPose = new Pose();
        snapshot.Clip.Apply(clipPose, snapshot.Time);
        sceneObject.Require<RiggedModelRenderer>().ApplyPose(clipPose);
        return sceneObject;
    }

    static void AddFlowers(SceneObject parent)
    {
        (Colour Colour, float X)[] flowers = [(Palette.Poppy, -1.3f), (Palette.Milk, .2f), (Palette.Plum, 1.5f), (Palette.Honey, 3.4f)];
        foreach (var (colour, x) in flowers) parent.AddToy(Toy.Flower(colour), new(x, 0, -6.4f), size: .7f);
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

    // Adds the geometry of the sky of a picture in bands that get darker towards the top.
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
}
