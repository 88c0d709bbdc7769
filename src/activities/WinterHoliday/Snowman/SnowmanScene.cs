namespace Mobbi.WinterHoliday;

/// <summary>
/// Sub-scene in which the player builds a snowman at noon. There are a building area with bricks of snow, and two children who throw
/// snowballs.
/// </summary>
sealed class SnowmanScene : SubScene
{
    /// <summary>Z coordinate of loose bricks, in front of the snowman.</summary>
    const float LooseZ = -2.2f;

    /// <summary>Z coordinate of the children, in front of the loose bricks.</summary>
    const float ChildrenZ = -3.7f;

    static readonly ParticleEffect snowPuff = new("Snow puff", static system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new(.96f, .98f, 1), new(.86f, .92f, 1)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.DestroysObject = true;
        system.Rate = 0;
        system.Duration = .2f;
        system.Bursts.Add(new(0, 22));
        system.Shape = EmissionShape.Hemisphere(.2f);
        system.Speed = (2, 5);
        system.Size = (.2f, .6f);
        system.Gravity = 9;
        system.Drag = 1.5f;
        system.Lifetime = (.5f, 1);
        system.SizeOverLife = KeyframeCurve.Linear((0, .5f), (.2f, 1), (1, 0));
    });

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 2.9f, -17.8f), new(0, 3.95f, 0));
        LightingZone.Lighting = CreateLighting();
        SetSoundscape("snowman", ambience: "wind");
        AddLand();
        var game = AddController<SnowmanBuildingSceneController>();
        var building = AddBuilding();
        var menu = AddMenu(building);
        game.IdlePrompted += menu.WobbleButtons;
        var snowball = CreateSnowball();
        SnowbuildingKid first = AddKid(Characters.Tom, x: -2.95f, scarf: Palette.Leaf);
        SnowbuildingKid second = AddKid(Characters.Zuri, x: 2.95f, scarf: Palette.Honey);
        SetUpKid(first, second, snowball, menu);
        SetUpKid(second, first, snowball, menu);
        Leaving += first.TransitionAway;
        game.snowbuildingKid = first;
        building.humanBricks = [first, second];
        AddBear(game);
        // The sleigh crosses this sub-scene and not the grotto, because Santa is standing in front of his cabin there.
        this.AddSleigh<SantaSleigh>(new(0, 6.2f, 9), scale: .8f, game);
    }

    static LightingPreset CreateLighting() => LightingPresets.Snow with
    {
        SunDirection = Vector3.Normalize(new(-.45f, .9f, -.6f)),
        SunLight = new(.92f, .86f, .76f),
        SkyTop = new(0x1E5CD0),
        SkyMiddle = new(0x4C9CF0),
        SkyBottom = new(0xCFE8FF),
        FogColour = new(0xC4DCFA),
    };

    void SetUpKid(SnowbuildingKid kid, SnowbuildingKid otherKid, SceneObject snowball, BrickMenu menu)
    {
        kid.secondaryKid = otherKid;
        kid.snowballObject = snowball;
        kid.brickUIElement = menu.Buttons[0];
        kid.tutorialBlockPos = AddMarker("First ball", new(0, Grid.LayerHeight, 0));
        Arrived += kid.TransitionComplete;
    }

    BrickBuilding AddBuilding()
    {
        var building = Add<BrickBuilding>(name: "Building");
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = WinterSounds.Book.GetClip("puff");
        building.unclickAudioClip = WinterSounds.Book.GetClip("crunch");
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;
        BuildingBrick<KiroBrick> basePlate = new(BrickShape.Brick(width: 8, layers: 1), new(0xB8D4FF));
        var ground = Add(basePlate, default, name: "Base").Require<KiroBrick>();
        ground.isBase = true;
        building.AnchoredKiroBricks.Add(ground);
        return building;
    }

    BrickMenu AddMenu(BrickBuilding building)
    {
        var menu = new BrickMenu(AddCanvas("Menu", new(1280, 720), distance: 8).Rect, CreateBrick) { Colour = new(0x8CC0F8) };
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(SnowBricks.MenuItems, slots: 8);
        foreach (var button in menu.Buttons)
        {
            button.dropSound = WinterSounds.Book["crunch"];
            button.pullSound = WinterSounds.Book["crunch"];
        }
        menu.AddVacuum(building, new(-22, -22), Palette.Poppy).Clicked += building.Reset;
        return menu;
    }

    /// <summary>Creates a brick for the snowman with pegs on top, on which the children can stand.</summary>
    KiroBrick CreateBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();
        brick.dropSound = WinterSounds.Book["puff"];
        brick.tapSound = WinterSounds.Book["crunch"];
        brick.snapPegsForHuman = [.. shape.Pegs.Select(AddStandingPlace)];
        return brick;

        BaseSnapPeg AddStandingPlace(float x)
        {
            Vector3 position = new(x, shape.Height + Grid.PegHeight, 0);
            return brick.Object.AddChild("Place to stand", position, new(0, FacingCamera, 0)).Add<BaseSnapPeg>();
        }
    }

    SnowbuildingKid AddKid(Appearance appearance, float x, Colour scarf)
    {
        var dressed = SnowCharacters.WithWinterClothes(appearance, Palette.Poppy, scarf, SoftHats.Beanie);
        var body = Add(Toy.RoundPerson(dressed), new(x, 0, ChildrenZ), FacingCamera - 8 * x, scale: 1.62f);
        var kid = body.AddSnowCharacter<SnowbuildingKid>();
        body.Require<Animator>().Controller = WinterAnimators.Builders;
        kid.zPos = ChildrenZ;
        kid.PolygonCollider2d = body.Add<Silhouette>(static silhouette =>
            silhouette.Corners = [new(-.5f, .06f), new(.5f, .06f), new(.5f, 2.2f), new(-.5f, 2.2f)]);
        kid.throwClip = body.GetVoiceClip("effort");
        kid.gaspClip = body.GetVoiceClip("gasp");
        kid.laughClip = body.GetVoiceClip("laugh");
        kid.impressedClip = body.GetVoiceClip("wow");
        kid.jumpClip = Sound.GetClip("character_jump");
        kid.snowballHandLeft = body.Require(HoldSockets.LeftHand).Transform;
        kid.snowballHandRight = body.Require(HoldSockets.RightHand).Transform;
        kid.holdingBlockPos = body.AddChild("Over the head", new(0, 2.55f, 0)).Transform;
        return kid;
    }

    SceneObject CreateSnowball()
    {
        var ball = Add("Snowball");
        var sphere =
            Model.Create(static mesh => mesh.SetPaint(new Colour(0xF4F8FF).WithGloss(.1f)).AddSphere(default, radius: .26f, detail: 5));
        ball.AddRenderer(sphere);
        ball.Add<ThrownSnowball>(snowball =>
        {
            snowball.snowballHitCharacterParticle = MakeTemplate(Add(snowPuff, scale: 1.6f)).Require<ParticleSystem>();
            snowball.snowballDestroyedParticle = MakeTemplate(Add(snowPuff)).Require<ParticleSystem>();
            snowball.puffClip = WinterSounds.Book.GetClip("puff");
        });
        return MakeTemplate(ball);
    }

    void AddBear(Component game)
    {
        var body = Add(Toy.Animal("polar bear"), new(0, 0, 4.2f), yaw: 90, scale: 1.7f);
        body.Require<Animator>().Controller = WinterAnimators.Animals;
        SnowFootprints.Follow(body);
        var jumpPuff = AddBurst(snowPuff, new(0, .1f, 0), body.Transform, scale: 1.5f);
        jumpPuff.DestroysObject = false;
        body.Add<PolarBear>(bear =>
        {
            bear.activeSceneCheckObject = game;
            bear.animator = body.Require<Animator>();
            bear.arrivePoint = AddMarker("Where the bear stops", new(7.7f, 0, 4.2f));
            bear.pSystemJump = jumpPuff;
            bear.oneShotAudio = body.Add<SoundSource>();
            bear.tapClips = [Sound.GetClip("vo_polar_bear")];
            bear.direction = ScreenCrosser2022.CameoDirection.Yoyo;
        });
    }

    void AddLand()
    {
        // The land is so wide that the player cannot fling bricks off it.
        Add(new LandBackdrop(Pattern.Snow(new(0xF2F7FF)), Skyline.Mountains(new(0x9CBCF0), new(0x7098E0)))
        {
            FrontZ = -36,
            BackZ = 15,
            Width = 240,
        });
        Add(Weather.Snow);
        AddFir(x: -8.3f, z: 7, scale: 1.5f);
        AddFir(x: -6.3f, z: 8.6f, scale: 1.2f);
        AddFir(x: 10.7f, z: 7, scale: 1.6f);
        AddFir(x: 6.9f, z: 9.6f, scale: 1.1f);
        Add(Toy.Sledge(Palette.Ocean), new(-6.2f, 0, .6f), yaw: 62, scale: 1.25f).AddTapResponse(sound: "sfx_wood_knock");
        // The igloo and the firs are behind the path of the polar bear.
        Add(Toy.Igloo(), new(8.3f, 0, 7.4f), yaw: 20, scale: .9f).AddTapResponse(sound: "sfx_snow");

        void AddFir(float x, float z, float scale) =>
            Add(Toy.SnowFir(), new(x, 0, z), yaw: 31 * x, scale).AddTapResponse(sound: "sfx_snow");
    }
}
