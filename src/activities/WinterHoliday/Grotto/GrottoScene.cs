using Toybox.Toys.Effects;

namespace Mobbi.WinterHoliday;

/// <summary>
/// Sub-scene of Santa's grotto at night, with Santa in front of his cabin, a row of presents, and children who wait for them.
/// </summary>
sealed class GrottoScene : SubScene
{
    /// <summary>Z coordinate at which Santa stands, and at which the player drags him.</summary>
    const float SantaZ = .2f;

    /// <summary>Z coordinate at which the player drags presents, children and elves.</summary>
    const float FrontZ = -1.1f;

    /// <summary>Position of a present in the arms of a child or an elf.</summary>
    static readonly Vector3 smallPersonGrip = new(0, .02f, .92f);

    static readonly Colour lampLight = new(0xFFB850);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.5f, -11.6f), new(0, 2.25f, 2));
        LightingZone.Lighting = CreateLighting();
        SetSoundscape("grotto", ambience: "night");
        AddLand();
        AddCabin();

        var grotto = AddController<SantaGrottoActivityController>();
        SetSounds(grotto);
        AddQueue();
        grotto.santa = AddSanta();
        grotto.queueHumanPrefabs = [.. SnowCharacters.Children.Select(AddKidTemplate)];
        AddPresents(grotto);
        grotto.elfPrefab = AddElfTemplate();
        grotto.snapPegs = [AddStump(-2.85f, 1.45f), AddStump(3.45f, 2)];
        grotto.santa.AddSnapPegs(grotto.snapPegs);
        grotto.reindeer = AddReindeer();
        AddCameraElf(grotto.santa);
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

    // Adds the place of the row of presents, and the templates of the presents.
    void AddPresents(SantaGrottoActivityController grotto)
    {
        grotto.presentsQueueRef = AddMarker("Presents", new(-2.1f, 0, -1.9f));
        grotto.presentSpacing = 1.15f;
        grotto.presentPrefabs =
        [
            AddPresentTemplate(Palette.Poppy, ribbon: Palette.Honey, width: 1.15f, height: .95f),
            AddPresentTemplate(Palette.Sky, ribbon: Palette.Milk, width: 1.05f, height: 1),
            AddPresentTemplate(Palette.Lime, ribbon: Palette.Plum, width: 1.35f, height: .8f),
            AddPresentTemplate(Palette.Honey, ribbon: Palette.Ocean, width: 1.2f, height: .9f),
            AddPresentTemplate(Palette.Blossom, ribbon: Palette.Leaf, width: 1.25f, height: .95f),
            AddPresentTemplate(Palette.Plum, ribbon: Palette.Carrot, width: 1.1f, height: .85f),
        ];
    }

    /// <summary>Adds the queue of children who wait for presents. It extends to the right and slightly away from the viewer.</summary>
    void AddQueue()
    {
        var queue = Add<SantaQueueController>(new(1.05f, 0, -.35f), name: "Line");
        queue.Transform.LookAt(queue.Transform.Position + new Vector3(1, 0, .12f));
        queue.spacing = 1.05f;
    }

    void AddCabin()
    {
        var cabin = Add("Cabin", new(-.9f, 0, 2.9f));
        cabin.Transform.Sizing = Sizing.Toy;
        cabin.AddRenderer(GrottoModels.Cabin);
        var doorLight = cabin.AddChild("Light of the door", new(0, 2.4f, -.6f)).Add<Glow>();
        doorLight.Colour = lampLight;
        doorLight.Radius = 3.2f;
        doorLight.Range = 9;
        cabin.AddChild("Wreath", new(0, 7.3f, -.6f)).AddRenderer(GrottoModels.Wreath);
        Add(Toy.FairyLights(width: 13), new(-.9f, 3.15f, 2.55f)).DisableColliders();
        AddBurst(ParticleEffect.Smoke, new(1.3f, 5.7f, 3.5f), Add("Chimney").Transform).PlaysOnStart = true;
        AddWindow(cabin, side: -1);
        AddWindow(cabin, side: 1);
    }

    /// <summary>Adds a window of Santa's cabin. At the start, only the left window is lit.</summary>
    /// <param name="side">-1 for the left window, 1 for the right window.</param>
    static void AddWindow(SceneObject cabin, int side)
    {
        var window = cabin.AddChild("Window", new(side * GrottoModels.WindowX, GrottoModels.WindowSill, -.5f));
        window.AddRenderer(GrottoModels.Window);
        window.AddTouchArea(new Vector3(3.6f, 3, 1), new(0, 1.2f, 0));
        var light = window.Add<LightUpWindow>();
        light.pane = window.AddChild("Pane").AddRenderer(GrottoModels.Pane);
        light.shine = window.AddChild("Shine", new(0, 1.2f, -.3f)).Add<Glow>();
        light.shine.Radius = 2.2f;
        light.aSource = window.Add<SoundSource>();
        light.turnOnClip = Sound.GetClip("sfx_switch_on");
        light.turnOffClip = Sound.GetClip("sfx_switch_off");
        light.turnOnClips = [Sound.GetClip("vo_character_kid_giggle"), Sound.GetClip("vo_character_dad_hello"), Sound.GetClip("vo_cat")];
        light.isLitUp = side < 0;
    }

    Santa AddSanta()
    {
        var santa = AddPerson<Santa>(Characters.Santa, new(-.75f, 0, SantaZ), scale: 1.45f, grip: new(0, .42f, 1.02f));
        santa.laughClip = Sound.GetClip("santa_hohoho");
        santa.hiClip = santa.laughClip;
        santa.fartClip = [Sound.GetClip("fart_01"), Sound.GetClip("fart_02")];
        santa.heavyLiftClips = [Sound.GetClip("santa_hohoho"), santa.Object.GetVoiceClip("effort")];
        return santa;
    }

    /// <summary>Adds a character to the grotto who can walk and carry presents.</summary>
    /// <param name="grip">Position of a present in the person's arms.</param>
    T AddPerson<T>(Appearance appearance, Vector3 position, float scale, Vector3 grip) where T : GrottoPerson, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, FacingCamera, scale);
        body.Add<Walker>().Radius = .3f;
        var person = body.AddSnowCharacter<T>();
        person.zPos = position.Z;
        person.laughClip = body.GetVoiceClip("giggle");
        person.pickUpBrickParent = body.Require(Joint.Body).Object.AddChild("Arms", grip).Transform;
        return person;
    }

    SceneObject AddKidTemplate(Appearance appearance, int model)
    {
        var child = AddPerson<QueueingHuman>(appearance, new(0, 0, FrontZ), scale: 1.15f, grip: smallPersonGrip);
        child.modelID = model;
        var body = child.Object;
        child.jumpClip = Sound.GetClip("character_jump");
        child.impatientClips = [body.GetVoiceClip("sigh"), body.GetVoiceClip("hum")];
        child.happyClips = [body.GetVoiceClip("cheer"), body.GetVoiceClip("whee")];
        child.coughClips = [body.GetVoiceClip("cough")];
        child.heavyLiftClips = [body.GetVoiceClip("effort")];
        child.walkMaxSpeed = 2;
        return MakeTemplate(body);
    }

    SceneObject AddElfTemplate()
    {
        var elf = AddPerson<Elf>(Characters.Elf, new(0, 0, FrontZ), scale: 1.05f, grip: smallPersonGrip);
        elf.Require<Walker>().Speed = 3;
        return MakeTemplate(elf.Object);
    }

    SceneObject AddPresentTemplate(Colour paper, Colour ribbon, float width, float height)
    {
        var sceneObject = Add("Present");
        sceneObject.Add<SantaPresent>(present =>
        {
            present.dragZPos = FrontZ;
            var visual = Add(Toy.Present(paper, ribbon, width, height), default, yaw: 14, scale: 1.2f, sceneObject.Transform);
            present.meshTransform = visual.Transform;
            present.focusPointTransform = sceneObject.AddChild("Middle", new(0, .4f, 0)).Transform;
            present.pSystem = Add(ParticleEffect.Sparkles, new(0, .4f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
            present.pSystem.Rate = 0;
            present.pSystem.SimulatesInWorld = true;
            present.navMeshObstacle = sceneObject.Add<Obstacle>();
            present.navMeshObstacle.Size = new(.7f, .7f);
        });
        return MakeTemplate(sceneObject);
    }

    BaseSnapPeg AddStump(float x, float z)
    {
        var stump = Add("Stump", new(x, 0, z));
        stump.Transform.Sizing = Sizing.Toy;
        stump.AddRenderer(GrottoModels.Stump);
        stump.Add<Obstacle>().Size = new(1.8f, 1.8f);
        return AddSnapPeg<BaseSnapPeg>("Standing place", new(x, .47f, z), isSeat: false);
    }

    ReinDeer AddReindeer()
    {
        var body = Add(Toy.Animal("reindeer"), new(5, 0, 1.1f), yaw: 225, scale: 1.4f);
        body.Require<Animator>().Controller = WinterAnimators.Animals;
        var reindeer = body.AddCharacter<ReinDeer>(deer =>
        {
            deer.spiritGoAwayRate = .05f;
            deer.levitatingHeight = 1.6f;
            deer.bigStarsParticleSystem = Add(ParticleEffect.Sparkles, new(0, 1.7f, 0), scale: 1.6f, parent: body.Transform)
                .Require<ParticleSystem>();
            deer.starDustParticleSystem = Add(ParticleEffect.Sparkles, new(0, 1.5f, 0), parent: body.Transform).Require<ParticleSystem>();
            deer.draggingFocalPoint = AddMarker("Before the picture", new(0, 2, -8));
            deer.reindeerLevitationClip = Sound.GetClip("magic_rise");
            deer.onTapSparklesClips = [Sound.GetClip("sfx_jingles"), Sound.GetClip("sfx_twinkle")];
        });
        SnowFootprints.Follow(body);
        return reindeer;
    }

    void AddCameraElf(Santa santa)
    {
        var body = Add(Toy.RoundPerson(SnowCharacters.Photographer), new(-4.55f, 0, -.4f), yaw: 140, scale: 1.1f, name: "Camera elf");
        var elf = body.AddSnowCharacter<CameraElf>();
        var camera = Toy.PhotoCamera(Palette.Honey).Instantiate(body.Require(HoldSockets.BothHands).Transform, new(0, -.2f, .1f), yaw: 180);
        camera.DisableColliders();
        var canvas = Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        elf.santaTransform = santa.Transform;
        Portrait[] unexpectedPhotos =
        [
            CreatePhoto(Toy.Animal("reindeer"), AnimalMoodClips.Giggling, poseTime: .4f),
            CreatePhoto(Toy.RoundPerson(Characters.Santa), ReactionClips.Freaking, poseTime: .5f),
            CreatePhoto(Toy.Animal("penguin"), AnimalMoodClips.Giggling, poseTime: .4f),
        ];
        var childPhotos = SnowCharacters.Children
            .Select(static child => CreatePhoto(Toy.RoundPerson(child), FeelingClips.Cheering, poseTime: .6f));
        elf.extraPhotos = unexpectedPhotos.Length - 1;
        elf.photoEffectSelection = canvas.AddPhotos<PhotoEffectImageSelection>(camera.Transform, GrottoModels.PhotoGround,
            [.. childPhotos, .. unexpectedPhotos]);

        static Portrait CreatePhoto(Toy toy, Clip pose, float poseTime) => new(toy) { Yaw = 165, PoseClip = pose, PoseTime = poseTime };
    }
}
