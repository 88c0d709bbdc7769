using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Scene of the flight: a side view of fields at sunrise, in which land, clouds and stars scroll past the plane.</summary>
sealed class FlyingScene : SubScene
{
    // Scroll speed of the ground, as a multiple of the plane's speed.
    const float GroundParallax = .8f;

    // X coordinate at which clouds wrap around to the other side of the sky.
    const float CloudWrap = 56;

    // Z coordinate of the landscape's horizon.
    const float Horizon = 46;

    static readonly Colour[] planeColours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Plum];

    FH_SceneController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.HighSky with
        {
            FogRange = new(24, 110), SkyBottomOffset = .3f, GroundLight = new(.38f, .36f, .28f), LightShafts = .08f,
        };
        LightingZone.ShadowBounds = new(new(-22, -1, -12), new(22, 13, 36));
        ViewSettings.cameraRef.LocalPosition = new(0, 8.5f, -36);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 4.1f, 10);
        ViewSettings.overrideFOV = 23;
        ViewSettings.musicLoop = Sound.GetClip("mus_flight_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_slipstream_loop");

        game = AddController<FH_SceneController>();
        string[] ids = Enum.GetNames<AudioId>();
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds(ids.Where(static id => !IsVoice(id)));
        game.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, name: "Voices").WithIds(ids.Where(IsVoice));
        game.minCloudPoint = AddPoint("Left wrap point", -CloudWrap);
        game.maxCloudPoint = AddPoint("Right wrap point", CloudWrap);
        game.centerCloudPoint = AddPoint("Middle", 0);
        game.confettiParticleC = Add(ParticleEffect.Confetti, new(0, 0, 3)).Require<ParticleSystem>();

        AddPlane();
        AddLand();
        AddSky();
        AddCloudAnimals();
        AddIncidentals();
        var canvas = AddCanvas("Stars and choices", new(2048, 1536)).Rect;
        game.starController = new StarCounterBuilder(this, game).AddStarCounter(canvas);
        game.starController.starCloudCollectable = AddStarCloud(game.starController);
        AddPanel(canvas);
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.airplaneTarget = game.airplane;
        game.cameraFollow.starController = game.starController;
    }

    static bool IsVoice(string id) => id.Contains("VO_") || id.EndsWith("_Generic") || id == nameof(AudioId.Celebration);

    Transform AddPoint(string name, float x, float y = 0) => Add(name, new(x, y, 0)).Transform;

    void AddPlane()
    {
        var root = Add("Plane", new(0, 1.3f, 0), new(0, 90, -90));
        var plane = root.Add<Airplane>();
        game.airplane = plane;
        game.paralaxingTarget = root.Add<ParalaxingTarget>();
        root.Add<PhysicsBody>().IsDynamic = false;
        root.AddTouchArea(new(4.2f, 4, 8.5f), new(-.6f, 0, 0));
        plane.game = game;
        plane.centerStartPosition = AddPoint("Parking spot", 0, 1.3f);
        plane.airplaneScreenOffset_L = AddPoint("Left resting point", -5);
        plane.airplaneScreenOffset_R = AddPoint("Right resting point", 5);
        plane.flyLoopSfxSource = root.Add<SoundSource>();
        plane.flyLoopSfxSource.Clip = Sound.GetClip(nameof(AudioId.plane_engine_loop));
        plane.flyLoopSfxSource.Loops = true;
        plane.brakeParticles = Add(SmokePuffs.Create(Palette.Straw, count: 14), new(0, .3f, -1)).Require<ParticleSystem>();

        var tiltPivot = root.AddChild("Tilt", angles: new(90, 0, 115));
        tiltPivot.IsActive = false;
        plane.groupRotationPivot = tiltPivot.Transform;
        var tricksPivot = tiltPivot.AddChild("Tricks");
        var body = AddPlaneBody(plane, tricksPivot);
        AddSelection(plane, tiltPivot, body);
        AddTricks(plane, tiltPivot, tricksPivot);
        AddExhaustTrail(plane);
        AddSkyTouchArea();
    }

    ModelRenderer AddPlaneBody(Airplane plane, SceneObject parent)
    {
        var body = parent.AddChild("Body", new(0, .4f, 0), scale: 1.3f).AddRenderer(FlyingModels.Plane);
        var propeller = body.Object.AddPart("Propeller", FlyingModels.Propeller, new(2.45f, 0, 0), new(0, 90, 0));
        propeller.Add<PropellorSpeed>().paralaxingTarget = game.paralaxingTarget;
        AddWheel(-.9f);
        AddWheel(.9f);
        return body;

        void AddWheel(float z) =>
            body.Object.AddPart("Wheel", FlyingModels.Wheel, new(.1f, -.92f, z)).Add<WheelSpin>().airplane = plane;
    }

    // Adds the component with which the player chooses the colour of the plane and the pilot.
    void AddSelection(Airplane plane, SceneObject tiltPivot, ModelRenderer body)
    {
        var selection = plane.Add<AirplaneSelection>();
        plane.selection = selection;
        selection.game = game;
        selection.airplaneGroupObject = tiltPivot;
        selection.airplaneTexture = body;
        selection.planeColours = planeColours;
        selection.pilotPosition = body.Object.AddChild("Seat", new(-.05f, -.15f, 0), new(0, 90, 0), scale: .9f).Transform;
    }

    void AddTricks(Airplane plane, SceneObject tiltPivot, SceneObject tricksPivot)
    {
        var tricks = plane.Add<AirplaneTricks>();
        plane.tricks = tricks;
        tricks.airplane = plane;
        tricks.animator = tricksPivot.Add<Animator>();
        tricks.animator.Controller = FlyingAnimators.Plane;
        tricks.exhaust = tiltPivot.AddChild("Exhaust", new(-3.9f, 1, 0)).Transform;
        tricks.rainbow = tricks.exhaust.Object.AddChild("Rainbow").Add<RainbowTrail>();
        tricks.rainbow.length = 16;
        tricks.rainbow.width = 2.2f;
        tricks.puffParticle = Add(SmokePuffs.Create(Palette.Milk), scale: 1.5f).MakeParticlePrefab();
        tricks.fartParticle = Add(SmokePuffs.Create(Palette.Lime), scale: 1.9f).MakeParticlePrefab();
    }

    static void AddExhaustTrail(Airplane plane)
    {
        var exhaust = plane.tricks.exhaust.Object;
        plane.propulsionTextureController = exhaust.Add<PropulsionTextureController>();
        var line = exhaust.Add<LineRenderer>();
        plane.propulsionTextureController.line = line;
        line.Width = .7f;
        line.EndWidth = .1f;
        line.EndColour = RgbaColour.White.WithAlpha(0);
    }

    void AddSkyTouchArea()
    {
        // Only the collider of the sky is far away, so that taps on the sky are as loud as all other taps.
        var sky = Add("Sky", new(0, 10, 0));
        sky.AddTouchArea(new(200, 160, 1), new(0, 0, 100));
        AddSteering(sky);
    }

    // Makes the plane also fly towards touches on an object.
    SceneObject AddSteering(SceneObject target)
    {
        target.Add<TapDestinationTrigger>().airplane = game.airplane;
        return target;
    }

    SceneObject AddTappable(IPrefab prefab, Vector3 position, float scale, string sound, float yaw = 0)
    {
        var tappable = Add(prefab, position, yaw, scale).MakeCollidersTriggers();
        tappable.AddTapResponse(sound);
        return AddSteering(tappable);
    }

    void AddLand()
    {
        AddRow("Fields", GroundParallax, AddFields);
        AddRow("Hills", parallax: .3f, AddHills);
        AddRunway();
    }

    void AddHills(ParallaxingElement tile, int number)
    {
        var hills = Skyline.Hills(new(0x7CBC74), new(0x9C9CD0)) with { Width = Skyline.RepeatLength, Height = .6f };
        Add(hills, new(0, 0, Horizon), parent: tile.Transform);
    }

    void AddRunway()
    {
        var runway = Add<ParalaxingRunway>();
        game.paralaxingRunway = runway;
        runway.game = game;
        runway.paralaxSpeed = GroundParallax;
        runway.runwayCenterPosition = game.centerCloudPoint;
        // The distance between both ends is two tiles of the landscape, so that the runway always lies in front of the middle of a tile.
        runway.runwayOffScreenPoint_L = AddPoint("Runway's left end", -Skyline.RepeatLength);
        runway.runwayOffScreenPoint_R = AddPoint("Runway's right end", Skyline.RepeatLength);
        runway.runwayGroup = Add(FlyingModels.Runway, parent: runway.Transform);
        Add(Toy.AirportTower(), new(10.5f, 0, 7), scale: .62f, parent: runway.runwayGroup.Transform);

        var pole = Add(AirfieldModels.WindsockPole, new(-8.5f, 0, 5.6f), scale: .6f, parent: runway.runwayGroup.Transform);
        var windsock = pole.Add<Windsock>();
        windsock.windsockPivot = pole.AddChild("Sock", new(0, 4.8f, 0)).AddRenderer(AirfieldModels.Windsock).Transform;
        windsock.windsockPivot.LocalEulerAngles = new(0, 0, 100);
    }

    void AddRow(string name, float parallax, Action<ParallaxingElement, int> furnish)
    {
        var row = Add<Paralaxing>(name: name);
        row.paralaxingTarget = game.paralaxingTarget;
        row.paralaxSpeed = parallax;
        row.spriteWidth = Skyline.RepeatLength;
        row.backgrounds = row.Object.AddTiles(Skyline.RepeatLength, furnish);
    }

    // Adds the scenery on a tile of the fields. All objects are low or far away, so that the plane never flies through them. No animal
    // stands behind the parked plane, where it would seem to sit in the cockpit.
    void AddFields(ParallaxingElement tile, int number)
    {
        var pattern = Pattern.Patchwork(new(0x62B458), new(0xD8CC60)) with { Size = 3 };
        FloorPanel fields = new(pattern) { Width = Skyline.RepeatLength, FrontZ = -12, BackZ = Horizon + 3, IsSolid = false };
        Add(fields, new(0, -.06f, 0), parent: tile.Transform);
        AddLandmarks(tile);
        AddHouses(tile);
        for (int i = 0; i < 4; i++)
        {
            AddTree(tile, number, i);
            AddHayOrAnimal(tile, number, i);
        }
    }

    void AddLandmarks(ParallaxingElement tile)
    {
        Vector3 position = new(-11, 0, 40);
        tile.AddRandomOption(mayBeEmpty: false,
            AddTappable(Toy.Windmill(), position, scale: 1.1f, sound: "sfx_wood_creak"),
            AddTappable(Toy.Castle(), position, scale: .85f, sound: "fanfare"),
            AddTappable(Toy.Barn(), position, scale: .75f, sound: "sfx_wood_knock"));
    }

    void AddHouses(ParallaxingElement tile)
    {
        Vector3 position = new(13, 0, 42);
        tile.AddRandomOption(mayBeEmpty: true,
            AddTappable(Toy.House(), position, scale: .8f, sound: "doorbell"),
            AddTappable(Toy.House(Palette.Straw, Palette.Lagoon), position, scale: .8f, sound: "doorbell"));
    }

    void AddTree(ParallaxingElement tile, int tileNumber, int index)
    {
        Vector3 position = new((index - 1.5f) * 12 + 4, 0, 33 + (index * 5 + tileNumber * 3) % 9);
        var tree = index % 2 == 0 ? Toy.Tree() : Toy.Poplar();
        tile.AddOptional(AddTappable(tree, position, scale: 1.1f, sound: "sfx_leaves_rustle"));
    }

    void AddHayOrAnimal(ParallaxingElement tile, int tileNumber, int index)
    {
        Vector3 position = new((index - 1.5f) * 14, 0, 11 + (index * 3 + tileNumber) % 6);
        if (index % 2 == 0)
        {
            tile.AddOptional(AddTappable(Toy.HayRoll(), position, scale: .9f, sound: "sfx_leaves_rustle"));
            return;
        }
        var (species, call) = tileNumber == 1 ? ("sheep", "Lamb_Baa") : ("cow", "cow_call");
        tile.AddOptional(AddTappable(Toy.Animal(species), position, scale: 1.1f, call, yaw: index * 50 + 90));
    }

    void AddSky()
    {
        const int Count = 16;
        for (int i = 0; i < Count; i++)
        {
            float x = CloudWrap * (2f * i / Count - 1);
            float y = 11 + i * 11 % 29;
            float z = 38 + i * 7 % 20;
            var cloud = AddCloud(new(x, y, z), parallax: 11 / z);
            cloud.scaleVariance = .25f;
            var model = i % 2 == 0 ? FlyingModels.Cloud : FlyingModels.SmallCloud;
            cloud.cloudGroup.AddChild("Cloud", scale: i % 4 == 0 ? 2.8f : 1.9f).AddRenderer(model, RenderRole.Backdrop);
        }
    }

    void AddCloudAnimals()
    {
        (string Species, string Call)[] animals =
        [
            ("lamb", "Lamb_Baa"),
            ("kitten", "kitten_call"),
            ("baby elephant", "Elephant"),
            ("owl", "owl_call"),
            ("penguin chick", "BabyPenguin"),
            ("piglet", "piglet_call"),
        ];
        for (int i = 0; i < animals.Length; i++)
        {
            Vector3 position = new(CloudWrap * (2f * i / animals.Length - .8f), 12 + i * 7 % 18, 33);
            AddCloudAnimal(animals[i].Species, animals[i].Call, position, yaw: i % 2 == 0 ? 155 : 205);
        }
        // The moon is high enough to be visible only when the plane flies high.
        AddTappable(Toy.Moon(), new(17, 41, 66), scale: 2.6f, sound: "moon_bounce");
    }

    void AddCloudAnimal(string species, string call, Vector3 position, float yaw)
    {
        var cloud = AddCloud(position, parallax: .34f);
        var bed = cloud.cloudGroup.AddChild("Bed", scale: 2.1f);
        bed.AddChild("Cloud").AddRenderer(FlyingModels.DawnCloud, RenderRole.Backdrop);
        var figure = Add(Toy.Animal(species), new(-.3f, 3.3f, -.3f), yaw, scale: 3.4f, parent: cloud.cloudGroup.Transform);
        AddSteering(figure.MakeCollidersTriggers());
        var animal = figure.Add<CloudAnimal>();
        animal.airplane = game.airplane;
        animal.animator = figure.Require<Animator>();
        animal.cloud = bed;
        animal.callSound = call;
    }

    ParalaxingCloud AddCloud(Vector3 position, float parallax)
    {
        var cloud = Add<ParalaxingCloud>(position);
        cloud.game = game;
        cloud.paralaxSpeed = parallax;
        cloud.cloudGroup = cloud.Object.AddChild("Group");
        return cloud;
    }

    Transform AddStarCloud(StarController controller)
    {
        var cloud = AddCloud(new(50, 8, StarController.zSpawnPosition), parallax: .45f);
        cloud.Transform.LocalScale = new(StarController.collectableStarCloudScale);
        cloud.Appearing += controller.MoveNearPlane;
        cloud.cloudGroup.AddChild("Cloud", new(-.1f, -.85f, .15f), scale: .34f).AddRenderer(FlyingModels.Cloud, RenderRole.Backdrop);
        AddCollectableStar(cloud);
        controller.starCloudCollectableParticle = Add(ParticleEffect.Sparkles, scale: .75f, parent: cloud.cloudGroup.Transform);
        // The collider is deep enough to reach the plane, which is closer to the camera than the cloud.
        controller.starCloudCollectableCollider = cloud.Object.AddTouchArea(new(1.1f, 1.2f, 3), new(0, -.1f, 0));
        return cloud.Transform;
    }

    void AddCollectableStar(ParalaxingCloud cloud)
    {
        var starObject = cloud.cloudGroup.AddChild("Star");
        var star = starObject.Add<CollectableStar>();
        star.game = game;
        star.starRenderer = starObject.AddChild("Look", new(0, -.65f, -.2f), scale: .9f).AddRenderer(Toy.Star().Model!);
        star.animator = starObject.Add<Animator>();
        star.animator.Controller = FlyingAnimators.SkyStar;
    }

    // Adds the prefabs of all objects that occasionally drift through the sky, such as balloons and birds.
    void AddIncidentals()
    {
        var incidentals = Add<IncidentalItemManager>();
        incidentals.game = game;
        incidentals.airplanePrefab = AddFarPlanePrefab();
        incidentals.seagullPrefab = AddSeagullPrefab();
        incidentals.hotAirBalloonPrefab = AddBalloonPrefab();
        incidentals.rainbowPrefab = AddRainbowPrefab();
        AbstractIncidental[] prefabs =
            [incidentals.airplanePrefab, incidentals.seagullPrefab, incidentals.hotAirBalloonPrefab, incidentals.rainbowPrefab];
        foreach (var prefab in prefabs) AddSteering(prefab.Object).IsActive = false;
    }

    AirplaneIncidental AddFarPlanePrefab()
    {
        var plane = Add("Far plane").Add<AirplaneIncidental>();
        plane.Transform.LocalScale = new(.35f);
        Add(Toy.Airliner(), scale: 2, parent: plane.Transform);
        return plane;
    }

    SeagullIncidental AddSeagullPrefab()
    {
        var seagull = Add(Toy.Animal("seagull"), scale: 2.2f).Add<SeagullIncidental>();
        seagull.anim = seagull.Require<Animator>();
        seagull.anim.Controller = FlyingAnimators.Seagull;
        return seagull;
    }

    HotAirBalloon AddBalloonPrefab()
    {
        var balloon = Add<HotAirBalloon>();
        balloon.textures = [AddVariant(Palette.Poppy, Palette.Milk), AddVariant(Palette.Lagoon, Palette.Honey),
            AddVariant(Palette.Plum, Palette.Blossom)];
        foreach (var variant in balloon.textures) variant.Object.IsActive = false;
        return balloon;

        Renderer AddVariant(params Colour[] colours) =>
            Add(Toy.HotAirBalloon(colours), scale: 1.2f, parent: balloon.Transform).Require<Renderer>();
    }

    CloudRainbowIncidental AddRainbowPrefab()
    {
        var incidental = Add<CloudRainbowIncidental>();
        var cloud = FlyingModels.SmallCloud.Scaled(.7f, .7f, .7f);
        incidental.rainbow = incidental.Object.AddChild("Rainbow").AddRainbow<FH_CloudOnRainbow>(cloud);
        incidental.rainbow.incidental = incidental;
        return incidental;
    }

    void AddPanel(UiRect canvas)
    {
        var panel = Add<FH_SelectionPanel>();
        game.selectionPanel = panel;
        var background = canvas.AddPanel("Choices", Palette.Milk, new(1560, 450), new(0, 290)).Rect;
        background.Object.IsActive = false;
        panel.game = game;
        panel.selectinPanelUI = background.Transform;
        Appearance[] pilots = [Characters.Pilot, Characters.Zuri, Characters.Grandmother, Characters.Leo, Characters.Singh, Characters.Mei];
        panel.pilots = Array.ConvertAll(pilots, AddPilotTemplate);
        (panel.airplaneButtons, var planeImages) = AddButtons(panel, background, "Colours");
        (panel.pilotButtons, panel.pilotButtonImages) = AddButtons(panel, background, "Pilots");
        for (int i = 0; i < planeImages.Length; i++)
        {
            Toy plane = new() { Name = "Plane", Model = FlyingModels.Plane, Colour = planeColours[i] };
            planeImages[i].Texture = new Portrait(plane) { Yaw = 18, Pitch = 18, Margin = 0 }.CreateTexture();
            panel.airplaneButtons.buttonTransforms[i].Require<UiImage>().Colour = planeColours[i].Mix(Palette.Milk, .55f);
        }
    }

    (FH_SelectionPanelButtonGroup Row, UiImage[] Images) AddButtons(FH_SelectionPanel panel, UiRect background, string name)
    {
        var row = background.AddChild(name).FillParent().Add<FH_SelectionPanelButtonGroup>();
        var buttons = Enumerable.Range(0, 4).Select(i =>
        {
            Vector2 position = new((i - 1.5f) * 372, 8);
            var button = row.Require<UiRect>().AddRoundButton($"{name} {i + 1}", UiTextures.Star, Palette.Sky, size: 340, position);
            button.Require<UiImage>().TouchMargin = 14;
            button.Object.Require("Sign").Require<UiRect>().Size = new(290);
            button.Clicked += () => row.HandleButtonClick(i);
            return button;
        }).ToArray();
        row.panel = panel;
        row.buttonTransforms = Array.ConvertAll(buttons, static button => button.Transform);
        row.smoke = Array.ConvertAll(buttons, _ => Add(SmokePuffs.Create(Palette.Milk), scale: .7f).Require<ParticleSystem>());
        return (row, Array.ConvertAll(buttons, static button => button.Object.Require("Sign").Require<UiImage>()));
    }

    Pilot AddPilotTemplate(Appearance appearance)
    {
        var person = Add(Toy.RoundPerson(appearance));
        person.IsActive = false;
        person.Require<Animator>().Controller = FlyingAnimators.Pilot;
        // The collider is disabled, so that touches on the pilot reach the plane.
        person.Require<Collider>().IsEnabled = false;
        var pilot = person.AddCharacter<Pilot>();
        string voice = AirplaneSounds.GetVoicePrefix(appearance);
        pilot.game = game;
        pilot.pilotSprite = new Portrait(Toy.RoundPerson(appearance)) { Margin = 0 }.CreateTexture();
        pilot.pilotCheerAudioID = Enum.Parse<AudioId>($"{voice}_Cheer");
        pilot.pilotCelebrateAudioID = Enum.Parse<AudioId>($"{voice}_Celebrate");
        pilot.pilotDizzyAudioID = Enum.Parse<AudioId>($"{voice}_Scream");
        pilot.pilotLaughAudioID = Enum.Parse<AudioId>($"{voice}_Laugh");
        return pilot;
    }
}
