namespace Mobbi.FireRescue;

/// <summary>
/// Methods for adding the scenery of the rescue training: the fire brigade's yard at sunrise, with the station, a fire engine and a dog.
/// </summary>
static class YardBuilder
{
    static readonly Colour concrete = new(0xEEC8A4);
    static readonly Colour lawn = new(0x9CC46A);
    static readonly Colour poplar = new(0x6FA878);

    public static readonly LightingPreset Sunrise = LightingPresets.Dawn with
    {
        SunDirection = Vector3.Normalize(new(.85f, .55f, -.6f)),
        SunLight = new(1.42f, .92f, .54f),
        SkyLight = new(.36f, .38f, .6f),
        SkyTop = new(0x6FA6EE),
        SkyMiddle = new(0xFFB4A4),
        SkyBottom = new(0xFFDC8C),
        SkyGlowPosition = new(.62f, .22f),
        FogRange = new(6, 55),
    };

    public static void AddYard(SubScene scene)
    {
        AddBackground(scene);
        AddMat(scene);
        AddHose(scene);
        AddPuddle(scene);
    }

    static void AddBackground(SubScene scene)
    {
        scene.Add(new FloorPanel(Pattern.Slabs(concrete)) { BackZ = 22 });
        scene.Add(new FloorPanel(Pattern.Grass(lawn)) { Width = 19, FrontZ = 9, BackZ = 21, IsSolid = false }, new(.2f, .05f, 0));
        scene.Add(Skyline.Town(new(0xD88C94), new(0xF2B8A0)) with { Height = .6f }, new(0, 0, 13.6f));
        foreach (float x in (float[])[-12, -3.6f, -1.8f, 1.6f, 3.4f, 11.5f, 13])
            scene.Add(Toy.Poplar(poplar), new(x, 0, 12.5f), scale: .8f).AddTapResponse(sound: "sfx_leaves_rustle");
        scene.Add(Toy.Sun(), new(10.6f, 5.3f, 16), scale: 1.55f).AddTapResponse(sound: "sun_sparkle", movement: "Pulse");
        scene.Add(Toy.FireStation(), new(-8.6f, 0, 8)).AddTapResponse(sound: "sfx_sd_school_bell");
        scene.Add(Toy.FireEngine(), new(8.6f, 0, 6.6f), yaw: -110).AddTapResponse(sound: "firetruck_beep");
    }

    static void AddMat(SubScene scene)
    {
        var mat = scene.Add("Mat", new(1.9f, 0, -2.15f));
        mat.AddRenderer(TowerSlideModels.SlideMat, RenderRole.Backdrop);
        mat.AddTouchArea(new(3.4f, .1f, 1.2f));
        mat.AddTapResponse(sound: "sfx_boing_small", movement: "Bounce");
    }

    // Adds a fire hose on the ground, which is only visible on tall screens.
    static void AddHose(SubScene scene)
    {
        var hose = scene.Add("Hose", new(-2.1f, 0, -4.75f), scale: .8f);
        hose.AddRenderer(TowerModels.Hose);
        hose.AddTouchArea(new(3, .3f, 2));
        hose.AddTapResponse(sound: "sfx_boing_small");
    }

    static void AddPuddle(SubScene scene)
    {
        var puddle = scene.Add("Puddle", new(-.65f, 0, -1.3f));
        puddle.AddRenderer(TowerModels.Puddle, RenderRole.Backdrop);
        puddle.AddTouchArea(new(1.8f, .2f, 1.1f));
        var splash = scene.Add(ParticleEffect.Splash, new(0, .05f, 0), parent: puddle.Transform).Require<ParticleSystem>();
        puddle.AddTapResponse(sound: "default_splash").Tapped += () => splash.Play();
    }

    /// <summary>Adds a dog that watches the current rescuer, and shows its joy when a volunteer has been rescued.</summary>
    public static void AddDog(SubScene scene, RT_SceneController controller)
    {
        var dog = scene.Add(Toy.Animal("dalmatian"), new(2.75f, 0, -.35f), yaw: 205, scale: 1.15f);
        dog.AddTapResponse(sound: "dog_bark");
        controller.OnNewRescuer += rescuer => dog.Require<ProceduralAnimation>().LookTarget = rescuer.HeadTransform;
        controller.OnRescued += () => dog.Require<Animator>().SetTrigger("Happy");
    }
}
