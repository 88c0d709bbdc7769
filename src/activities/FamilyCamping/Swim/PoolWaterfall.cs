namespace Mobbi.FamilyCamping;

/// <summary>Waterfall that flows over a cliff into the pool, with foam and spray. It splashes when touched.</summary>
static class PoolWaterfall
{
    const float Width = 1.9f;
    const float Height = 3.7f;

    /// <summary>Width of the spray, including the rock on both sides of the waterfall.</summary>
    const float SprayWidth = 2 * Width;

    static readonly Colour water = new(0x4CC4F0);
    static readonly Colour foamyWater = water.Mix(Palette.Milk, .22f);
    static readonly Colour foam = Palette.Milk;
    static readonly Colour wetFoam = foam.Mix(Palette.Sky, .12f);

    /// <summary>
    /// Path of the water from the river above the cliff down to the pool. The x coordinates are multipliers of the waterfall's width, which
    /// increases towards the bottom.
    /// </summary>
    static readonly Vector3[] course =
        [new(.85f, Height, 2.2f), new(.9f, Height - .05f, .9f), new(1, Height - .9f, .25f), new(1.1f, -.2f, 0)];

    public static void AddWaterfall(this Scene scene, Vector3 foot, SplashController splashes)
    {
        var waterfall = scene.Add("Waterfall", foot);
        waterfall.AddModel("Stream", BackdropParts.CreateModel(DrawStream));
        waterfall.AddModel("Froth", BackdropParts.CreateModel(DrawFroth));
        waterfall.AddTouchArea(new(Width, Height, .2f), centre: new(0, Height / 2, -.1f));
        waterfall.Add<CampingFunRiver>().splashController = splashes;
        scene.AddStreaks(foot + new Vector3(0, Height - .6f, -.2f));
        scene.AddMist(foot + new Vector3(0, .1f, -.25f));
    }

    static void DrawStream(MeshBuilder mesh)
    {
        const int StrandsPerSide = 3;
        const float StrandSpacing = Width / (2 * StrandsPerSide + 1);
        for (int i = -StrandsPerSide; i <= StrandsPerSide; i++)
        {
            float x = i * StrandSpacing;
            mesh.Paint = (i % 3 == 0 ? water : foamyWater).Unlit(glow: .35f);
            mesh.AddTube(radius: .21f, segments: 8, [.. course.Select(point => point with { X = x * point.X })]);
        }
    }

    /// <summary>Adds an arc of foam on the pool around the foot of the waterfall to the mesh.</summary>
    static void DrawFroth(MeshBuilder mesh)
    {
        const int BubblesPerSide = 6;
        const float ArcRadius = .66f * Width;
        const float ArcDepth = .42f;
        for (int i = -BubblesPerSide; i <= BubblesPerSide; i++)
        {
            float side = (float)i / BubblesPerSide;
            float front = MathF.Sqrt(1.1f - side * side);
            float size = i % 3 == 0 ? .24f : .31f;
            mesh.Paint = (i % 2 == 0 ? foam : wetFoam).WithGloss(.2f);
            mesh.AddSphere(new(side * ArcRadius, 0, -front * ArcDepth), size * new Vector3(1.25f, .8f, 1), detail: 5);
        }
    }

    /// <summary>Adds a particle system for the streaks of falling water.</summary>
    static void AddStreaks(this Scene scene, Vector3 position)
    {
        var streaks = scene.AddSpray(ParticleEffect.Rain, position, new(SprayWidth - .3f, .1f, 0));
        streaks.Speed = 0;
        streaks.Stretch = .1f;
    }

    static void AddMist(this Scene scene, Vector3 position)
    {
        var mist = scene.AddSpray(ParticleEffect.Smoke, position, new(SprayWidth + .6f, .4f, 0));
        mist.Model = null;
        mist.Texture = OutdoorScenery.CloudTexture;
        mist.Speed = (.2f, .7f);
        mist.Size = (.8f, 1.3f);
        mist.Lifetime = (.8f, 1.2f);
        mist.Rate = 22;
    }

    static ParticleSystem AddSpray(this Scene scene, ParticleEffect effect, Vector3 position, Vector3 size)
    {
        var spray = scene.AddParticleEffect(effect, position);
        spray.StartColourChoices = [foam];
        spray.Shape = EmissionShape.Box(size);
        spray.Prewarms = true;
        return spray;
    }
}
