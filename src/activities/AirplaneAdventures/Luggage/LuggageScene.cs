using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;
using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>Scene of a baggage hall at night, in shades of blue that make the coloured luggage and carts stand out.</summary>
sealed class LuggageScene : SubScene
{
    const float BeltY = 1.76f;
    const float BeltZ = 4;
    const float FloorY = Luggage.baseShadowHeight;

    static readonly AnimatorController staffController = AnimalControllers.Person.WithAliases("WaveLoop = isWaving", "ShakeOff = Shake");

    LoadsOfLuggageController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        // The light is only slightly warm, so that yellow can be distinguished from white.
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Night) with
        {
            SunLight = new(.98f, .92f, .8f), SkyLight = new(.46f, .48f, .58f), Vignette = .3f,
        };
        // The camera is far away, so that luggage looks almost as large on the belt as in the carts.
        ViewSettings.cameraRef.LocalPosition = new(0, 6.6f, -20);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 2.05f, 1);
        ViewSettings.overrideFOV = 18.5f;
        ViewSettings.fourToThreeScreenCamOffset = 6;
        ViewSettings.musicLoop = AirplaneSounds.Book.GetClip("mus_cargo_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_hangar_loop");

        game = AddController<LoadsOfLuggageController>(new(0, 0, -.8f));
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds<AudioId>();
        game.voAudioAsset = CreateVoiceBank();
        game.aSource = game.Object.Add<SoundSource>();
        game.levelCartAmount = [1, 2, 2, 2, 3, 3, 3, 4, 4, 4];
        game.levelLuggageAmount = [4, 6, 7, 8, 8, 9, 10, 11, 12, 12];
        game.levelIncorrectLuggageAmount = [0, 0, 1, 1, 1, 2, 2, 2, 3, 3];
        game.levelConveyorBeltSpeed = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2];

        AddHall();
        AddBelt();
        AddTrain();
        AddSecondaryAdult();
        AddEffects();
    }

    SoundBank CreateVoiceBank() => new SoundBank(this, AirplaneSounds.Book, name: "Voices")
        .WithIds("MVO_Celebrate", "FVO_Celebrate", "FVO_Laugh", "FVO_Disappointed")
        .Map("Hello_Generic", sound: "MVO_Hello")
        .Map("Celebrate_Long_Generic", sound: "MVO_Woohoo")
        .Map("VO_Animal", sound: "puppy_bark")
        .Map("VO_Cat", sound: "cat_meow")
        .Map("VO_Pig", sound: "pig_oink")
        .Map("VO_Penguin", sound: "penguin");

    void AddHall()
    {
        Add(new RoomBackdrop(Pattern.Slabs(new(0x6C94D0)), Pattern.Folds(new(0x2A4CA4), new(0x3458B4)))
        {
            WallZ = 13,
            Trim = new(0x9CC0EC),
            Windows = [new(0, Width: 21, Height: 5.4f, SillHeight: 5.6f) { Panes = (3, 1) }],
            View = Skyline.Hills(new(0x3C5CB0), new(0x3450A0)),
        }, new(0, FloorY, 0));
        AddApron();
        foreach (float x in (float[])[-2.6f, .4f, 3.4f]) AddLamp(x);
        foreach (float x in (float[])[-2.5f, 2.5f]) AddPoolOfLight(x);
        Add(LuggageHallModels.Lane, new(0, FloorY, 0));
        game.flag = Add(LuggageHallModels.Flag, new(5.5f, BeltY + 1.58f, BeltZ - .3f)).Add<SpinningObject>();
    }

    void AddLamp(float x)
    {
        var lamp = Add(LuggageHallModels.Lamp, new(x, 4.75f, 5.3f));
        lamp.MakeCollidersTriggers().AddTapResponse(sound: "lamp_chime");
        lamp.AddChild("Light", new(0, -.2f, -.6f)).Add<Glow>().Radius = 2.6f;
        lamp.AddChild("Beam").AddRenderer(LuggageHallModels.LightCone).WithOpacity(opacity: .13f);
    }

    void AddPoolOfLight(float x)
    {
        var light = Add("Pool of light", new(x, 2.5f, .4f)).Add<Glow>();
        light.Radius = 0;
        light.Range = 7;
        light.Intensity = 1.1f;
        light.Colour = new(0xFFB450);
    }

    // Adds the airport apron outside the windows. The player touches its plane and tower through the panes.
    void AddApron()
    {
        const float Ground = 2.25f;
        Add(LuggageHallModels.Apron, new(0, Ground, 10));
        var tower = Add(Toy.AirportTower(), new(-1.5f, Ground, 12.5f), scale: .45f);
        AddWindowTapArea(tower, -1.3f, width: 1.6f, sound: "radar");
        var plane = Add(Toy.Airliner(), new(1.4f, Ground, 10), yaw: 235, scale: .8f);
        AddWindowTapArea(plane, 1.6f, width: 4.2f, sound: "plane_engine_start");
    }

    void AddWindowTapArea(SceneObject target, float x, float width, string sound)
    {
        var pane = Add("Pane", new(x, 4.1f, 6));
        pane.AddTouchArea(new(width, 2.6f, .1f));
        pane.AddTapResponse(sound).Tapped += () => target.TriggerAnimation("Bounce");
    }

    void AddBelt()
    {
        var model = Add(LuggageBeltModels.Belt, new(0, BeltY, BeltZ));
        // Invisible area that catches touches that narrowly miss the moving luggage.
        Add("Air above the belt", new(1, BeltY + .6f, BeltZ + .8f)).AddTouchArea(new Vector3(9, 1.8f, .1f)).Add<PlayingField>();
        var belt = model.Add<ConveyorBelt>();
        game.conveyorBelt = belt;
        belt.loadsOfLuggageController = game;
        belt.beltLineMesh = model.AddChild("Slats").WithModel(LuggageBeltModels.Slats).Add<BeltSlats>();
        belt.beltLineMesh.slatSpacing = LuggageBeltModels.SlatSpacing;
        AddBeltPath(belt);
        belt.colouredLuggage = [.. LoadsOfLuggageController.ColorChoices.Select(AddTemplates)];
        belt.animalLuggage =
        [
            AddAnimal("puppy", voice: "VO_Animal"),
            AddAnimal("cat", voice: "VO_Cat"),
            AddAnimal("piglet", voice: "VO_Pig"),
            AddAnimal("penguin", voice: "VO_Penguin"),
        ];
    }

    // Adds the points through which luggage moves, and the snap pegs onto which the player can drop it.
    void AddBeltPath(ConveyorBelt belt)
    {
        const int BeltPegCount = 6;
        const float SlideTopY = 3.3f;
        belt.conveyorBeltRevealStart = AddBeltPoint("Reveal start", -6.5f, SlideTopY);
        belt.conveyorBeltSlidePoints =
        [
            AddBeltPoint("Slide top", -4.85f, SlideTopY),
            AddBeltPoint("Slide", -3.85f, 2.55f, tilt: 42),
            AddBeltPoint("Slide foot", -2.7f, BeltY),
        ];
        belt.conveyorBeltScalePoint = AddBeltPoint("Scale point", 5.4f, BeltY);
        belt.conveyorBeltEnd = AddBeltPoint("Belt end", 5.8f, BeltY);

        var slidePeg = belt.conveyorBeltSlidePoints[0].Object.Add<BaseSnapPeg>();
        belt.conveyorBeltSnapPegs = [slidePeg, .. Enumerable.Range(0, BeltPegCount).Select(AddBeltPeg)];
    }

    BaseSnapPeg AddBeltPeg(int index) => AddBeltPoint("Belt peg", -2.5f + 1.3f * index, BeltY).Object.Add<BaseSnapPeg>();

    // Adds a point on the path of the luggage, which faces in the direction of the conveyor belt.
    Transform AddBeltPoint(string name, float x, float y, float tilt = 0) => Add(name, new(x, y, BeltZ), new(tilt, 90, 0)).Transform;

    // Adds the prefabs of all luggage of one colour: the bags, two balls and a teapot. Returns their objects.
    SceneObject[] AddTemplates(ColorChoice colour)
    {
        var bouncingBall = AddBouncingBall(colour);
        var rollingBall = AddRollingBall(colour);
        var teapot = AddTeapot(colour);
        return [.. LuggageModels.Bags.Select(bag => AddPiece<Luggage>(colour, bag).Piece), bouncingBall, rollingBall, teapot];
    }

    SceneObject AddBouncingBall(ColorChoice colour)
    {
        var (ball, _) = AddPiece<BouncingBallLuggage>(colour, LuggageModels.DottedBall, new(0, LuggageModels.BallRadius, 0));
        ball.Require<Collider>().Bounciness = .6f;
        return ball;
    }

    SceneObject AddRollingBall(ColorChoice colour)
    {
        var (ball, model) = AddPiece<Luggage>(colour, LuggageModels.StripedBall, new(0, LuggageModels.BallRadius, 0));
        var rolling = ball.Add<RollBall>();
        rolling.parentLuggae = ball.Require<Luggage>();
        rolling.ballObject = model;
        rolling.rotationAxis = -Vector3.UnitZ;
        return ball;
    }

    SceneObject AddTeapot(ColorChoice colour)
    {
        var (teapot, model) = AddPiece<Luggage>(colour, LuggageModels.Teapot);
        var pouring = teapot.Add<TeaPotLuggage>();
        pouring.parentLuggage = teapot.Require<Luggage>();
        pouring.teapotObject = model;
        var tea = Add(ParticleEffect.Rain, new(1.25f, 1.3f, 0), parent: model).Require<ParticleSystem>();
        pouring.pouringWater = tea;
        tea.Shape = EmissionShape.Cone(10);
        tea.Size = (.25f, .35f);
        tea.Rate = 0;
        return teapot;
    }

    (SceneObject Piece, Transform Model) AddPiece<T>(ColorChoice colour, Model model, Vector3 position = default) where T : Luggage, new()
    {
        var piece = Add($"{colour} luggage");
        piece.Transform.Sizing = Sizing.Toy;
        piece.AddTouchArea(new(1.3f, 2.2f, 2.1f), new(0, 1.1f, 0)).IsTrigger = false;
        var renderer = piece.AddChild("Look", position, new(0, 270, 0)).AddRenderer(model);
        renderer.Colour = LuggageColours.Choices[(int)colour];
        MakeLuggage<T>(piece).colorChoice = colour;
        return (piece, renderer.Transform);
    }

    SceneObject AddAnimal(string species, string voice)
    {
        var figure = Add(Toy.Animal(species));
        var luggage = MakeLuggage<Luggage>(figure);
        luggage.movement.canWobble = false;
        var animal = figure.AddCharacter<AnimalLuggage>();
        animal.luggage = luggage;
        animal.tapAudioID = voice;
        return figure;
    }

    T MakeLuggage<T>(SceneObject root) where T : Luggage, new()
    {
        root.IsActive = false;
        var piece = root.Add<T>();
        piece.game = game;
        piece.SnapHole = root.AddChild("Hole").Add<BaseSnapHole>();
        piece.rigidBody = root.Add<PhysicsBody>();
        piece.rigidBody.IsDynamic = false;
        piece.rigidBody.FrozenAxes = Axes.Rotate | Axes.MoveZ;
        piece.movement = root.Add<LuggageMovement>();
        piece.movement.luggage = piece;
        MakeDraggable(piece);
        AddShadow(piece);
        return piece;
    }

    static void MakeDraggable(Luggage piece)
    {
        var drag = piece.Add<DraggableItem>();
        piece.draggableItem = drag;
        drag.snappableItem = piece;
        drag.snapHole = piece.SnapHole;
        drag.draggingPlane = new(0, 0, Luggage.baseZPosition);
        drag.dragRotation = new(0, 90, 0);
        drag.snappingDistance = .11f;
    }

    static void AddShadow(Luggage piece)
    {
        var shadow = piece.Object.AddChild("Shadow").Add<LuggageShadow>();
        piece.shadow = shadow;
        shadow.refPositionTransform = piece.Transform;
        shadow.shadowColor = new(.04f, .05f, .15f, Alpha: .6f);
        shadow.renderer = shadow.Object.Add<SpriteRenderer>();
        shadow.renderer.Texture = ParticleArt.Glow;
        shadow.renderer.Size = new(3.2f, 2.2f);
        shadow.ToggleShadow(false);
    }

    void AddTrain()
    {
        var truck = AddVehicle<LuggageTruck>("Truck", LuggageTrainModels.Truck, height: 2);
        game.luggageTruck = truck;
        truck.centerPoints = [-1.2f, -2.2f, -3.1f, -4];
        game.luggageCarts = [truck, .. Enumerable.Range(1, 4).Select(AddCart)];
        for (int i = 1; i < game.luggageCarts.Length; i++)
        {
            game.luggageCarts[i].previousCart = game.luggageCarts[i - 1].Transform;
            game.luggageCarts[i - 1].nextCart = game.luggageCarts[i].Transform;
        }
        AddDriver(truck);
    }

    void AddDriver(LuggageTruck truck)
    {
        var driver = AddStaffMember<CartDriver>(Characters.Worker, truck.Transform.Position, yaw: 240);
        truck.cartDriver = driver;
        game.cartDriver = driver;
        driver.game = game;
        driver.luggageTruck = truck;
        driver.truckSnapPeg = truck.Object.AddPeg("Driver's seat", new(.4f, 1.25f, 0), yaw: 245, isSeat: true);
        driver.lookForwardSpot = truck.Object.AddChild("Road ahead", new(-12, 3, -2)).Transform;
        driver.dragOffset = -2.6f;
        driver.walkMaxSpeed = 3;
        driver.autoTurnToCamera = false;
    }

    LuggageCart AddCart(int number)
    {
        var cart = AddVehicle<LuggageCart>($"Cart {number}", LuggageTrainModels.Cart, height: 2.2f);
        cart.brickMeshRenderer = cart.childCart.Get<ModelRenderer>();
        cart.crateMeshRenderer = cart.childCart.AddChild("Crate", new(0, 1, 0)).AddRenderer(LuggageTrainModels.Crate);
        cart.brickTextures = LuggageColours.Choices;
        cart.crateTextures = LuggageColours.Choices;
        cart.cartSnapPeg = cart.childCart.AddPeg("Cart peg", new(0, 1.5f, 0), yaw: 90);
        return cart;
    }

    T AddVehicle<T>(string name, Model model, float height) where T : LuggageCart, new()
    {
        var vehicle = Add<T>(new(20, LuggageCart.floorLevel, 0), name);
        vehicle.Transform.Sizing = Sizing.Toy;
        vehicle.game = game;
        vehicle.childCart = vehicle.Object.AddChild("Body").WithModel(model);
        vehicle.childCart.AddTouchArea(new(3.7f, height, 2.2f), new(0, height / 2, 0));
        return vehicle;
    }

    T AddStaffMember<T>(Appearance appearance, Vector3 position, float yaw, string? voicePrefix = null) where T : Human, new()
    {
        var person = Add(Toy.RoundPerson(appearance), position, yaw).MakeCollidersTriggers();
        person.Require<Animator>().Controller = staffController;
        var human = person.AddCharacter<T>();
        human.floorLevel = FloorY;
        human.hiClip = Sound.GetClip($"{voicePrefix ?? AirplaneSounds.GetVoicePrefix(appearance)}_Hello");
        return human;
    }

    void AddSecondaryAdult()
    {
        var pegs = game.conveyorBelt.conveyorBeltSnapPegs;
        var adult = AddStaffMember<SecondaryAdult>(Characters.FlightAttendant, new(4.75f, FloorY, -1.15f), yaw: 215, voicePrefix: "FVO");
        game.secondaryAdult = adult;
        adult.loadsOfLuggageController = game;
        adult.conveybeltStartThrowPegs = pegs[1..3];
        adult.startConveyorBeltThrowPeg = pegs[2];
        adult.conveybeltEndThrowPegs = pegs[4..6];
        adult.endConveyorBeltThrowPeg = pegs[5];
        adult.heldPosition = adult.Object.Require(HoldSockets.BothHands).AddChild("Held", new(0, -.8f, .5f), new(0, 90, 0)).Transform;
        var splash = Add(ParticleEffect.Splash, new(0, 2.6f, 0), scale: 1.5f, parent: adult.Transform);
        adult.shakeOffWaterParticles = splash.Require<ParticleSystem>();
    }

    void AddEffects()
    {
        AddCartHighlight();
        var flash = AddCollectionEffect();
        var rocket = AddFireworkRocket();
        rocket.IsActive = false;
        flash.IsActive = false;
        game.disappearParticle = Add(SmokePuffs.Create(Palette.Milk)).MakeParticlePrefab();
        game.confettiL = AddConfettiCannon(direction: 1);
        game.confettiR = AddConfettiCannon(direction: -1);
    }

    void AddCartHighlight()
    {
        var highlight = Add<TapOptionHighlight>();
        game.tapOptionHighlight = highlight;
        highlight.Object.IsActive = false;
        highlight.game = game;
        highlight.highlightEffect =
            highlight.Object.AddChild("Light").AddRenderer(LuggageTrainModels.CrateLight).WithOpacity(opacity: .16f);
        highlight.outlineEffect = highlight.Object.AddChild("Rim").AddRenderer(LuggageTrainModels.CrateRim).WithOpacity(opacity: 1);
        Add(ParticleEffect.Sparkles, new(0, 1.4f, 0), scale: 1.5f, parent: highlight.Transform);
    }

    SceneObject AddCollectionEffect()
    {
        var flash = Add<CollectionEffect>();
        flash.meshEffect = flash.Object.AddChild("Light").AddRenderer(LuggageTrainModels.CrateLight).WithOpacity();
        flash.collectionEffectParticle = Add(ParticleEffect.Stars, scale: 1.8f, parent: flash.Transform).Require<ParticleSystem>();
        game.collectionEffect = flash.Object;
        return flash.Object;
    }

    SceneObject AddFireworkRocket()
    {
        var rocket = Add<ConfettiFirework>();
        rocket.game = game;
        rocket.particleFirework = Add(FireworkEffects.Firework, parent: rocket.Transform);
        rocket.trail = Add(ParticleEffect.Sparkles, scale: .5f, parent: rocket.Transform).Require<ParticleSystem>();
        rocket.trail.PlaysOnStart = false;
        rocket.trail.Rate = 40;
        rocket.trail.SizeFactor = 3;
        rocket.particleFirework.IsActive = false;
        game.confettiFirework = rocket.Object;
        return rocket.Object;
    }

    Transform AddConfettiCannon(float direction)
    {
        var cannon = Add(ParticleEffect.Confetti, new(0, .8f, -1)).Transform;
        cannon.Forward = new(direction, .9f, 0);
        return cannon;
    }
}
