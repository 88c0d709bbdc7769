using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;
using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>A blue hall under warm lamps at night, in which only the luggage on the belt and the carts before it have colours.</summary>
sealed class LuggageScene : SubScene
{
    const float BeltY = 1.76f, BeltZ = 4, Floor = Luggage.baseShadowHeight;

    static readonly AnimatorController crew = AnimalMoves.Person.WithAliases("WaveLoop = isWaving", "ShakeOff = Shake");

    LoadsOfLuggageController game = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        // The light is only a little warm, so that yellow and white stay apart.
        Stage.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Night) with { SunLight = new(.98f, .92f, .8f), SkyLight = new(.46f, .48f, .58f),
            Vignette = .3f };
        // From afar, so that the luggage on the belt is nearly as large as that in the carts.
        Data.cameraRef.LocalPosition = new(0, 6.6f, -20);
        Data.gyroPivotRef.LocalPosition = new(0, 2.05f, 1);
        Data.overrideFOV = 18.5f;
        Data.fourToThreeScreenCamOffset = 6;
        Data.musicLoop = AirplaneSounds.Book.Clip("mus_cargo_loop");
        Data.ambientLoop = AirplaneSounds.Book.Clip("ambience_hangar_loop");

        game = AddController<LoadsOfLuggageController>(new(0, 0, -.8f));
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).With<AudioId>();
        game.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, "Voices")
            .With("MVO_Celebrate", "FVO_Celebrate", "FVO_Laugh", "FVO_Disappointed")
            .Map("Hello_Generic", "MVO_Hello").Map("Celebrate_Long_Generic", "MVO_Woohoo")
            .Map("VO_Animal", "puppy_bark").Map("VO_Cat", "cat_meow").Map("VO_Pig", "pig_oink").Map("VO_Penguin", "penguin");
        game.aSource = game.Object.Add<SoundSource>();
        game.levelCartAmount = [1, 2, 2, 2, 3, 3, 3, 4, 4, 4];
        game.levelLuggageAmount = [4, 6, 7, 8, 8, 9, 10, 11, 12, 12];
        game.levelIncorrectLuggageAmount = [0, 0, 1, 1, 1, 2, 2, 2, 3, 3];
        game.levelConveyorBeltSpeed = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2];

        AddHall();
        AddBelt();
        AddTrain();
        AddHelper();
        AddEffects();
    }

    void AddHall()
    {
        Add(new RoomBackdrop(Pattern.Slabs(new(0x6C94D0)), Pattern.Folds(new(0x2A4CA4), new(0x3458B4)))
        {
            Back = 13,
            Trim = new(0x9CC0EC),
            Windows = [new(0, Width: 21, Height: 5.4f, Sill: 5.6f) { Panes = (3, 1) }],
            View = Skyline.Hills(new(0x3C5CB0), new(0x3450A0)),
        }, new(0, Floor, 0));
        AddApron();
        foreach (float x in (float[])[-2.6f, .4f, 3.4f])
        {
            var lamp = Add(LuggageModels.Lamp, new(x, 4.75f, 5.3f));
            lamp.PassThrough().WithTapResponse("lamp_chime");
            lamp.AddChild("Light", new(0, -.2f, -.6f)).Add<Glow>().Radius = 2.6f;
            lamp.AddChild("Beam").AddRenderer(LuggageModels.Beam).Glazed(.13f);
        }
        foreach (float x in (float[])[-2.5f, 2.5f])
        {
            var pool = Add("Pool of light", new(x, 2.5f, .4f)).Add<Glow>();
            pool.Radius = 0;
            pool.Range = 7;
            pool.Intensity = 1.1f;
            pool.Colour = new(0xFFB450);
        }
        Add(LuggageModels.Lane, new(0, Floor, 0));
        game.flag = Add(LuggageModels.Flag, new(5.5f, BeltY + 1.58f, BeltZ - .3f)).Add<SpinningObject>();
    }

    // The plane that all this is for waits outside. Fingers meet it at the pane, and so they do the tower.
    void AddApron()
    {
        const float Ground = 2.25f;
        Add(LuggageModels.Apron, new(0, Ground, 10));
        AddPane(Add(Toy.AirportTower(), new(-1.5f, Ground, 12.5f), scale: .45f), -1.3f, 1.6f, "radar");
        AddPane(Add(Toy.Airliner(), new(1.4f, Ground, 10), yaw: 235, scale: .8f), 1.6f, 4.2f, "plane_engine_start");
    }

    void AddPane(SceneObject behind, float x, float wide, string sound)
    {
        var pane = Add("Pane", new(x, 4.1f, 6));
        pane.Touchable(new(wide, 2.6f, .1f));
        pane.WithTapResponse(sound).Touched += () => behind.Act("Bounce");
    }

    void AddBelt()
    {
        var model = Add(LuggageModels.Belt, new(0, BeltY, BeltZ));
        // A finger often comes too late for what moves.
        Add("Air above the belt", new(1, BeltY + .6f, BeltZ + .8f)).Touchable(new Vector3(9, 1.8f, .1f)).Add<PlayingField>();
        var belt = game.conveyorBelt = model.Add<ConveyorBelt>();
        belt.loadsOfLuggageController = game;
        belt.beltLineMesh = model.AddChild("Slats").WithModel(LuggageModels.Slats).Add<BeltSlats>();
        belt.beltLineMesh.pitch = LuggageModels.SlatPitch;
        belt.conveyorBeltRevealStart = Mark("Reveal start", -6.5f, 3.3f);
        belt.conveyorBeltSlidePoints =
            [Mark("Slide top", -4.85f, 3.3f), Mark("Slide", -3.85f, 2.55f, tilt: 42), Mark("Slide foot", -2.7f, BeltY)];
        belt.conveyorBeltScalePoint = Mark("Scale point", 5.4f, BeltY);
        belt.conveyorBeltEnd = Mark("Belt end", 5.8f, BeltY);
        belt.conveyorBeltSnapPegs =
        [
            belt.conveyorBeltSlidePoints[0].Object.Add<BaseSnapPeg>(),
            .. Enumerable.Range(0, 6).Select(i => Mark("Belt peg", -2.5f + 1.3f * i, BeltY).Object.Add<BaseSnapPeg>()),
        ];
        belt.colouredLuggage = [.. LoadsOfLuggageController.ColorChoices.Select(AddPieces)];
        belt.animalLuggage =
            [AddAnimal("puppy", "VO_Animal"), AddAnimal("cat", "VO_Cat"), AddAnimal("piglet", "VO_Pig"),
                AddAnimal("penguin", "VO_Penguin")];
    }

    // It looks along the belt.
    Transform Mark(string name, float x, float y, float tilt = 0) => Add(name, new(x, y, BeltZ), new(tilt, 90, 0)).Transform;

    SceneObject[] AddPieces(ColorChoice colour)
    {
        Vector3 middle = new(0, LuggageModels.BallRadius, 0);
        var (ball, _) = AddPiece<BouncingBallLuggage>(colour, LuggageModels.DottedBall, middle);
        ball.Require<Collider>().Bounce = .6f;

        var (roller, wheel) = AddPiece<Luggage>(colour, LuggageModels.StripedBall, middle);
        var rolling = roller.Add<RollBall>();
        rolling.parentLuggae = roller.Require<Luggage>();
        rolling.ballObject = wheel;
        rolling.rotationAxis = -Vector3.UnitZ;

        var (teapot, china) = AddPiece<Luggage>(colour, LuggageModels.Teapot);
        var pouring = teapot.Add<TeaPotLuggage>();
        pouring.parentLuggage = teapot.Require<Luggage>();
        pouring.teapotObject = china;
        pouring.pouringWater = Add(ParticleEffect.Rain, new(1.25f, 1.3f, 0), parent: china).Require<ParticleSystem>();
        pouring.pouringWater.Shape = EmissionShape.Cone(10);
        pouring.pouringWater.Size = (.25f, .35f);
        pouring.pouringWater.Rate = 0;

        return [.. LuggageModels.Bags.Select(bag => AddPiece<Luggage>(colour, bag).Piece), ball, roller, teapot];
    }

    (SceneObject Piece, Transform Look) AddPiece<T>(ColorChoice colour, Model model, Vector3 at = default) where T : Luggage, new()
    {
        var thing = Add($"{colour} luggage");
        thing.Transform.Sizing = Sizing.Toy;
        thing.Touchable(new(1.3f, 2.2f, 2.1f), new(0, 1.1f, 0)).IsTrigger = false;
        var look = thing.AddChild("Look", at, new(0, 270, 0)).AddRenderer(model);
        look.Colour = LuggageModels.Colours[(int)colour];
        MakeLuggage<T>(thing).colorChoice = colour;
        return (thing, look.Transform);
    }

    SceneObject AddAnimal(string species, string voice)
    {
        var thing = Add(Toy.Animal(species));
        var luggage = MakeLuggage<Luggage>(thing);
        luggage.journey.wobbles = false;
        var animal = thing.WithCharacter<AnimalLuggage>();
        animal.luggage = luggage;
        animal.tapAudioID = voice;
        return thing;
    }

    T MakeLuggage<T>(SceneObject thing) where T : Luggage, new()
    {
        thing.IsActive = false;
        var piece = thing.Add<T>();
        piece.game = game;
        piece.SnapHole = thing.AddChild("Hole").Add<BaseSnapHole>();
        piece.rigidBody = thing.Add<PhysicsBody>();
        piece.rigidBody.IsDynamic = false;
        piece.rigidBody.FrozenAxes = Axes.Turn | Axes.MoveZ;
        piece.journey = thing.Add<BeltJourney>();
        piece.journey.piece = piece;

        var drag = piece.draggableItem = thing.Add<DraggableItem>();
        drag.snappableItem = piece;
        drag.snapHole = piece.SnapHole;
        drag.draggingPlane = new(0, 0, Luggage.baseZPosition);
        drag.dragRotation = new(0, 90, 0);
        drag.snappingDistance = .11f;

        var shadow = piece.shadow = thing.AddChild("Shadow").Add<LuggageShadow>();
        shadow.refPositionTransform = thing.Transform;
        shadow.shadowColor = new(.04f, .05f, .15f, .6f);
        shadow.renderer = shadow.Object.Add<SpriteRenderer>();
        shadow.renderer.Texture = ParticleArt.Glow;
        shadow.renderer.Size = new(3.2f, 2.2f);
        shadow.ToggleShadow(false);
        return piece;
    }

    void AddTrain()
    {
        var truck = game.luggageTruck = AddVehicle<LuggageTruck>("Truck", LuggageModels.Truck, high: 2);
        truck.centerPoints = [-1.2f, -2.2f, -3.1f, -4];
        game.luggageCarts = [truck, .. Enumerable.Range(1, 4).Select(AddCart)];
        for (int i = 1; i < game.luggageCarts.Length; i++)
        {
            game.luggageCarts[i].previousCart = game.luggageCarts[i - 1].Transform;
            game.luggageCarts[i - 1].nextCart = game.luggageCarts[i].Transform;
        }

        var driver = game.cartDriver = truck.cartDriver = AddCrew<CartDriver>(Characters.Worker, truck.Transform.Position, 240);
        driver.game = game;
        driver.luggageTruck = truck;
        driver.truckSnapPeg = truck.Object.Peg("Driver's seat", new(.4f, 1.25f, 0), 245, seats: true);
        driver.lookForwardSpot = truck.Object.AddChild("Road ahead", new(-12, 3, -2)).Transform;
        driver.dragOffset = -2.6f;
        driver.walkMaxSpeed = 3;
        driver.autoTurnToCamera = false;
    }

    LuggageCart AddCart(int number)
    {
        var cart = AddVehicle<LuggageCart>($"Cart {number}", LuggageModels.Cart, high: 2.2f);
        cart.brickMeshRenderer = cart.childCart.Get<ModelRenderer>();
        cart.crateMeshRenderer = cart.childCart.AddChild("Crate", new(0, 1, 0)).AddRenderer(LuggageModels.Crate);
        cart.brickTextures = cart.crateTextures = LuggageModels.Colours;
        cart.cartSnapPeg = cart.childCart.Peg("Cart peg", new(0, 1.5f, 0), 90);
        return cart;
    }

    T AddVehicle<T>(string name, Model model, float high) where T : LuggageCart, new()
    {
        var vehicle = Add<T>(new(20, LuggageCart.floorLevel, 0), name);
        vehicle.Transform.Sizing = Sizing.Toy;
        vehicle.game = game;
        vehicle.childCart = vehicle.Object.AddChild("Body").WithModel(model);
        vehicle.childCart.Touchable(new(3.7f, high, 2.2f), new(0, high / 2, 0));
        return vehicle;
    }

    T AddCrew<T>(Appearance look, Vector3 at, float yaw) where T : Human, new()
    {
        var person = Add(Toy.RoundPerson(look), at, yaw).PassThrough();
        person.Require<Animator>().Controller = crew;
        var human = person.WithCharacter<T>();
        human.floorLevel = Floor;
        human.hiClip = Sound.Clip($"{AirplaneSounds.VoiceOf(look)}_Hello");
        return human;
    }

    void AddHelper()
    {
        var pegs = game.conveyorBelt.conveyorBeltSnapPegs;
        var adult = game.secondaryAdult = AddCrew<SecondaryAdult>(Characters.FlightAttendant, new(4.75f, Floor, -1.15f), 215);
        adult.loadsOfLuggageController = game;
        adult.hiClip = Sound.Clip("FVO_Hello");
        adult.conveybeltStartThrowPegs = pegs[1..3];
        adult.startConveyorBeltThrowPeg = pegs[2];
        adult.conveybeltEndThrowPegs = pegs[4..6];
        adult.endConveyorBeltThrowPeg = pegs[5];
        adult.heldPosition = adult.Object.Require(Hold.BothHands).AddChild("Held", new(0, -.8f, .5f), new(0, 90, 0)).Transform;
        adult.shakeOffWaterParticles = Add(ParticleEffect.Splash, new(0, 2.6f, 0), scale: 1.5f, parent: adult.Transform).Require<ParticleSystem>();
    }

    void AddEffects()
    {
        var highlight = game.tapOptionHighlight = Add<TapOptionHighlight>();
        highlight.Object.IsActive = false;
        highlight.game = game;
        highlight.highlightEffect = highlight.Object.AddChild("Light").AddRenderer(LuggageModels.CrateLight).Glazed(.16f);
        highlight.outlineEffect = highlight.Object.AddChild("Rim").AddRenderer(LuggageModels.CrateRim).Glazed(1);
        Add(ParticleEffect.Sparkles, new(0, 1.4f, 0), scale: 1.5f, parent: highlight.Transform);

        var flash = Add<CollectionEffect>();
        flash.meshEffect = flash.Object.AddChild("Light").AddRenderer(LuggageModels.CrateLight).Glazed();
        flash.collectionEffectParticle = Add(ParticleEffect.Stars, scale: 1.8f, parent: flash.Transform).Require<ParticleSystem>();
        game.collectionEffect = flash.Object;

        var rocket = Add<ConfettiFirework>();
        rocket.game = game;
        rocket.particleFirework = Add(FireworkEffects.Firework, parent: rocket.Transform);
        rocket.trail = Add(ParticleEffect.Sparkles, scale: .5f, parent: rocket.Transform).Require<ParticleSystem>();
        rocket.trail.PlaysOnStart = false;
        rocket.trail.Rate = 40;
        rocket.trail.SizeFactor = 3;
        game.confettiFirework = rocket.Object;
        flash.Object.IsActive = rocket.Object.IsActive = rocket.particleFirework.IsActive = false;

        game.disappearParticle = Add(Fittings.Puff(Palette.Milk)).AsTemplate();
        game.confettiL = AddCannon(1);
        game.confettiR = AddCannon(-1);
    }

    Transform AddCannon(float way)
    {
        var cannon = Add(ParticleEffect.Confetti, new(0, .8f, -1)).Transform;
        cannon.Forward = new(way, .9f, 0);
        return cannon;
    }
}
