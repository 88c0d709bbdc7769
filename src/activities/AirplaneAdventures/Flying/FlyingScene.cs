using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Sunrise over small fields, seen from the side. The plane stays, and land, clouds and stars go by.</summary>
sealed class FlyingScene : SubScene
{
    // The share of the plane's speed at which the ground goes by, and where clouds jump to the other side.
    const float GroundPace = .8f, CloudWrap = 56, Horizon = 46;

    static readonly Colour[] planeColours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Plum];

    FH_SceneController game = null!;

    protected override void Build()
    {
        Stage.Lighting = LightingPresets.HighSky with { FogRange = new(24, 110), SkyDrop = .3f, GroundLight = new(.38f, .36f, .28f), Shafts = .08f };
        Stage.ShadowBounds = new(new(-22, -1, -12), new(22, 13, 36));
        Data.cameraRef.LocalPosition = new(0, 8.5f, -36);
        Data.gyroPivotRef.LocalPosition = new(0, 4.1f, 10);
        Data.overrideFOV = 23;
        Data.musicLoop = Sound.Clip("mus_flight_loop");
        Data.ambientLoop = AirplaneSounds.Book.Clip("ambience_slipstream_loop");

        game = AddController<FH_SceneController>();
        var lines = Enum.GetNames<AudioId>()
            .ToLookup(static id => id.Contains("VO_") || id.EndsWith("_Generic") || id == nameof(AudioId.Celebration));
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).With(lines[false]);
        game.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, "Voices").With(lines[true]);
        game.minCloudPoint = Point("Left wrap point", -CloudWrap);
        game.maxCloudPoint = Point("Right wrap point", CloudWrap);
        game.centerCloudPoint = Point("Middle", 0);
        game.confettiParticleC = Add(ParticleEffect.Confetti, new(0, 0, 3)).Require<ParticleSystem>();

        AddPlane();
        AddLand();
        AddSky();
        AddDwellers();
        AddVisitors();
        var canvas = AddCanvas("Stars and choices", new(2048, 1536)).Rect;
        game.starController = new StarDesign(this, game).Add(canvas);
        game.starController.starCloudCollectable = AddStarCloud(game.starController);
        AddPanel(canvas);
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.airplaneTarget = game.airplane;
        game.cameraFollow.starController = game.starController;
    }

    Transform Point(string name, float x, float y = 0) => Add(name, new(x, y, 0)).Transform;

    void AddPlane()
    {
        var thing = Add("Plane", new(0, 1.3f, 0), new(0, 90, -90));
        var plane = game.airplane = thing.Add<Airplane>();
        game.paralaxingTarget = thing.Add<ParalaxingTarget>();
        thing.Add<PhysicsBody>().IsDynamic = false;
        thing.Touchable(new(4.2f, 4, 8.5f), new(-.6f, 0, 0));
        plane.game = game;
        plane.centerStartPosition = Point("Parking spot", 0, 1.3f);
        plane.airplaneScreenOffset_L = Point("Left resting point", -5);
        plane.airplaneScreenOffset_R = Point("Right resting point", 5);
        plane.flyLoopSfxSource = thing.Add<SoundSource>();
        plane.flyLoopSfxSource.Clip = Sound.Clip(nameof(AudioId.plane_engine_loop));
        plane.flyLoopSfxSource.Loops = true;
        plane.brakeParticles = Add(Fittings.Puff(Palette.Straw, 14), new(0, .3f, -1)).Require<ParticleSystem>();

        var group = thing.AddChild("Tilt", angles: new(90, 0, 115));
        group.IsActive = false;
        plane.groupRotationPivot = group.Transform;
        var stunts = group.AddChild("Tricks");
        var body = stunts.AddChild("Body", new(0, .4f, 0), scale: 1.3f).AddRenderer(FlyingModels.Plane);
        body.Object.AddPart("Propeller", FlyingModels.Propeller, new(2.45f, 0, 0), new(0, 90, 0)).Add<PropellorSpeed>().paralaxingTarget =
            game.paralaxingTarget;
        foreach (float z in (float[])[-.9f, .9f])
            body.Object.AddPart("Wheel", FlyingModels.Wheel, new(.1f, -.92f, z)).Add<WheelSpin>().airplane = plane;

        plane.choice = thing.Add<AirplaneChoice>();
        plane.choice.game = game;
        plane.choice.airplaneGroupObject = group;
        plane.choice.airplaneTexture = body;
        plane.choice.planeColours = planeColours;
        plane.choice.pilotPosition = body.Object.AddChild("Seat", new(-.05f, -.15f, 0), new(0, 90, 0), scale: .9f).Transform;

        var tricks = plane.tricks = thing.Add<AirplaneTricks>();
        tricks.airplane = plane;
        tricks.animator = stunts.Add<Animator>();
        tricks.animator.Controller = FlyingMoves.Plane;
        tricks.exhaust = group.AddChild("Exhaust", new(-3.9f, 1, 0)).Transform;
        tricks.rainbow = tricks.exhaust.Object.AddChild("Rainbow").Add<RainbowTrail>();
        tricks.rainbow.length = 16;
        tricks.rainbow.width = 2.2f;
        tricks.puffParticle = Add(Fittings.Puff(Palette.Milk), scale: 1.5f).AsTemplate();
        tricks.fartParticle = Add(Fittings.Puff(Palette.Lime), scale: 1.9f).AsTemplate();

        plane.propulsionTextureController = tricks.exhaust.Object.Add<PropulsionTextureController>();
        var line = plane.propulsionTextureController.line = tricks.exhaust.Object.Add<LineRenderer>();
        line.Width = .7f;
        line.EndWidth = .1f;
        line.EndColour = Tint.White.WithAlpha(0);

        var sky = Add("Sky", new(0, 10, 100));
        sky.Touchable(new(200, 160, 1), default);
        Steers(sky);
    }

    // Whatever answers a finger beside or below the plane sends that there too.
    SceneObject Steers(SceneObject thing)
    {
        thing.Add<TapDestinationTrigger>().airplane = game.airplane;
        return thing;
    }

    SceneObject Answering(IPrefab design, Vector3 at, float scale, string sound, float yaw = 0)
    {
        var thing = Add(design, at, yaw, scale).PassThrough();
        thing.WithTapResponse(sound);
        return Steers(thing);
    }

    void AddLand()
    {
        AddRow("Fields", GroundPace, FurnishFields);
        AddRow("Hills", .3f, (tile, _) =>
            Add(Skyline.Hills(new(0x7CBC74), new(0x9C9CD0)) with { Width = Skyline.Repeat, Height = .6f }, new(0, 0, Horizon),
                parent: tile.Transform));

        var runway = game.paralaxingRunway = Add<ParalaxingRunway>();
        runway.game = game;
        runway.paralaxSpeed = GroundPace;
        runway.runwayCenterPosition = game.centerCloudPoint;
        // Two tiles of fields apart, so it always lies before the middle of one.
        runway.runwayOffScreenPoint_L = Point("Runway's left end", -Skyline.Repeat);
        runway.runwayOffScreenPoint_R = Point("Runway's right end", Skyline.Repeat);
        runway.runwayGroup = Add(FlyingModels.Runway, parent: runway.Transform);
        Add(Toy.AirportTower(), new(10.5f, 0, 7), scale: .62f, parent: runway.runwayGroup.Transform);
        var sock = Add(AirportModels.WindsockPole, new(-8.5f, 0, 5.6f), scale: .6f, parent: runway.runwayGroup.Transform);
        sock.Add<Windsock>().windsockPivot = sock.AddChild("Sock", new(0, 4.8f, 0)).AddRenderer(AirportModels.Sock).Transform;
        sock.Require<Windsock>().windsockPivot.LocalAngles = new(0, 0, 100);
    }

    void AddRow(string name, float pace, Action<ParallaxingElement, int> furnish)
    {
        var row = Add<Paralaxing>(name: name);
        row.paralaxingTarget = game.paralaxingTarget;
        row.paralaxSpeed = pace;
        row.spriteWidth = Skyline.Repeat;
        row.backgrounds = row.Object.AddTiles(Skyline.Repeat, furnish);
    }

    // All of it is low, or far back: the plane flies through none of it. Behind where it parks no animal looks out of the cockpit.
    void FurnishFields(ParallaxingElement tile, int number)
    {
        var fields = Pattern.Patchwork(new(0x62B458), new(0xD8CC60)) with { Size = 3 };
        Add(new FloorPanel(fields) { Width = Skyline.Repeat, Front = -12, Back = Horizon + 3, IsSolid = false }, new(0, -.06f, 0),
            parent: tile.Transform);
        Vector3 hill = new(-11, 0, 40), hamlet = new(13, 0, 42);
        tile.AddOneOf(mayBeEmpty: false, Answering(Toy.Windmill(), hill, 1.1f, "sfx_wood_creak"),
            Answering(Toy.Castle(), hill, .85f, "fanfare"),
            Answering(Toy.Barn(), hill, .75f, "sfx_wood_knock"));
        tile.AddOneOf(mayBeEmpty: true, Answering(Toy.House(), hamlet, .8f, "doorbell"),
            Answering(Toy.House(Palette.Straw, Palette.Lagoon), hamlet, .8f, "doorbell"));
        for (int i = 0; i < 4; i++)
        {
            Vector3 back = new((i - 1.5f) * 12 + 4, 0, 33 + (i * 5 + number * 3) % 9),
                near = new((i - 1.5f) * 14, 0, 11 + (i * 3 + number) % 6);
            tile.AddOptional(Answering(i % 2 == 0 ? Toy.Tree() : Toy.Poplar(), back, 1.1f, "sfx_leaves_rustle"));
            if (i % 2 == 0) tile.AddOptional(Answering(Toy.HayRoll(), near, .9f, "sfx_leaves_rustle"));
            else tile.AddOptional(Answering(Toy.Animal(number == 1 ? "sheep" : "cow"), near, 1.1f, number == 1 ? "Lamb_Baa" : "cow_call",
                i * 50 + 90));
        }
    }

    void AddSky()
    {
        const int Count = 16;
        for (int i = 0; i < Count; i++)
        {
            float z = 38 + i * 7 % 20;
            var cloud = AddDrifting(new(CloudWrap * (2f * i / Count - 1), 11 + i * 11 % 29, z), pace: 11 / z);
            cloud.scaleVariance = .25f;
            cloud.cloudGroup.AddChild("Cloud", scale: i % 4 == 0 ? 2.8f : 1.9f)
                .AddRenderer(i % 2 == 0 ? FlyingModels.Cloud : FlyingModels.SmallCloud, RenderRole.Backdrop);
        }
    }

    void AddDwellers()
    {
        (string Species, string Call)[] dwellers = [("lamb", "Lamb_Baa"), ("kitten", "kitten_call"), ("baby elephant", "Elephant"),
            ("owl", "owl_call"), ("penguin chick", "BabyPenguin"), ("piglet", "piglet_call")];
        for (int i = 0; i < dwellers.Length; i++)
        {
            var cloud = AddDrifting(new(CloudWrap * (2f * i / dwellers.Length - .8f), 12 + i * 7 % 18, 33), pace: .34f);
            var bed = cloud.cloudGroup.AddChild("Bed", scale: 2.1f);
            bed.AddChild("Cloud").AddRenderer(FlyingModels.DawnCloud, RenderRole.Backdrop);
            var animal = Steers(Add(Toy.Animal(dwellers[i].Species), new(-.3f, 3.3f, -.3f), yaw: i % 2 == 0 ? 155 : 205, scale: 3.4f,
                parent: cloud.cloudGroup.Transform).PassThrough());
            var dweller = animal.Add<CloudDweller>();
            dweller.airplane = game.airplane;
            dweller.animator = animal.Require<Animator>();
            dweller.cloud = bed;
            dweller.call = dwellers[i].Call;
        }
        // Only who flies high meets it.
        Answering(Toy.Moon(), new(17, 41, 66), 2.6f, "moon_bounce");
    }

    ParalaxingCloud AddDrifting(Vector3 at, float pace)
    {
        var cloud = Add<ParalaxingCloud>(at);
        cloud.game = game;
        cloud.paralaxSpeed = pace;
        cloud.cloudGroup = cloud.Object.AddChild("Group");
        return cloud;
    }

    Transform AddStarCloud(StarController stars)
    {
        var cloud = AddDrifting(new(50, 8, StarController.zSpawnPosition), pace: .45f);
        cloud.Transform.LocalScale = new(StarController.collectableStarCloudScale);
        cloud.Nearing += stars.BringIntoSight;
        cloud.cloudGroup.AddChild("Cloud", new(-.1f, -.85f, .15f), scale: .34f).AddRenderer(FlyingModels.Cloud, RenderRole.Backdrop);
        var look = cloud.cloudGroup.AddChild("Star");
        var star = look.Add<CollectableStar>();
        star.game = game;
        star.starRenderer = look.AddChild("Look", new(0, -.65f, -.2f), scale: .9f).AddRenderer(Toy.Star().Model!);
        star.animator = look.Add<Animator>();
        star.animator.Controller = FlyingMoves.SkyStar;
        stars.starCloudCollectableParticle = Add(ParticleEffect.Sparkles, scale: .75f, parent: cloud.cloudGroup.Transform);
        // Deep, since the plane flies nearer than the cloud.
        stars.starCloudCollectableCollider = cloud.Object.Touchable(new(1.1f, 1.2f, 3), new(0, -.1f, 0));
        return cloud.Transform;
    }

    void AddVisitors()
    {
        var visitors = Add<IncidentalItemManager>();
        visitors.game = game;
        visitors.airplanePrefab = Add("Far plane").Add<AirplaneIncidental>();
        visitors.airplanePrefab.Transform.LocalScale = new(.35f);
        Add(Toy.Airliner(), scale: 2, parent: visitors.airplanePrefab.Transform);

        var gull = Add(Toy.Animal("seagull"), scale: 2.2f).Add<SeagullIncidental>();
        gull.anim = gull.Require<Animator>();
        gull.anim.Controller = FlyingMoves.Seagull;
        visitors.seagullPrefab = gull;

        var balloon = Add<HotAirBalloon>();
        Colour[][] cloths = [[Palette.Poppy, Palette.Milk], [Palette.Lagoon, Palette.Honey], [Palette.Plum, Palette.Blossom]];
        balloon.textures = Array.ConvertAll(cloths,
            cloth => Add(Toy.HotAirBalloon(cloth), scale: 1.2f, parent: balloon.Transform).Require<Renderer>());
        foreach (var look in balloon.textures) look.Object.IsActive = false;
        visitors.hotAirBalloonPrefab = balloon;

        visitors.rainbowPrefab = AddRainbow();
        foreach (var template in (Component[])[visitors.airplanePrefab, gull, balloon, visitors.rainbowPrefab])
            Steers(template.Object).IsActive = false;
    }

    CloudRainbowIncidental AddRainbow()
    {
        var visitor = Add<CloudRainbowIncidental>();
        visitor.rainbow = visitor.Object.AddChild("Rainbow").WithRainbow<FH_CloudOnRainbow>(FlyingModels.SmallCloud.Flattened(.7f, .7f, .7f));
        visitor.rainbow.incidental = visitor;
        return visitor;
    }

    void AddPanel(UiRect canvas)
    {
        var panel = game.selectionPanel = Add<FH_SelectionPanel>();
        var plate = canvas.AddPanel("Choices", Palette.Milk, new(1560, 450), new(0, 290)).Rect;
        plate.Object.IsActive = false;
        panel.game = game;
        panel.selectinPanelUI = plate.Transform;
        panel.pilots = Array.ConvertAll([Characters.Pilot, Characters.Zuri, Characters.Grandmother, Characters.Leo, Characters.Singh, Characters.Mei], AddPilotTemplate);
        panel.airplaneButtons = AddButtons(plate, "Colours", out var planes);
        panel.pilotButtons = AddButtons(plate, "Pilots", out panel.pilotButtonImages);
        for (int i = 0; i < planes.Length; i++)
        {
            Toy sample = new() { Name = "Plane", Model = FlyingModels.Plane, Colour = planeColours[i] };
            planes[i].Texture = new Portrait(sample) { Yaw = 18, Pitch = 18, Margin = 0 }.Take();
            panel.airplaneButtons.buttonTransforms[i].Require<UiImage>().Colour = planeColours[i].Mix(Palette.Milk, .55f);
        }
    }

    FH_SelectionPanelButtonGroup AddButtons(UiRect plate, string name, out UiImage[] pictures)
    {
        var row = plate.Add(name).Fill().Add<FH_SelectionPanelButtonGroup>();
        var buttons = Enumerable.Range(0, 4).Select(i =>
        {
            var button = row.Require<UiRect>().AddRoundButton($"{name} {i + 1}", UiTextures.Star, Palette.Sky, 340, new((i - 1.5f) * 372, 8));
            button.Require<UiImage>().TouchMargin = 14;
            button.Object.Require("Sign").Require<UiRect>().Size = new(290);
            button.Clicked += () => row.HandleButtonClick(i);
            return button;
        }).ToArray();
        row.panel = game.selectionPanel;
        row.buttonTransforms = Array.ConvertAll(buttons, static button => button.Transform);
        row.smoke = Array.ConvertAll(buttons, _ => Add(Fittings.Puff(Palette.Milk), scale: .7f).Require<ParticleSystem>());
        pictures = Array.ConvertAll(buttons, static button => button.Object.Require("Sign").Require<UiImage>());
        return row;
    }

    Pilot AddPilotTemplate(Appearance look)
    {
        var person = Add(Toy.RoundPerson(look));
        person.IsActive = false;
        person.Require<Animator>().Controller = FlyingMoves.Pilot;
        // A finger on the pilot means the plane.
        person.Require<Collider>().IsEnabled = false;
        var pilot = person.WithCharacter<Pilot>();
        string voice = AirplaneSounds.VoiceOf(look);
        pilot.game = game;
        pilot.pilotSprite = new Portrait(Toy.RoundPerson(look)) { Margin = 0 }.Take();
        pilot.pilotCheerAudioID = Enum.Parse<AudioId>($"{voice}_Cheer");
        pilot.pilotCelebrateAudioID = Enum.Parse<AudioId>($"{voice}_Celebrate");
        pilot.pilotDizzyAudioID = Enum.Parse<AudioId>($"{voice}_Scream");
        pilot.pilotLaughAudioID = Enum.Parse<AudioId>($"{voice}_Laugh");
        return pilot;
    }
}
