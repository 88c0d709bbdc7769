namespace Mobbi.TrainSetGo;

/// <summary>Adds the scenery along the railway line, with its ambience, lighting, sun and clouds.</summary>
static class Land
{
    const float SkyDepth = 56;

    // Position and size of each cloud. The y coordinate is relative to the height of the camera.
    static readonly (float X, float Y, float Size)[] clouds =
        [(-46, 2.4f, 1.7f), (-19, 2.3f, 2.1f), (-4, 4, 1.4f), (24, 1.4f, 1.6f), (44, 3.4f, 1.5f)];

    // Model of a raindrop. It is unlit, because fog would hide it at that distance.
    static readonly Model drop = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.Unlit();
        mesh.AddSphere(default, new Vector3(.28f, .5f, .28f), detail: 3);
    });

    public static void AddLand(this Scene scene)
    {
        scene.Add<LandPlotStreaming>(name: "Land").Add<RegionAmbience>();
        var sky = scene.Add("Sky", new(0, 0, SkyDepth)).Transform;
        var day = scene.Add<DayCycle>(name: "Light");
        day.Add<LightingZone>().ShadowBounds = new(new(-26, -1, -6), new(24, 13, 27));
        day.sky = sky;
        day.sun = AddSun(scene, sky);
        day.clouds = [.. clouds.Select((cloud, i) => AddCloud(scene, sky, i, new(cloud.X, cloud.Y, 3), cloud.Size))];
    }

    static Transform AddSun(Scene scene, Transform sky)
    {
        var sun = scene.Add(Toy.Sun(), new(11, 0, 0), scale: 1.35f, parent: sky);
        sun.Require<Animator>().Controller = Sun_TSG.Controller;
        sun.Require<SphereCollider>().Radius = 2.8f;
        sun.Add<Sun_TSG>(response =>
        {
            response.raysAnimator = sun.Require<Animator>();
            response.audioVarriables = new(sun.Add<SoundSource>(), Sound.GetClip("sun_spin"));
        });
        return sun.Transform;
    }

    static Cloud_TSG AddCloud(Scene scene, Transform sky, int number, Vector3 position, float size)
    {
        var cloud = scene.Add(Toy.Cloud(number % 2), position, scale: size, parent: sky, name: $"Cloud {number + 1}");
        cloud.Require<SphereCollider>().Radius = 2.2f;
        var rain = scene.Add(ParticleEffect.Rain, new(0, .2f, 0), parent: cloud.Transform).Require<ParticleSystem>();
        // The raindrops are simulated in local space, because the sky moves along with the train.
        rain.SimulatesInWorld = false;
        rain.Model = drop;
        rain.Size = (.45f, .6f);
        rain.Gravity = 2;
        rain.Lifetime = 2.4f;
        rain.StartColourChoices = [Palette.Ocean, Palette.Sky.Mix(Palette.Ocean, .6f)];
        return cloud.Add<Cloud_TSG>(response =>
        {
            response.rainParticleSystem = rain;
            response.audioVarriables = new(cloud.Add<SoundSource>(), Sound.GetClip("sfx_default_cloud_puff"));
        });
    }
}
