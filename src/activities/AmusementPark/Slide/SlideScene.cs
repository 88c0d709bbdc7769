using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>A fresh morning: a wide plate, a strip of bricks, two kids who want to slide, and a pale ferris wheel behind.</summary>
sealed class SlideScene : ParkPlace
{
    // Loose bricks are two pegs deep, and have room between the plate and the kids.
    const float KidsDepth = -3.5f;
    const float LooseDepth = -2.05f;

    static readonly Colour mint = new(0x25C4A0);
    static readonly Colour azure = new(0x2B93EE);
    static readonly Colour sun = new(0xFFC01E);
    static readonly Colour coral = new(0xFF5E50);

    BYOSlideSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 5.2f, -15.2f), new(0, 2.6f, 0));
        SetSoundscape("fairground", around: "fair");
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x74C2F4), SkyMiddle = new(0xB9E5FA), SkyBottom = new(0xF1FBF4), FogColour = new(0xDDF3F4),
        };
        Add(new LandBackdrop(Pattern.Grass(new(0xA8E0B0)), Skyline.Hills(new(0xB9E6D4), new(0xC9EEE4))) { Back = 24 });
        game = AddController<BYOSlideSceneController>();
        AddBuilding();
        AddMenu();
        AddKids();
        AddGuests();
        Wheel();
        AddSun(new(-8.6f, 4.1f, 13), .9f);
        AddCloud(new(-1, 4.4f, 14), 1.3f, 16);
        AddCloud(new(9, 4.2f, 15), 1, 16);
        game.train = AddTrain(new(0, 0, 6), Palette.Poppy, 1);
    }

    void AddBuilding()
    {
        var building = game.building = Add<BrickBuilding>(name: "Building").WithSounds();
        building.looseDepth = LooseDepth;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var shape = BrickShape.Block(12, 1, depth: 3);
        var plate = Make<KiroBrick>(shape, new(0xFFA63D));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
    }

    void AddMenu()
    {
        var canvas = game.cloudDispenserCanvas = AddCanvas("Menu", new(1280, 720), distance: 4);
        Colour[] colours = [azure, sun, coral, mint];
        var menu = game.Menu = new(canvas.Rect, MakeBrick) { Colour = new(0xEAF8FF) };
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
        [
            new(BrickShape.Block(2), colours),
            new(SlideToys.Slide(4, 4, true), [coral, sun, azure]), new(BrickShape.Block(4), [sun, mint, azure]),
            new(SlideToys.Slide(4, 4, false), [azure, coral, sun]), new(BrickShape.Block(2, 4), [mint, coral, azure]),
            new(SlideToys.Slide(3, 2, true), [sun, azure, coral]), new(SlideToys.Slide(3, 2, false), [mint, sun, coral]),
            new(SlideToys.Flag, [azure, sun, coral]),
        ], slots: 8);
        var flags = (AlternatingColorBrickUIElement)menu.Buttons[^1];
        flags.brickImages = [.. flags.brickColors.Select(SlideToys.FlagPicture)];
        foreach (var button in menu.Buttons)
        {
            button.dropSound = "brick_drop";
            button.pullSound = "brick_drop";
            button.promptSound = "default_prompt";
            button.wobbleMagnitude = 12;
        }
        var vacuum = menu.AddVacuum(game.building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += game.building.ClickedOnHoover;
        game.firstBrickDispenserTransform = Mark("First brick", new(-4.3f, 1.4f, -2.4f));
        game.firstBrickPosition = Mark("Where the first brick goes", new(0, .8f, 0));
    }

    KiroBrick MakeBrick(BrickShape shape, Colour colour)
    {
        if (shape == SlideToys.Flag) return MakeFlag(colour);
        return SlideToys.IsSlide(shape, out bool isRight) ? MakeSlide(shape, colour, isRight) : Make<KiroBrick>(shape, colour);
    }

    T Make<T>(BrickShape shape, Colour colour) where T : KiroBrick, new()
    {
        var brick = Add(new BuildingBrick<T>(shape, colour)).Require<T>();
        // No finger takes it out of the picture.
        brick.leftWallPos = -6.6f;
        brick.rightWallPos = 6.6f;
        if (shape.Pegs.Count > 0) shape.AddPlaces(brick);
        return brick;
    }

    KiroBrick MakeFlag(Colour colour)
    {
        var brick = Make<KiroBrick>(SlideToys.Flag, colour);
        var pole = brick.Object.AddPart("Pole", SlideToys.Pole, new(0, SlideToys.Flag.Height, 0));
        var cloth = pole.AddPart("Cloth", SlideToys.Cloth);
        pole.Touchable(new Vector3(1.2f, 1.9f, .3f), new(.5f, .95f, 0));
        brick.Add<BYOSFlag>(flag => (flag.flagBrick, flag.cloth) = (brick, cloth.Transform));
        return brick;
    }

    KiroBrick MakeSlide(BrickShape shape, Colour colour, bool isRight)
    {
        var slide = Make<BYOSlideBrick>(shape, colour);
        float way = isRight ? 1 : -1;
        float half = shape.Size.X / 2;
        float height = shape.Height;
        slide.isRightSlide = isRight;
        var seat = slide.Object.AddChild("Seat", new(way * (-half + Grid.PegSpacing / 2), height, 0),
            new(0, way * 90, 0)).Add<SlideAttachPoint>();
        seat.slide = slide;
        seat.shouldTriggerSit = true;
        seat.snapDistance = .12f;
        slide.attachpoints.Add(seat);
        slide.animationPoints =
        [
            Point(-half + Grid.PegSpacing, height + .1f, .25f, jumps: true), Point(.1f, height * .55f + .15f, .35f), Point(half, .4f, .35f),
        ];
        return slide;

        BYOSlideAnimationPoint Point(float x, float y, float seconds, bool jumps = false) =>
            slide.Object.AddChild("Way", new(way * x, y, 0)).Add<BYOSlideAnimationPoint>(point =>
            {
                point.animationTime = seconds;
                point.isJumpingPoint = jumps;
                if (jumps) point.movementCurve = new((0, 0), (.5f, .35f), (1, 0));
            });
    }

    void AddKids()
    {
        foreach (var (appearance, x) in new[] { (Characters.Zuri, -3.4f), (Characters.Leo, 3.2f) })
        {
            var person = Add(Toy.Person(appearance), new(x, 0, KidsDepth), yaw: FacingCamera);
            person.Add<BalloonHoldingBehavior>();
            // A brick is larger than the kid.
            person.Add<BrickGuest>().holdingBrick = person.AddChild("Brick in its arms", new(0, .6f, 2.5f)).Transform;
            game.kids.Add(person.WithFigure<BYOTottle>());
        }
    }

    void AddGuests()
    {
        game.photographerEntryPoint = Mark("Where photos are taken", new(4.9f, 0, -2.6f));
        game.photographerExitPoint = Mark("Where the photographer waits", new(10, 0, -2.6f));
        game.photographer = AddPhotographer(new(10, 0, -2.6f), this.AddPhotoCamera(new(0, 3, -10), new(0, 1.6f, 0)), AddPortraitCamera());
        game.sellerEntryPoint = Mark("Where balloons are sold", new(-4.5f, 0, -2.9f));
        game.sellerExitPoint = Mark("Where the seller waits", new(-10, 0, -2.8f));
        game.seller = AddSeller(new(-10, 0, -2.8f), [.. game.kids.SelectMany(HandsOf)], KidsDepth);
    }

    // Of the first kid, wherever it is.
    Camera AddPortraitCamera()
    {
        var kid = game.kids[0].Transform;
        var lens = this.AddPhotoCamera(kid.Position + new Vector3(.6f, 1.4f, -4.2f), kid.Position + new Vector3(0, .95f, 0));
        lens.Add<AP_SnapHappyFollowCam>(it => it.target = kid);
        return lens;
    }

    void Wheel()
    {
        var toy = Add(Toy.FerrisWheel(new(0xBFE3F2)), new(5.6f, 0, 11), scale: 1);
        toy.Require<Animator>().IsEnabled = false;
        var gear = toy.AddChild("Drive gear", new(-3.4f, 1.5f, 1.5f));
        Add(Toy.Gear(new(0xD6ECF4), 12), new(0, -1.29f, 0), parent: gear.Transform).Untouchable().Get<Animator>()?.Remove();
        var seats = toy.Points();
        game.ferrisWheel = toy.Add<AmusementPark_FerrisWheel>(it =>
        {
            it.rotatingTransform = toy.Require<RiggedModelRenderer>()[Joint.Rotor]!;
            it.carriages = [.. it.rotatingTransform.Children];
            it.driveGear = gear.Transform;
            it.spots = seats;
        });
        for (int i = 0; i < 2; i++)
        {
            var rider = AddFigure<MobbiTottle>(i == 0 ? Characters.Mei : Characters.Grandfather);
            rider.Object.Untouchable();
            seats[i * 3].attachedItem = rider;
        }
    }
}
