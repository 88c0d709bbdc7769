using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Scene with a base plate in front of a Ferris wheel, a menu of bricks, and two children who slide.</summary>
sealed class SlideScene : ParkPlace
{
    // Z coordinate at which the children walk. Loose bricks, which are two pegs deep, fit between the children and the base plate.
    const float KidsZ = -3.5f;
    const float LooseBricksZ = -2.05f;

    static readonly Colour mint = new(0x25C4A0);
    static readonly Colour azure = new(0x2B93EE);
    static readonly Colour sun = new(0xFFC01E);
    static readonly Colour coral = new(0xFF5E50);

    BYOSlideSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 5.2f, -15.2f), new(0, 2.6f, 0));
        SetSoundscape("fairground", ambience: "fair");
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x74C2F4), SkyMiddle = new(0xB9E5FA), SkyBottom = new(0xF1FBF4), FogColour = new(0xDDF3F4),
        };
        Add(new LandBackdrop(Pattern.Grass(new(0xA8E0B0)), Skyline.Hills(new(0xB9E6D4), new(0xC9EEE4))) { BackZ = 24 });
        game = AddController<BYOSlideSceneController>();
        AddBuilding();
        AddMenu();
        AddKids();
        AddPhotographerAndSeller();
        AddFerrisWheel();
        AddSun(new(-8.6f, 4.1f, 13), size: .9f);
        AddCloud(new(-1, 4.4f, 14), size: 1.3f, maxX: 16);
        AddCloud(new(9, 4.2f, 15), size: 1, maxX: 16);
        game.train = AddTrain(new(0, 0, 6), Palette.Poppy, size: 1);
    }

    void AddBuilding()
    {
        var building = Add<BrickBuilding>(name: "Building").WithSounds();
        game.building = building;
        building.looseDepth = LooseBricksZ;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var plate = MakeBrick<KiroBrick>(BrickShape.Brick(width: 12, layers: 1, depth: 3), new(0xFFA63D));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
    }

    void AddMenu()
    {
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 4);
        game.cloudDispenserCanvas = canvas;
        Colour[] colours = [azure, sun, coral, mint];
        var menu = new BrickMenu(canvas.Rect, MakeBrick) { Colour = new(0xEAF8FF) };
        game.Menu = menu;
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
        [
            new(BrickShape.Brick(2), colours),
            new(SlideDesign.HighRight.Shape, [coral, sun, azure]),
            new(BrickShape.Brick(4), [sun, mint, azure]),
            new(SlideDesign.HighLeft.Shape, [azure, coral, sun]),
            new(BrickShape.Brick(width: 2, layers: 4), [mint, coral, azure]),
            new(SlideDesign.LowRight.Shape, [sun, azure, coral]),
            new(SlideDesign.LowLeft.Shape, [mint, sun, coral]),
            new(SlideToys.Flag, [azure, sun, coral]),
        ], slots: 8);
        // The last button is that of the flag.
        SetUpFlagButton((AlternatingColorBrickUIElement)menu.Buttons[^1]);
        foreach (var button in menu.Buttons) SetUpResponses(button);
        AddVacuum();
        game.firstBrickDispenserTransform = AddMarker("First brick", new(-4.3f, 1.4f, -2.4f));
        game.firstBrickPosition = AddMarker("Where the first brick goes", new(0, .8f, 0));
    }

    static void SetUpFlagButton(AlternatingColorBrickUIElement button) =>
        button.brickImages = [.. button.brickColors.Select(SlideToys.CreateFlagPicture)];

    static void SetUpResponses(BrickUIElement button)
    {
        button.dropSound = "brick_drop";
        button.pullSound = "brick_drop";
        button.promptSound = "default_prompt";
        button.wobbleMagnitude = 12;
    }

    void AddVacuum()
    {
        var vacuum = game.Menu.AddVacuum(game.building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += game.building.ClickedOnHoover;
    }

    KiroBrick MakeBrick(BrickShape shape, Colour colour)
    {
        if (shape == SlideToys.Flag) return MakeFlag(colour);
        if (SlideDesign.Find(shape) is { } slide) return MakeSlide(slide, colour);
        return MakeBrick<KiroBrick>(shape, colour);
    }

    T MakeBrick<T>(BrickShape shape, Colour colour) where T : KiroBrick, new()
    {
        var brick = Add(new BuildingBrick<T>(shape, colour)).Require<T>();
        // The limits keep dragged bricks within the view.
        brick.leftWallPos = -6.6f;
        brick.rightWallPos = 6.6f;
        if (shape.Pegs.Count > 0) shape.AddAttachPoints(brick);
        return brick;
    }

    KiroBrick MakeFlag(Colour colour)
    {
        var brick = MakeBrick<KiroBrick>(SlideToys.Flag, colour);
        var pole = brick.Object.AddPart("Pole", SlideToys.Pole, new(0, SlideToys.Flag.Height, 0));
        var cloth = pole.AddPart("Cloth", SlideToys.Cloth);
        pole.AddTouchArea(new Vector3(1.2f, 1.9f, .3f), new(.5f, .95f, 0));
        brick.Add<BYOSFlag>(flag =>
        {
            flag.flagBrick = brick;
            flag.cloth = cloth.Transform;
        });
        return brick;
    }

    KiroBrick MakeSlide(SlideDesign design, Colour colour)
    {
        var shape = design.Shape;
        var slide = MakeBrick<BYOSlideBrick>(shape, colour);
        slide.isRightSlide = design.IsRight;
        AddSlideSeat(slide, shape);
        float halfWidth = shape.Size.X / 2;
        float height = shape.Height;
        slide.animationPoints =
        [
            AddPathPoint(slide, -halfWidth + Grid.PegSpacing, height + .1f, seconds: .25f, isJump: true),
            AddPathPoint(slide, .1f, height * .55f + .15f, seconds: .35f),
            AddPathPoint(slide, halfWidth, .4f, seconds: .35f),
        ];
        return slide;
    }

    // Returns 1 for a slide that leads down to the right, and -1 for one to the left.
    static float GetDirection(BYOSlideBrick slide) => slide.isRightSlide ? 1 : -1;

    static void AddSlideSeat(BYOSlideBrick slide, BrickShape shape)
    {
        float direction = GetDirection(slide);
        float halfWidth = shape.Size.X / 2;
        Vector3 seatPosition = new(direction * (-halfWidth + Grid.PegSpacing / 2), shape.Height, 0);
        var seat = slide.Object.AddChild("Seat", seatPosition, new(0, direction * 90, 0)).Add<SlideAttachPoint>();
        seat.slide = slide;
        seat.shouldTriggerSit = true;
        seat.snapDistance = .12f;
        slide.attachpoints.Add(seat);
    }

    /// <summary>Adds a point to the path of a child down a slide.</summary>
    /// <param name="x">Distance from the centre of the slide in the direction in which the slide leads down, in units.</param>
    /// <param name="seconds">Duration of the movement to this point, in seconds.</param>
    static BYOSlideAnimationPoint AddPathPoint(BYOSlideBrick slide, float x, float y, float seconds, bool isJump = false)
    {
        var sceneObject = slide.Object.AddChild("Way", new(GetDirection(slide) * x, y, 0));
        return sceneObject.Add<BYOSlideAnimationPoint>(point =>
        {
            point.animationTime = seconds;
            point.isJumpingPoint = isJump;
            if (isJump) point.movementCurve = new((0, 0), (.5f, .35f), (1, 0));
        });
    }

    void AddKids()
    {
        AddKid(Characters.Zuri, x: -3.4f);
        AddKid(Characters.Leo, x: 3.2f);
    }

    void AddKid(Appearance appearance, float x)
    {
        var person = Add(Toy.Person(appearance), new(x, 0, KidsZ), yaw: FacingCamera);
        person.Add<BalloonHoldingBehavior>();
        var guest = person.Add<BrickGuest>();
        // The brick is held farther from the body than usual, because it is larger than the child.
        guest.holdingBrick = person.AddChild("Brick in its arms", new(0, .6f, 2.5f)).Transform;
        game.kids.Add(person.AddFigure<BYOTottle>());
    }

    void AddPhotographerAndSeller()
    {
        Vector3 photographerExit = new(10, 0, -2.6f);
        Vector3 sellerExit = new(-10, 0, -2.8f);
        game.photographerEntryPoint = AddMarker("Where photos are taken", new(4.9f, 0, -2.6f));
        game.photographerExitPoint = AddMarker("Where the photographer waits", photographerExit);
        var overviewCamera = this.AddPhotoCamera(new(0, 3, -10), new(0, 1.6f, 0));
        game.photographer = AddPhotographer(photographerExit, overviewCamera, AddPortraitCamera());
        game.sellerEntryPoint = AddMarker("Where balloons are sold", new(-4.5f, 0, -2.9f));
        game.sellerExitPoint = AddMarker("Where the seller waits", sellerExit);
        game.seller = AddSeller(sellerExit, [.. game.kids.SelectMany(GetHands)], depth: KidsZ);
    }

    // Adds a camera that follows the first child, for the photographer's portraits.
    Camera AddPortraitCamera()
    {
        var kid = game.kids[0].Transform;
        var camera = this.AddPhotoCamera(kid.Position + new Vector3(.6f, 1.4f, -4.2f), kid.Position + new Vector3(0, .95f, 0));
        camera.Add<AP_SnapHappyFollowCam>(follower => follower.target = kid);
        return camera;
    }

    void AddFerrisWheel()
    {
        var toy = Add(Toy.FerrisWheel(new(0xBFE3F2)), new(5.6f, 0, 11), scale: 1);
        toy.Require<Animator>().IsEnabled = false;
        var driveGear = AddDriveGear(toy);
        var seats = toy.AddAttachPoints();
        game.ferrisWheel = toy.Add<AmusementPark_FerrisWheel>(wheel =>
        {
            wheel.rotatingTransform = toy.Require<RiggedModelRenderer>()[Joint.Rotor]!;
            wheel.carriages = [.. wheel.rotatingTransform.Children];
            wheel.driveGear = driveGear;
            wheel.spots = seats;
        });
        AddPassenger(Characters.Mei, seats[0]);
        AddPassenger(Characters.Grandfather, seats[3]);
    }

    Transform AddDriveGear(SceneObject ferrisWheel)
    {
        var gear = ferrisWheel.AddChild("Drive gear", new(-3.4f, 1.5f, 1.5f));
        var model = Add(Toy.Gear(new(0xD6ECF4), teeth: 12), new(0, -1.29f, 0), parent: gear.Transform).DisableColliders();
        model.Get<Animator>()?.Remove();
        return gear.Transform;
    }

    void AddPassenger(Appearance appearance, AttachPoint seat)
    {
        var passenger = AddFigure<MobbiTottle>(appearance);
        passenger.Object.DisableColliders();
        seat.attachedItem = passenger;
    }
}
