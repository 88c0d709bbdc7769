using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Campfire sub-scene at sunset: an old oak with a deck and a slide, a campfire below it, and fireflies.</summary>
sealed class EatScene : TreehouseSubScene
{
    /// <summary>Z coordinate of the drag plane for figures and props.</summary>
    public const float DragZ = -1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Sunset;
        LookFrom(new(0, 4.4f, -12), new(0, 2.55f, .6f));
        SetSoundscape(tune: null, ambience: "night");
        var camp = AddController<SceneController_EATH>();
        AddTrees();
        camp.figs.AddRange(Campers.AddTo(this));
        Campers.AddStool(this, camp.figs);
        AddLarder(camp);
        AddSlide(camp);
        AddHollowTree(camp);
        camp.campfire = Campfire.AddTo(this);
        camp.kettle = Campfire.AddKettle(this, camp.campfire);
        AddMugs(camp);
        camp.music = MusicalProps.AddTo(this, camp.figs);
        camp.bridge = Brook.AddTo(this, camp.figs);
        camp.hunt = AddHunt(camp.figs);
        Fireflies.AddTo(this);
    }

    void AddTrees()
    {
        Add(new LandBackdrop(Pattern.Plain(new(0xD9A75C)), Skyline.Trees(new(0xC98A55), new(0xE6B27C))));
        AddToyRoot("Oak").AddRenderer(OakTree.Model);
        // Prevents swipes that begin in the open huts from changing the sub-scene.
        Add("Air in the huts", new(-2.6f, 3.6f, 2.6f)).AddTouchArea(new Vector3(5.3f, 2, .1f)).Add<PlayingField>();
        AddToyRoot("Slide").AddRenderer(OakSlide.Model);
        AddToyRoot("Small tree").AddRenderer(HollowTree.Model);
    }

    void AddLarder(SceneController_EATH camp)
    {
        camp.larder = LarderPrefab.AddTo(this);
        camp.larder.winch = BasketWinch.AddTo(this);
        var barrow = Add(Toy.Wheelbarrow(new(0x3E8E7E), Palette.Cocoa), new(-4.75f, 0, -.55f), yaw: 14);
        camp.wheelBarrowTouch = barrow.Add<BaseProp>();
        camp.larder.wheelBarrowAttachPoint = AddAttachPoint("Wheelbarrow attach point", new(0, 1.5f, 0), parent: barrow.Transform);
    }

    void AddSlide(SceneController_EATH camp)
    {
        var slide = Add<SlideSystem_TH>(name: "Way down the slide");
        camp.slide = slide;
        slide.path = slide.Add<WayPath>(path =>
        {
            path.points = [.. OakSlide.Points.Select(point => point * ToyScale)];
            path.modes = OakSlide.CreatePathModes();
        });
        slide.startSlidePoint = AddMarker("Slide start point", OakSlide.Top * ToyScale, yaw: 90);
        camp.slideTopPoint = AddAttachPoint<AttachPoint>("Slide attach point", OakSlide.FigurePoint * ToyScale, yaw: 90);
        camp.slideDoor = CampDoors.Add(this, "Slide door", OakTree.SlideDoorOpening, new(0xD9573B));
        // Opened any further, the door would hide the deck.
        camp.slideDoor.openRotation = new(0, 94, 0);
        var seatPosition = CampDoors.GetPlaceBehind(OakTree.SlideDoorOpening, new(0, .1f, 1.1f));
        camp.slideAttachPoint = AddAttachPoint<AttachPoint>("Slide door seat", seatPosition, yaw: 150);
    }

    void AddHollowTree(SceneController_EATH camp)
    {
        camp.smallTreeDoor = CampDoors.Add(this, "Tree door", HollowTree.Opening, new(0x7DA14A));
        // Further to the left, the open door would hide the waving hand.
        var childPosition = CampDoors.GetPlaceBehind(HollowTree.Opening, new(.4f, 0, 1));
        camp.smallTreeAttachPoint = AddAttachPoint("Hollow tree attach point", childPosition);
    }

    /// <summary>Adds the tree stump that the mug stands on, and the prefab for new mugs.</summary>
    void AddMugs(SceneController_EATH camp)
    {
        Add(Toy.Stump(), new(-3.75f, 0, -1.35f), scale: .8f).AddTapResponse(sound: "sfx_wood_knock");
        camp.MugPlacePoint = AddMarker("Mug position", new(-3.75f, .36f, -1.4f), yaw: 20);
        var mug = MakeTemplate(Add(Toy.Mug(new(0xE8574A), Palette.Cocoa)));
        // The collider is larger than the mug, which would be hard to touch for small children.
        mug.AddTouchArea(.6f, new(0, .4f, 0));
        mug.Add<Drink>(static drink => drink.numDrinksRequiredToConsume = 2);
        camp.MugTemplate = AddProp(mug, HoldPosition.LeftHand);
    }

    SquirrelHunt AddHunt(List<Tottle_TH> figures)
    {
        var hunt = Add<SquirrelHunt>(name: "Hunt");
        var treeTop = AddAttachPoint("Small tree attach point", new(4.05f, 3.72f, 2.1f));
        var stumpTop = AddAttachPoint("Stump attach point", new(2.2f, .44f, -1.8f));
        var deckEdge = AddAttachPoint("Deck attach point", new(-2.12f, OakTree.DeckHeight * ToyScale, 1.7f));
        hunt.squirrelAttachPoints = [treeTop, stumpTop, deckEdge];
        Add(Toy.Stump(), new(2.2f, 0, -1.8f)).AddTapResponse(sound: "sfx_wood_knock");
        foreach (var figure in figures) figure.AddAttachPoints(hunt.squirrelAttachPoints);
        hunt.squirrel = Add(Toy.Animal("squirrel"), scale: 1.5f).Add<Squirrel_EATH>(squirrel =>
        {
            squirrel.figs = figures;
            squirrel.draggingPlane = new(0, 0, DragZ);
        });
        hunt.confetti = AddConfettiCannons();
        return hunt;
    }

    /// <summary>Adds an attach point for a figure or a prop.</summary>
    public AttachPoint AddAttachPoint(string name, Vector3 position, float yaw = FacingCamera, Transform? parent = null) =>
        AddAttachPoint<AttachPoint>(name, position, yaw, isSeat: false, parent: parent);

    /// <summary>Turns an object into a prop that the player can drag and figures can hold.</summary>
    /// <param name="holdPosition">How figures hold the prop.</param>
    public static BaseProp AddProp(SceneObject sceneObject, HoldPosition holdPosition) => sceneObject.Add<BaseProp>(prop =>
    {
        prop.holdPosition = holdPosition;
        prop.draggingPlane = new(0, 0, DragZ);
        prop.groundLevel = .02f;
    });
}
