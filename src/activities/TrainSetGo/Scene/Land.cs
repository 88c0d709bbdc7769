namespace Mobbi.TrainSetGo;

/// <summary>The land along the rails, its sounds, and the sky over it.</summary>
static class Land
{
    const float SkyDepth = 56;

    // Measured from the height of the eye.
    static readonly (float X, float Y, float Size)[] clouds =
        [(-46, 2.4f, 1.7f), (-19, 2.3f, 2.1f), (-4, 4, 1.4f), (24, 1.4f, 1.6f), (44, 3.4f, 1.5f)];

    /// <param name="start">The stretch that is seen first.</param>
    public static void AddLand(this Scene scene, int start)
    {
        // While the stations are built.
        foreach (int stretch in (int[])[start, start - 1, start + 1]) Task.Run(() => Plot.Of(stretch));
        scene.Add<PassingLand>(name: "Land").With<RegionAmbience>();
        var sky = scene.Add<TravellingSky>(new(0, 0, SkyDepth), "Sky");
        AddSun(scene, sky.Transform);
        sky.clouds = [.. clouds.Select((cloud, i) => AddCloud(scene, sky.Transform, i, new(cloud.X, cloud.Y, 3), cloud.Size))];
    }

    static void AddSun(Scene scene, Transform sky)
    {
        var sun = scene.Add(Toy.Sun(), new(11, 3.3f, 0), scale: 1.35f, parent: sky);
        var (rays, voice) = (sun.The<Animator>(), sun.With<SoundSource>());
        rays.Controller = Sun_TSG.Moves;
        sun.The<BallCollider>().Radius = 2.8f;
        sun.With<MobbiTouchInput>();
        sun.With<Sun_TSG>(it => (it.raysAnimator, it.audioVarriables) = (rays, new(voice, Sound.Clip("sun_spin"))));
    }

    static Cloud_TSG AddCloud(Scene scene, Transform sky, int number, Vector3 at, float size)
    {
        var cloud = scene.Add(Toy.Cloud(number % 2), at, scale: size, parent: sky, name: $"Cloud {number + 1}");
        cloud.The<BallCollider>().Radius = 2.2f;
        // The sky races along with the train: drops that stayed in the world would be left behind at once.
        var rain = scene.Add(Spray.Rain, new(0, .2f, 0), parent: cloud.Transform).The<ParticleSystem>();
        (rain.IsInWorld, rain.Size, rain.Gravity, rain.Lifetime) = (false, (.26f, .34f), 2, 2.4f);
        rain.StartColours = [Palette.Ocean, Palette.Sky.Mix(Palette.Ocean, .6f)];
        var voice = cloud.With<SoundSource>();
        return cloud.With<Cloud_TSG>(it => (it.rainParticleSystem, it.audioVarriables) =
            (rain, new(voice, Sound.Clip("sfx_default_cloud_puff"))));
    }
}
