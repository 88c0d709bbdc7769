namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene with a matching game, in which animals hide behind the doors of a pagoda at night.</summary>
sealed class PagodaScene : SubScene
{
    /// <summary>Z coordinate of most animals while dragged, in front of the pagoda.</summary>
    const float DragZ = -1.7f;

    static readonly Colour indigo = new(0x3B3F86);

    static readonly Toy star = new()
    {
        Name = "Star",
        Model = Model.Create(static mesh => mesh.AddStar(Palette.Honey, hasFace: true, radius: .4f)),
        CollisionShapes = [CollisionShape.Sphere(radius: .62f, default)],
    };

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.9f, -14), new(0, 2.5f, 1));
        ViewSettings.overrideFOV = 29;
        LightingZone.Lighting = LightingPresets.Night with
        {
            Stars = .25f,
            SkyTop = new(0x1B1D55),
            SkyMiddle = new(0x34397F),
            SkyBottom = new(0x7C6BB0),
        };
        Add(new LandBackdrop(Pattern.Slabs(new(0x6A64A0)), Skyline.Mountains(indigo, new(0x5A58A0)) with { Height = .5f }));
        SetSoundscape("pagoda", ambience: "bamboo");

        var game = AddGame();
        game.pagodaDoors = AddDoors();
        game.matchingGameProps = AddAnimals();
        AddSpectators(game);
        AddSky();
        AddGarden();
        Arrived += game.StartGameIncentive;
    }

    MatchingPairGameController AddGame()
    {
        var game = Add<MatchingPairGameController>(new(0, 0, 5));
        game.aSource = game.Add<SoundSource>();
        game.difficulty = 2;
        game.fireworkBounds = new(new(-5, 3.6f, 0), new(5, 7.5f, 2));
        game.fireworksColours = new(Palette.Honey, Palette.Carrot, Palette.Blossom, Palette.Sky, Palette.Lime);
        game.tapDoorPromptClip = FindSound("prompt");
        game.mismatchedSfx = FindSound("no_pair_wrong");
        game.matchedClips = [FindSound("card_match"), FindSound("mini_success"), FindSound("general_success")];
        game.fireworksHisses = [FindSound("rocket_whoosh")];
        game.fireworkBangs = [FindSound("fireworks_short_01"), FindSound("fireworks_short_02")];
        return game;
    }

    PagodaDoor[] AddDoors()
    {
        var house = Add(PagodaHouse.Toy, new(0, 0, .4f));
        return [.. PagodaHouse.Doorways.Select((doorway, i) => AddDoor($"Door {i + 1}", house, doorway))];
    }

    PagodaDoor AddDoor(string name, SceneObject house, Vector3 doorway)
    {
        var toy = Add(PagodaDoorToy.Toy, doorway.Add(z: -.12f), parent: house.Transform, name: name);
        var door = toy.Add<PagodaDoor>();
        door.animator = toy.Require<Animator>();
        door.aSource = toy.Add<SoundSource>();
        door.openAudioClip = FindSound("door_open");
        door.closeAudioClip = FindSound("door_close");
        door.doorEdgeRefTransform = house.AddChild("Doorway", doorway.Add(z: .95f), new(0, FacingCamera, 0)).Transform;
        door.animator.EventReached += door.HandleClipEvent;
        return door;
    }

    MatchingGameProp[] AddAnimals() =>
    [
        AddAnimal<Bird>("parrot", scale: 1.7f),
        AddAnimal<Cat>("cat", scale: 1.22f),
        AddAnimal<Elefant>("baby elephant", scale: .84f),
        AddAnimal<LionCubMatchingGame>("lion cub", scale: 1.6f),
        AddAnimal<SquirrelMatchingGame>("squirrel", scale: 1.34f),
        AddAnimal<Turtle>("turtle", scale: 1.12f),
    ];

    T AddAnimal<T>(string species, float scale) where T : MatchingGameProp, new()
    {
        var toy = MakeTemplate(Add(Toy.Animal(species), scale: scale));
        toy.Require<Animator>().Controller = WildAnimators.Animal;
        var animal = toy.AddCharacter<T>();
        animal.doorEdgeRef = toy.AddChild("Threshold").Transform;
        string voice = species.Replace(' ', '_');
        animal.matchedAudioClip = FindSound($"{voice}_happy");
        animal.mismatchedAudioClip = FindSound($"{voice}_unhappy");
        // The animal does not receive touches, so that they reach the door behind it.
        toy.DisableColliders();
        return animal;
    }

    void AddSpectators(MatchingPairGameController game)
    {
        game.gong = AddGong();
        game.monkey = AddMonkey();
        game.adultPanda = AddPanda("panda", new(4.75f, 0, -1));
        game.babyPanda = AddPanda("baby panda", new(3.75f, 0, DragZ));
        game.otherSceneAnimals = [AddOwl(), this.AddAnimal<Animal>("frog", new(-2.1f, 0, -2.2f), yaw: 170)];
        Animal[] tappableAnimals = [game.monkey, .. game.otherSceneAnimals];
        foreach (var animal in tappableAnimals) animal.Object.AddTapResponse($"vo_{animal.Object.Name}");
    }

    Gong AddGong()
    {
        const float Yaw = 14;
        Vector3 position = new(-4.75f, 0, -.9f);
        Add(GongToys.Frame, position, Yaw);
        var disc = Add(GongToys.Disc, position.Add(y: GongToys.BeamHeight * ToyScale), Yaw);
        var gong = disc.Add<Gong>();
        gong.animator = disc.Require<Animator>();
        gong.aSource = disc.Add<SoundSource>();
        gong.gongAudioClip = FindSound("gong");
        return gong;
    }

    Monkey AddMonkey()
    {
        var monkey = this.AddAnimal<Monkey>("monkey", new(-3.6f, 0, DragZ), yaw: 215, scale: 1.15f, PagodaAnimators.Monkey);
        monkey.celebrateClip = FindSound("monkey_happy");
        monkey.resetClip = FindSound("monkey");
        monkey.animator.EventReached += eventName =>
        {
            if (eventName == PagodaAnimators.Stroke) monkey.PlayResetClip();
        };
        Add(GongToys.Mallet, new(0, -.1f, .1f), parent: monkey.Require(Joint.HandRight));
        return monkey;
    }

    Owl AddOwl()
    {
        var owl = this.AddAnimal<Owl>("owl", new(4.55f, .74f, .9f), yaw: 200);
        owl.dragDepth = DragZ;
        owl.floorLevel = 0;
        return owl;
    }

    Panda AddPanda(string species, Vector3 position)
    {
        var panda = this.AddAnimal<Panda>(species, position, FacingCamera);
        panda.overrideZDragCoordinate = position.Z;
        panda.pandaTouchClip = FindSound("panda_happy");
        return panda;
    }

    void AddSky()
    {
        var controller = Add<StarController>(name: "StarController");
        controller.aSource = controller.Add<SoundSource>();
        controller.aClipCelebration =
            [FindSound("star_note_1"), FindSound("star_note_2"), FindSound("star_note_3"), FindSound("star_note_4")];
        AddStar(controller, x: -3.9f, y: 5.45f, scale: 1.8f);
        AddStar(controller, x: -3.1f, y: 4.25f, scale: 1.6f);
        AddStar(controller, x: 3.1f, y: 5.55f, scale: 1.7f);
        AddStar(controller, x: 5.6f, y: 4.3f, scale: 1.6f);
        AddStar(controller, x: 3.9f, y: 4.3f, scale: 1.9f);
        AddMoon();
    }

    void AddStar(StarController controller, float x, float y, float scale)
    {
        var toy = Add(star, new(x, y, 1.5f), scale: scale);
        var twinkle = toy.Add<StarTwinkle>();
        twinkle.StarControllerRef = controller;
        twinkle.aSource = toy.Add<SoundSource>();
        twinkle.aClip = [FindSound("star_ping_1"), FindSound("star_ping_2")];
    }

    void AddMoon()
    {
        var toy = Add(Toy.Moon(), new(5.2f, 5.6f, 2), scale: .62f);
        var moon = toy.Add<InteractiveMoon>();
        moon.animator = toy.Require<Animator>();
        moon.aSource = toy.Add<SoundSource>();
        moon.aClip = FindSound("moon_bounce");
    }

    void AddGarden()
    {
        Scatter(Toy.Bamboo(), sound: "sfx_leaves_rustle", scale: 1, (-6.3f, 2.6f), (-5.6f, 3.4f), (6.4f, 2.8f), (5.8f, 3.6f));
        Add(Toy.Stone(new(0x7C76A6)), new(4.6f, 0, .9f), scale: 2.2f);
        AddLantern(x: -3.5f);
        AddLantern(x: 3.5f);
    }

    /// <summary>Adds a lantern hanging from a corner of the pagoda's lowest roof.</summary>
    void AddLantern(float x)
    {
        var lantern = Add(Toy.PaperLantern(Palette.Carrot), new(x, 1.98f, .1f), scale: .8f);
        lantern.AddTapResponse(WildSounds.Book["lantern"]);
        var light = Add<Glow>(new(x, 1.3f, -1.1f), name: "Lantern light");
        light.Range = 5;
        light.Intensity = .8f;
    }
}
