namespace Mobbi.SummerAdventure;

/// <summary>Adds the crocodile and the shoals of fish in the river.</summary>
static class RiverAnimals
{
    /// <summary>3D model of a shoal: nine fish that swim in the same direction, seen from above.</summary>
    static readonly Model shoalModel = Model.Create(static mesh =>
    {
        const float Spacing = .5f, RowSpacing = .34f, RowShift = .17f;
        mesh.SetPaint(new Colour(0xFFD27A).WithGloss(.2f));
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                DrawFish(mesh, column * Spacing - Spacing + RowShift * row, row * RowSpacing - RowSpacing);
    });

    /// <summary>Adds the crocodile. At the surface, only its back and eyes are above the water.</summary>
    public static void AddCrocodile(this SubScene scene, SA_SplashController splashes)
    {
        var crocodile = scene.Add("Crocodile", new(-1.5f, 0, -.5f));
        var body = scene.Add(Toy.Animal("crocodile"), new(0, -.52f, 0), yaw: 130, scale: 1.7f, crocodile.Transform);
        body.Require<Animator>().Controller = CrocodileAnimators.Crocodile;
        crocodile.Add<CrocodileIncidental>(incidental =>
        {
            incidental.animator = body.Require<Animator>();
            incidental.splashController = splashes;
            incidental.particles = scene.Add(ParticleEffect.Ripples, new(-1.5f, .03f, -.5f)).Require<ParticleSystem>();
        });
    }

    /// <summary>Adds a shoal of fish. It is placed above the water surface, because the translucent water would hide it.</summary>
    public static FishShoal AddShoal(this SubScene scene, float x, float z, float yaw)
    {
        var shoal = scene.Add("Fish", new(x, .02f, z), new(0, yaw, 0));
        var renderer = shoal.AddRenderer(shoalModel, RenderRole.Backdrop);
        return shoal.Add<FishShoal>(fishShoal => fishShoal.fishShoalMesh = renderer);
    }

    static void DrawFish(MeshBuilder mesh, float x, float z)
    {
        mesh.AddSphere(new(x, 0, z), new Vector3(.19f, .04f, .08f), detail: 4);
        mesh.AddSphere(new(x - .22f, 0, z), new Vector3(.05f, .03f, .09f), detail: 3);
    }
}
