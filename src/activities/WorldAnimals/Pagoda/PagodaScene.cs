namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene with a pairs game behind the doors of a pagoda at night.</summary>
sealed class PagodaScene : SubScene
{
    /// <summary>Z coordinate of the plane in which the player drags most animals, in front of the pagoda.</summary>
    const float DragZ = -1.7f;

    static readonly Colour indigo = new(0x3B3F86);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.9f, -14), new(0, 2.5f, 1));
        Data.overrideFOV = 29;
        LightingZone.Lighting = LightingPresets.Night with
        {
            Stars = .25f,
            SkyTop = new(0x1B1D55),
            SkyMiddle = new(0x34397F),
            SkyBottom = new(0x7C6BB0),
        };
        Add(new LandBackdrop(Pattern.Slabs(new(0x6A64A0)), Skyline.Mountains(indigo, new(0x5A58A0)) with { Height = .5f }));
        SetSoundscape("pagoda", around: "bamboo");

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
        game.pagodaDoors = AddDoors();
        game.matchingGameProps = AddPairs();
        AddSpectators(game);
        AddSky();
        AddGarden();
        Arrived += game.StartGameIncentive;
    }

    PagodaDoor[] AddDoors()
    {
        var house = Add(PagodaToys.Pagoda, new(0, 0, .4f));
        var doors = new List<PagodaDoor>();
        foreach (var (storey, count) in PagodaToys.DoorsPerStorey.Index())
            for (int i = 0; i < count; i++)
            {
                float x = (i - (count - 1) / 2f) * PagodaToys.DoorSpacing;
                Vector3 position = new(x, PagodaToys.GroundHeight + storey * PagodaToys.StoreyHeight, 0);
                doors.Add(AddDoor($"Door {doors.Count + 1}", house, position));
            }
        return [.. doors];
    }

    PagodaDoor AddDoor(string name, SceneObject house, Vector3 position)
    {
        var toy = Add(PagodaToys.Door, position.Add(z: -.12f), parent: house.Transform, name: name);
        var door = toy.Add<PagodaDoor>();
        door.animator = toy.Require<Animator>();
        door.aSource = toy.Add<SoundSource>();
        door.openAudioClip = FindSound("door_open");
        door.closeAudioClip = FindSound("door_close");
        door.doorEdgeRefTransform = house.AddChild("Doorway", position.Add(z: .95f), new(0, FacingCamera, 0)).Transform;
        door.animator.EventReached += door.HandleClipEvent;
        return door;
    }

    MatchingGameProp[] AddPairs() =>
    [
        AddAnimal<Bird>("parrot", 1.7f), AddAnimal<Cat>("cat", 1.22f), AddAnimal<Elefant>("baby elephant", .84f),
        AddAnimal<LionCubMatchingGame>("lion cub", 1.6f), AddAnimal<SquirrelMatchingGame>("squirrel", 1.34f),
        AddAnimal<Turtle>("turtle", 1.12f),
    ];

    T AddAnimal<T>(string species, float scale) where T : MatchingGameProp, new()
    {
        var toy = AddTemplate(Add(Toy.Animal(species), scale: scale));
        toy.Require<Animator>().Controller = WildMoves.Animal;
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
        Add(PagodaToys.GongFrame, new(-4.75f, 0, -.9f), yaw: 14);
        var disc = Add(PagodaToys.GongDisc, new(-4.75f, 1.51f, -.9f), yaw: 14);
        game.gong = disc.Add<Gong>();
        game.gong.animator = disc.Require<Animator>();
        game.gong.aSource = disc.Add<SoundSource>();
        game.gong.gongAudioClip = FindSound("gong");

        game.monkey = this.AddAnimal<Monkey>("monkey", new(-3.6f, 0, DragZ), yaw: 215, scale: 1.15f, PagodaMoves.Monkey);
        game.monkey.celebrateClip = FindSound("monkey_happy");
        game.monkey.resetClip = FindSound("monkey");
        game.monkey.animator.EventReached += eventName =>
        {
            if (eventName == "Stroke") game.monkey.PlayResetClip();
        };
        Add(PagodaToys.Mallet, new(0, -.1f, .1f), parent: game.monkey.Require(Joint.HandRight));

        game.adultPanda = AddPanda("panda", new(4.75f, 0, -1));
        game.babyPanda = AddPanda("baby panda", new(3.75f, 0, DragZ));
        var owl = this.AddAnimal<Owl>("owl", new(4.75f, 1.02f, .9f), yaw: 200);
        owl.dragDepth = DragZ;
        owl.floorLevel = 0;
        game.otherSceneAnimals = [owl, this.AddAnimal<Animal>("frog", new(-2.1f, 0, -2.2f), yaw: 170)];
        Animal[] tappableAnimals = [game.monkey, .. game.otherSceneAnimals];
        foreach (var animal in tappableAnimals) animal.Object.AddTapResponse($"vo_{animal.Object.Name}");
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
        (float X, float Y, float Scale)[] stars =
        [
            (-3.9f, 5.45f, 1.8f), (-3.1f, 4.25f, 1.6f), (3.1f, 5.55f, 1.7f), (5.6f, 4.3f, 1.6f), (3.9f, 4.3f, 1.9f),
        ];
        foreach (var (x, y, scale) in stars)
        {
            var toy = Add(PagodaToys.CreateStar(Palette.Honey), new(x, y, 1.5f), scale: scale);
            var star = toy.Add<StarTwinkle>();
            star.StarControllerRef = controller;
            star.aSource = toy.Add<SoundSource>();
            star.aClip = [FindSound("star_ping_1"), FindSound("star_ping_2")];
        }

        var face = Add(Toy.Moon(), new(5.2f, 5.6f, 2), scale: .62f);
        var moon = face.Add<InteractiveMoon>();
        moon.animator = face.Require<Animator>();
        moon.aSource = face.Add<SoundSource>();
        moon.aClip = FindSound("moon_bounce");
    }

    void AddGarden()
    {
        Scatter(Toy.Bamboo(), "sfx_leaves_rustle", 1, (-6.3f, 2.6f), (-5.6f, 3.4f), (6.4f, 2.8f), (5.8f, 3.6f));
        Add(Toy.Stone(new(0x7C76A6)), new(4.6f, 0, .9f), scale: 2.2f);
        // The lanterns hang from the corners of the lowest roof.
        foreach (float x in (float[])[-3.5f, 3.5f])
        {
            var lantern = Add(Toy.PaperLantern(Palette.Carrot), new(x, 1.98f, .1f), scale: .8f);
            lantern.AddTapResponse(WildSounds.Book["lantern"]);
            var light = Add<Glow>(new(x, 1.3f, -1.1f), "Lantern light");
            light.Range = 5;
            light.Intensity = .8f;
        }
    }
}
