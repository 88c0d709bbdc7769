using Toybox.Toys.Effects;

namespace Mobbi.WinterHoliday;

/// <summary>Sub-scene of Santa's grotto at night, with Santa in front of his cabin, a row of presents and a queue of kids.</summary>
sealed class GrottoScene : SubScene
{
    /// <summary>Z coordinate of presents, kids and elves while dragged.</summary>
    const float FrontZ = -1.1f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.5f, -11.6f), new(0, 2.25f, 2));
        LightingZone.Lighting = CreateLighting();
        SetSoundscape("grotto", ambience: "night");
        AddLand();
        CabinPrefab.AddTo(this);

        var grotto = AddController<SantaGrottoActivityController>();
        SetSounds(grotto);
        AddQueue();
        var personPrefabs = new GrottoPersonPrefabs(this, FrontZ);
        grotto.santa = personPrefabs.AddSanta();
        grotto.queueHumanPrefabs = [.. SnowCharacters.Children.Select(personPrefabs.AddKidTemplate)];
        new PresentPrefabs(this, FrontZ).AddTo(grotto);
        grotto.elfPrefab = personPrefabs.AddElfTemplate();
        grotto.snapPegs = [AddStump(-2.85f, 1.45f), AddStump(3.45f, 2)];
        grotto.santa.AddSnapPegs(grotto.snapPegs);
        grotto.reindeer = ReindeerPrefab.AddTo(this);
        CameraElfPrefab.AddTo(this, grotto.santa);
    }

    static LightingPreset CreateLighting() => LightingPresets.Night with
    {
        SunDirection = Vector3.Normalize(new(-.35f, .7f, -.9f)),
        SunLight = new(.78f, .72f, .8f),
        SkyLight = new(.24f, .3f, .62f),
        SideLight = new(.26f, .27f, .52f),
        GroundLight = new(.2f, .2f, .32f),
        FogColour = new(0x3A4CA8),
        FogRange = new(14, 60),
        Vignette = .35f,
    };

    void AddLand()
    {
        Add(new LandBackdrop(Pattern.Snow(new(0xBCCBF2)), Skyline.Firs(new(0x30479C), new(0x3C55B0))) { BackZ = 17 });
        Add(Weather.Snow);
        // The walkable area is so large because the children enter from far off the screen on the right, and leave towards the viewer.
        Add<WalkArea>(name: "Snow").Outline = [new(-26, -16), new(30, -16), new(30, 2.4f), new(-26, 2.4f)];
        AddFir(x: -7.2f, z: 4.4f, scale: 1.5f);
        AddFir(x: -5.9f, z: 6, scale: 1.2f);
        AddFir(x: 6.4f, z: 5, scale: 1.6f);
        AddFir(x: 8, z: 3.6f, scale: 1.3f);
        Add(Toy.FestiveTree(), new(-5, 0, 2.9f), yaw: 20, scale: 1.3f).AddTapResponse(sound: "sfx_twinkle");
        Add(Toy.Moon(), new(5.2f, 6.3f, 16), FacingCamera, scale: 1.5f).AddTapResponse(sound: "sfx_twinkle");

        void AddFir(float x, float z, float scale) =>
            Add(Toy.SnowFir(), new(x, 0, z), yaw: 40 * x, scale).AddTapResponse(sound: "sfx_snow");
    }

    static void SetSounds(SantaGrottoActivityController grotto)
    {
        grotto.aSource = grotto.Add<SoundSource>();
        grotto.correctClips = [Sound.GetClip("sfx_success_01"), Sound.GetClip("sfx_success_02")];
        grotto.promptClip = Sound.GetClip("present_prompt");
        grotto.presentTapClip = Sound.GetClip("present_whoosh");
    }

    /// <summary>Adds the queue of kids waiting for presents. It extends to the right and slightly away from the camera.</summary>
    void AddQueue()
    {
        var queue = Add<SantaQueueController>(new(1.05f, 0, -.35f), name: "Line");
        queue.Transform.LookAt(queue.Transform.Position + new Vector3(1, 0, .12f));
        queue.spacing = 1.05f;
    }

    BaseSnapPeg AddStump(float x, float z)
    {
        var stump = Add("Stump", new(x, 0, z));
        stump.Transform.Sizing = Sizing.Toy;
        stump.AddRenderer(GrottoModels.Stump);
        stump.Add<Obstacle>().Size = new(1.8f, 1.8f);
        return AddSnapPeg<BaseSnapPeg>("Standing position", new(x, .47f, z), isSeat: false);
    }
}
