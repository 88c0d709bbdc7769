using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Campfire sub-scene at sunset: an old oak with a deck and a slide, a campfire below it, and fireflies.</summary>
sealed class EatScene : TreehouseSubScene
{
    /// <summary>Z coordinate of the plane in which figures and props are dragged.</summary>
    const float DragZ = -1;

    /// <summary>
    /// Height of a piece of food, in units. Food is as large as a figure's head, so that small children can touch it easily.
    /// </summary>
    const float FoodHeight = .8f;

    static readonly Vector3 fire = new(-.5f, 0, .45f);

    SceneController_EATH camp = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Sunset;
        LookFrom(new(0, 4.4f, -12), new(0, 2.55f, .6f));
        SetSoundscape(tune: null, ambience: "night");
        camp = AddController<SceneController_EATH>();
        Add(new LandBackdrop(Pattern.Plain(new(0xD9A75C)), Skyline.Trees(new(0xC98A55), new(0xE6B27C))));
        AddToyRoot("Oak").AddRenderer(OakTree.Model);
        // Prevents swipes that begin in the open huts from changing the sub-scene.
        Add("Air in the huts", new(-2.6f, 3.6f, 2.6f)).AddTouchArea(new Vector3(5.3f, 2, .1f)).Add<PlayingField>();
        AddToyRoot("Slide").AddRenderer(OakSlide.Model);
        AddToyRoot("Small tree").AddRenderer(HollowTree.Model);
        AddPeople();
        AddStool();
        AddLarder();
        AddSlide();
        AddHollowTree();
        AddCampfire();
        AddKettle();
        AddMugs();
        AddMusic();
        AddBridge();
        AddHunt();
        AddFireflies();
    }

    void AddPeople()
    {
        (Appearance Appearance, Vector3 Position, float Yaw)[] people =
        [
            (Characters.Grandmother, new(-1.95f, 0, -.35f), 150),
            (Characters.Niva, new(-3.95f, 0, -.6f), 125),
            (Characters.Otto, new(.9f, 0, -.4f), 212),
            (Characters.Ravi, new(1.65f, 0, -.9f), 225),
        ];
        foreach (var (appearance, position, yaw) in people) camp.figs.Add(AddPerson(appearance, position, yaw));
        camp.figs[0].TottleType = Tottle_TH.FigType.Adult;
    }

    Tottle_TH AddPerson(Appearance appearance, Vector3 position, float yaw)
    {
        var body = Add(Toy.Person(appearance), position, yaw);
        body.Require<Animator>().Controller = CampAnimators.Listener;
        var guitarGrip = body.AddGuitarGrip();
        var figure = body.AddFigure<Tottle_TH>(newFigure => newFigure.guitarHoldPoint = guitarGrip);
        // Figures fall even from this small height, so that they land on whatever is below them.
        figure.dragHengHeight = .1f;
        figure.slideReachPoint = AddMarker("Beside the slide", new(3.25f, 0, .35f));
        return figure;
    }

    /// <summary>Adds the stool, on which the grandmother sits.</summary>
    void AddStool()
    {
        Vector3 position = new(-1.9f, 0, -.3f);
        Add(Toy.Stool(new(0x4E9C8F)), position).DisableColliders();
        var seat = AddSeat<AttachPoint>("Stool", position.Add(y: .46f), yaw: 150);
        // With the default distance, the seat would be out of reach for figures that are dragged along the ground, and they would stop
        // inside the stool.
        seat.snapDistance = .15f;
        seat.attachedItem = camp.figs[0];
        foreach (var figure in camp.figs) figure.AddAttachPoint(seat);
    }

    void AddLarder()
    {
        var larder = Add<FoodSupply>(name: "Larder");
        camp.larder = larder;
        larder.InfiniteFoodDoor = AddDoor("Larder door", OakTree.LarderOpening, new(0x4E9C8F));
        var foodPosition = GetPlaceBehind(OakTree.LarderOpening, new(0, .05f, .9f));
        larder.InfiniteFoodAttachPoint = AddAttachPoint("Place in the larder", foodPosition);
        AddFoodSlide(larder);
        AddFoodTemplates(larder);
        larder.winch = AddWinch();
        AddWheelbarrow(larder);
    }

    /// <summary>Adds the attach point at the top of the slide, and the path along which food rolls down.</summary>
    void AddFoodSlide(FoodSupply larder)
    {
        var top = OakSlide.Points[2] * ToyScale + new Vector3(.05f, .05f, -.1f);
        larder.slideFoodAttachPoint = AddAttachPoint("Top of the slide", top);
        larder.slideFoodAttachPoint.snapDistance = .06f;
        larder.path = Add<WayPath>(name: "Way down");
        larder.path.points = [.. OakSlide.Points.Select(point => point * ToyScale + new Vector3(0, .12f, 0))];
        larder.path.modes = CreateSlideModes();
    }

    void AddFoodTemplates(FoodSupply larder)
    {
        var pumpkin = new Toy
        {
            Name = "Pumpkin", Model = CampsiteToys.Pumpkin, CollisionShapes = [CollisionShape.Sphere(.95f, new(0, .75f, 0))],
        };
        var mushroom = new Toy { Name = "Mushroom", Model = CampsiteToys.Mushroom };
        larder.FoodTemplates =
        [
            AddFood(pumpkin, crumbs: new(0xF5822A)),
            AddFood(mushroom, crumbs: new(0xF5D9B8)),
            AddFood(Toy.Apple(), crumbs: new(0xE8453C)),
        ];
    }

    void AddWheelbarrow(FoodSupply larder)
    {
        var barrow = Add(Toy.Wheelbarrow(new(0x3E8E7E), Palette.Cocoa), new(-4.75f, 0, -.55f), yaw: 14);
        camp.wheelBarrowTouch = barrow.Add<BaseProp>();
        larder.wheelBarrowAttachPoint = AddAttachPoint("Place in the wheelbarrow", new(0, 1.5f, 0), parent: barrow.Transform);
    }

    Food_EATH AddFood(Toy toy, Colour crumbs)
    {
        var food = Add(toy);
        var bounds = food.RequireInChildren<Renderer>().Bounds;
        food.Transform.LocalScale = new(FoodHeight / (bounds.Max.Y - bounds.Min.Y));
        MakeTemplate(food);
        food.Add<Food>(edible =>
        {
            edible.color1 = crumbs;
            edible.color2 = crumbs;
            edible.numBitesRequiredToConsume = 3;
        });
        return food.Add<Food_EATH>(static prop =>
        {
            prop.holdPosition = HoldPosition.LeftHand | HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, DragZ);
            prop.groundLevel = .05f;
        });
    }

    WinchSystem_TH AddWinch()
    {
        Vector3 top = new(-3.05f, 2.45f, .75f);
        var basket = AddToyRoot("Basket", top);
        basket.AddRenderer(CampsiteToys.Basket);
        basket.AddTouchArea(new Vector3(2.3f, 1.9f, 2), new(0, .75f, 0));
        var crank = AddToyRoot("Crank", new(-1.95f, 2.1f, 1.25f));
        crank.AddRenderer(CampsiteToys.Crank);
        crank.AddTouchArea(1f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.topPos = AddMarker("Basket up", top, yaw: 0);
            winch.bottomPos = AddMarker("Basket down", top with { Y = .1f }, yaw: 0);
            winch.steps =
            [
                winch.topPos,
                AddMarker("First stop", top with { Y = 1.7f }, yaw: 0),
                AddMarker("Second stop", top with { Y = .9f }, yaw: 0),
            ];
            winch.winchAttachPoint = AddAttachPoint("Place in the basket", new(0, .45f, 0), parent: basket.Transform);
            winch.coil = crank.Add<BaseProp>();
            winch.lineRenderer = AddRope(basket);
            winch.stringStart = AddMarker("Branch", new(-3.05f, 5.25f, .75f));
            winch.hookTop = basket.AddChild("Handle", new(0, 2.9f, 0)).Transform;
            winch.Duration = 1.8f;
        });
    }

    void AddSlide()
    {
        var slide = Add<SlideSystem_TH>(name: "Way down the slide");
        camp.slide = slide;
        slide.path = slide.Add<WayPath>(path =>
        {
            path.points = [.. OakSlide.Points.Select(point => point * ToyScale)];
            path.modes = CreateSlideModes();
        });
        slide.startSlidePoint = AddMarker("Begin of the slide", OakSlide.Points[0] * ToyScale, yaw: 90);
        camp.slideTopPoint = AddSeat<AttachPoint>("On the slide", OakSlide.Points[3] * ToyScale, yaw: 90);
        camp.slideDoor = AddDoor("Slide door", OakTree.SlideDoorOpening, new(0xD9573B));
        // Opened any further, the door would hide the deck.
        camp.slideDoor.openRotation = new(0, 94, 0);
        var seatPosition = GetPlaceBehind(OakTree.SlideDoorOpening, new(0, .1f, 1.1f));
        camp.slideAttachPoint = AddSeat<AttachPoint>("Seat behind the door", seatPosition, yaw: 150);
    }

    // Returns one mode for each end of the slide's curves.
    static WayPath.PathControlPointMode[] CreateSlideModes()
    {
        const int PointsPerCurve = 3;
        return new WayPath.PathControlPointMode[OakSlide.Points.Length / PointsPerCurve + 1];
    }

    void AddHollowTree()
    {
        camp.smallTreeDoor = AddDoor("Tree door", HollowTree.Opening, new(0x7DA14A));
        // Further to the left, the open door would hide the waving hand.
        var childPosition = GetPlaceBehind(HollowTree.Opening, new(.4f, 0, 1));
        camp.smallTreeAttachPoint = AddAttachPoint("In the hollow tree", childPosition);
    }

    /// <summary>Returns a position behind a doorway.</summary>
    /// <param name="offset">Offset from the middle of the threshold, in toy units.</param>
    Vector3 GetPlaceBehind(DoorOpening opening, Vector3 offset) =>
        new Vector3(opening.Left + opening.Width / 2 + offset.X, opening.Bottom + offset.Y, OakTree.HutFrontZ + offset.Z) * ToyScale;

    AttachPoint AddAttachPoint(string name, Vector3 position, float yaw = FacingCamera, Transform? parent = null) =>
        AddSeat<AttachPoint>(name, position, yaw, triggersSit: false, parent: parent);

    PassageDoor AddDoor(string name, DoorOpening opening, Colour colour)
    {
        var hinge = AddToyRoot(name, new Vector3(opening.Left, opening.Bottom, OakTree.HutFrontZ - .12f) * ToyScale);
        hinge.AddRenderer(CampsiteToys.CreateDoor(opening, colour));
        hinge.AddTouchArea(new Vector3(opening.Width, opening.Height, .3f), new(opening.Width / 2, opening.Height / 2, -.1f));
        return hinge.Add<PassageDoor>(door =>
        {
            door.swingingTransform = hinge.Transform;
            door.openRotation = new(0, 128, 0);
            door.openSound = SFX.default_mobbi_door_open;
            door.closeSound = SFX.default_mobbi_door_close;
        });
    }

    void AddCampfire()
    {
        var hearth = AddToyRoot("Campfire", fire);
        hearth.Transform.LocalScale = new(1.2f);
        hearth.AddRenderer(CampsiteToys.Campfire);
        hearth.AddTouchArea(new Vector3(2.6f, 1.5f, 2.2f), new(0, .7f, 0));
        camp.campfire = hearth.Add<CampFireSystem>(campfire =>
        {
            var flamePlace = hearth.AddChild("Flame place").Transform;
            campfire.flame = Add(new Flame { Range = 12 }, new(0, .3f, 0), parent: flamePlace).Require<Flicker>();
            campfire.smokeParticleSystem = Add(ParticleEffect.Smoke, new(0, 1.4f, .2f), scale: .6f, parent: hearth.Transform)
                .Require<ParticleSystem>();
            campfire.potCookPoint = AddAttachPoint("Place on the fire", new(0, 1.35f, -.1f), yaw: 20, hearth.Transform);
        });
    }

    void AddKettle()
    {
        var kettle = Add(Toy.Kettle(new(0x3F7FBF)), new(.25f, 0, -1.5f), yaw: 20, scale: .85f);
        camp.kettle = AddProp(kettle, HoldPosition.None);
        camp.kettle.AddAttachPoint(camp.campfire.PotCookPoint);
    }

    /// <summary>Adds the stump on which the mug stands, and the prefab for new mugs.</summary>
    void AddMugs()
    {
        Add(Toy.Stump(), new(-3.75f, 0, -1.35f), scale: .8f).AddTapResponse(sound: "sfx_wood_knock");
        camp.MugPlacePoint = AddMarker("Place of the mug", new(-3.75f, .36f, -1.4f), yaw: 20);
        var mug = MakeTemplate(Add(Toy.Mug(new(0xE8574A), Palette.Cocoa)));
        // The collider is larger than the mug, which would be hard to touch for small children.
        mug.AddTouchArea(.6f, new(0, .4f, 0));
        mug.Add<Drink>(static drink => drink.numDrinksRequiredToConsume = 2);
        camp.MugTemplate = AddProp(mug, HoldPosition.LeftHand);
    }

    void AddMusic()
    {
        var music = Add<CampMusic>(name: "Music");
        camp.music = music;
        Add(Toy.Log(length: 3), new(2.75f, 0, 1.25f), yaw: 8).AddTapResponse(sound: "sfx_wood_knock");
        music.radio = AddProp(Add(Toy.Radio(new(0xD9473B)), new(2.55f, .42f, 1.2f), yaw: 10), HoldPosition.None);
        music.radioMusicalNotes = AddBurst(Radios.Notes, new(0, 1.4f, 0), music.radio.Transform, scale: .7f);
        var guitar = Add(Toy.Guitar(Palette.Honey), new(-2.95f, 0, -1.7f), yaw: 14, scale: 1.15f);
        guitar.Add<Guitar>();
        music.guitar = AddProp(guitar, HoldPosition.BothHands);
        music.guitar.AddAttachPoints(camp.figs.Select(static figure => figure.GuitarHoldPoint));
    }

    void AddBridge()
    {
        Vector3 position = new(4, .5f, -1.15f);
        AddToyRoot("Brook", position with { Y = .01f }).AddRenderer(CampsiteToys.Brook);
        AddToyRoot("Posts", position).AddRenderer(CampsiteToys.BridgePosts);
        var bridge = AddToyRoot("Bridge", position);
        bridge.AddRenderer(CampsiteToys.Bridge);
        bridge.AddTouchArea(new Vector3(5, .9f, 2));
        camp.bridge = bridge.Add<SpinningBridge>(spinningBridge => spinningBridge.bridgeAttachPoint =
            AddAttachPoint("Place on the bridge", new(0, .14f, 0), parent: bridge.Transform));
        var attachPoint = camp.bridge.bridgeAttachPoint;
        attachPoint.snapDistance = .15f;
        foreach (var figure in camp.figs) figure.AddAttachPoint(attachPoint);
    }

    void AddHunt()
    {
        var hunt = Add<SquirrelHunt>(name: "Hunt");
        camp.hunt = hunt;
        var treeTop = AddAttachPoint("On the small tree", new(4.05f, 3.72f, 2.1f));
        var stumpTop = AddAttachPoint("On the stump", new(2.2f, .44f, -1.8f));
        var deckEdge = AddAttachPoint("On the deck", new(-2.12f, OakTree.DeckHeight * ToyScale, 1.7f));
        hunt.squirrelAttachPoints = [treeTop, stumpTop, deckEdge];
        // With the default distance, this low spot would be out of reach for figures that are dragged along the ground.
        stumpTop.snapDistance = .17f;
        Add(Toy.Stump(), new(2.2f, 0, -1.8f)).AddTapResponse(sound: "sfx_wood_knock");
        foreach (var figure in camp.figs) figure.AddAttachPoints(hunt.squirrelAttachPoints);
        hunt.squirrel = Add(Toy.Animal("squirrel"), scale: 1.5f).Add<Squirrel_EATH>(squirrel =>
        {
            squirrel.figs = camp.figs;
            squirrel.draggingPlane = new(0, 0, DragZ);
        });
        hunt.confetti = AddConfettiCannons();
    }

    void AddFireflies()
    {
        var swarm = Add<FireFliesController>(new(0, 3.4f, -1.5f), name: "Fireflies");
        swarm.box = new(12, 4.5f, 1.5f);
        swarm.numFlies = 12;
        var fly = MakeTemplate(Add("Firefly"));
        fly.AddTouchArea(8f);
        swarm.flyTemplate = fly.Add<FireFly>(firefly =>
        {
            firefly.visual = fly.AddRenderer(ParticleArt.Glow, new Vector2(20));
            firefly.shineSeconds = 3;
        });
        swarm.flyTemplate.visual.Colour = new(1, .93f, .42f);
    }

    static BaseProp AddProp(SceneObject sceneObject, HoldPosition holdPosition) => sceneObject.Add<BaseProp>(prop =>
    {
        prop.holdPosition = holdPosition;
        prop.draggingPlane = new(0, 0, DragZ);
        prop.groundLevel = .02f;
    });
}
