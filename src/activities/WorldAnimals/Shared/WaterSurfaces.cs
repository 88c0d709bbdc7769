namespace Mobbi.WorldAnimals;

/// <summary>Extension methods for adding lakes and pools, which splash where the player taps them.</summary>
static class WaterSurfaces
{
    /// <summary>Adds a large, transparent water surface.</summary>
    /// <param name="bed">Colour of the bed, which covers everything below it.</param>
    /// <param name="depth">Distance from the surface to the bed, in units.</param>
    public static LakeSurface AddLake(this SubScene scene, Vector3 position, Vector2 size, Colour water, Colour bed, float depth = 1.3f,
        float opacity = .62f)
    {
        var lake = scene.AddSurface("Lake", position, size, water, opacity, Model.Create(mesh =>
        {
            mesh.Paint = Paint.Tinted;
            mesh.AddBoxTop(size.X, size.Y, edgeRadius: .02f);
        }));
        lake.Object.AddPart("Bed", BackdropParts.CreateModel(mesh =>
        {
            mesh.Paint = bed.WithGloss(0);
            mesh.AddStandingBox(new(size.X, .1f, size.Y), edgeRadius: .02f, steps: 1);
        }), new(0, -depth, 0));
        return lake;
    }

    /// <summary>Adds a round pool with a muddy shore to the ground.</summary>
    public static LakeSurface AddPool(this SubScene scene, Vector3 position, Vector2 size, Colour water, Colour shore)
    {
        var pool = scene.AddSurface("Pool", position.Add(y: .07f), size, water, opacity: .8f, CreateSheet(Paint.Tinted, margin: 0));
        var wetSand = shore.Mix(Palette.Night, .25f);
        var deepWater = water.Mix(Palette.Night, .3f);
        pool.Object.AddPart("Shore", CreateSheet(shore.WithGloss(.1f), margin: .32f), new(0, -.05f, 0));
        pool.Object.AddPart("Wet sand", CreateSheet(wetSand.WithGloss(.5f), margin: .12f), new(0, -.035f, 0));
        pool.Object.AddPart("Deep", CreateSheet(deepWater, margin: 0), new(0, -.02f, 0));
        return pool;

        Model CreateSheet(Paint paint, float margin) => BackdropParts.CreateModel(mesh =>
        {
            mesh.Paint = paint;
            using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                mesh.AddExtruded(CreatePoolOutline(size, margin), thickness: .02f, edgeRadius: .005f);
        });
    }

    /// <summary>Creates the irregular oval outline of a pool.</summary>
    /// <param name="margin">Width by which the outline is enlarged on all sides, in units.</param>
    static Outline CreatePoolOutline(Vector2 size, float margin)
    {
        return Outline.SmoothClosed([.. Angle.Directions(32).Select(GetPoint)]);

        Vector2 GetPoint(Vector2 direction, int i)
        {
            float irregularity = 1 + .06f * MathF.Sin(i * .6f);
            return direction * (size / 2 * irregularity + new Vector2(margin));
        }
    }

    static LakeSurface AddSurface(this SubScene scene, string name, Vector3 position, Vector2 size, Colour colour,
        float opacity, Model model)
    {
        var water = scene.Add(name, position);
        var surface = water.AddRenderer(model, RenderRole.Water);
        surface.Colour = colour;
        surface.Opacity = opacity;
        water.AddTouchArea(new Vector3(size.X, .04f, size.Y));
        scene.Add(SplashPrefabs.Splashes, position);
        return water.Add<LakeSurface>(lake =>
        {
            lake.waterLevel = position.Y;
            lake.aSource = water.Add<SoundSource>();
        });
    }
}
