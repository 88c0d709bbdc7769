using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Sub-scene for building slides: a base plate in front of a Ferris wheel, a menu of bricks, and two kids who slide.</summary>
sealed class SlideScene : ParkSubScene
{
    // Z coordinate at which the children walk. Loose bricks, which are two pegs deep, fit between the children and the base plate.
    const float KidsZ = -3.5f;
    const float LooseBricksZ = -2.05f;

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
        SlideBricks bricks = new(this);
        AddBuilding(bricks);
        new SlideMenuBuilder(this, game, bricks).Build();
        AddKids();
        AddPhotographerAndSeller();
        game.ferrisWheel = new FerrisWheelBuilder(this).Build();
        this.AddSun(new(-8.6f, 4.1f, 13), size: .9f);
        this.AddCloud(new(-1, 4.4f, 14), size: 1.3f, maxX: 22);
        this.AddCloud(new(9, 4.2f, 15), size: 1, maxX: 22);
        game.train = this.AddTrain(new(0, 0, 6), Palette.Poppy, size: 1);
    }

    void AddBuilding(SlideBricks bricks)
    {
        var building = Add<BrickBuilding>(name: "Building").WithSounds();
        game.building = building;
        building.looseDepth = LooseBricksZ;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var plate = bricks.MakeBrick<KiroBrick>(BrickShape.Brick(width: 12, layers: 1, depth: 3), new(0xFFA63D));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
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
        var tottleBrick = person.Add<TottleBrick>();
        // The brick is held farther from the body than usual, because it is larger than the child.
        tottleBrick.holdingBrick = person.AddChild("Brick hold point", new(0, .6f, 2.5f)).Transform;
        game.kids.Add(person.AddFigure<BYOTottle>());
    }

    void AddPhotographerAndSeller()
    {
        Vector3 photographerExit = new(10, 0, -2.6f);
        Vector3 sellerExit = new(-10, 0, -2.8f);
        game.photographerEntryPoint = AddMarker("Photographer entry point", new(4.9f, 0, -2.6f));
        game.photographerExitPoint = AddMarker("Photographer exit point", photographerExit);
        var overviewCamera = this.AddPhotoCamera(new(0, 3, -10), new(0, 1.6f, 0));
        game.photographer = AddPhotographer(photographerExit, overviewCamera, AddPortraitCamera());
        game.sellerEntryPoint = AddMarker("Balloon seller entry point", new(-4.5f, 0, -2.9f));
        game.sellerExitPoint = AddMarker("Balloon seller exit point", sellerExit);
        game.seller = this.AddSeller(sellerExit, [.. game.kids.SelectMany(GetHands)], depth: KidsZ);
    }

    // Adds a camera that follows the first child, for the photographer's portraits.
    Camera AddPortraitCamera()
    {
        var kid = game.kids[0].Transform;
        var camera = this.AddPhotoCamera(kid.Position + new Vector3(.6f, 1.4f, -4.2f), kid.Position + new Vector3(0, .95f, 0));
        camera.Add<AP_SnapHappyFollowCam>(follower => follower.target = kid);
        return camera;
    }
}
