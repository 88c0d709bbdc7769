using Toybox.Toys.Animals;
using Toybox.Toys.Building;

namespace Mobbi.SummerAdventure;

/// <summary>Sub-scene of the river at noon, which brings bricks for building a home for a child's animals.</summary>
sealed class RiverScene : AdventureSubScene
{
    /// <summary>Z coordinate of the child and the animals, in front of the base plate.</summary>
    const float FriendsDepth = -2.55f;

    /// <summary>Z coordinate of loose bricks on the ground, between the figures and the base plate.</summary>
    const float LooseDepth = -1.6f;

    /// <summary>Z coordinate of the bricks that float on the river.</summary>
    const float WaterDepth = -4.7f;

    /// <summary>Z coordinate of the river's shore.</summary>
    const float ShoreZ = -3.4f;

    /// <summary>
    /// Height of the animals, in units. Equal to the child's height, because the seats on the bricks are sized for the child.
    /// </summary>
    public const float FriendHeight = 1.65f;

    RHSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 6.6f, -14.7f), new(0, 1.3f, -1));
        SetSoundscape("wander", ambience: "river");
        LightingZone.Lighting = LightingPresets.Noon;
        game = AddController<RHSceneController>();
        AddLand();
        AddRiver();
        AddBuilding();
        game.habitats = [.. Habitat.All.Select(CreatePack)];
        game.confettiCelebration = AddConfettiCannons();
        Camera childCamera = AddPhotoCamera(-4.6f);
        Camera animalCamera = AddPhotoCamera(4.5f);
        game.camera3Target = childCamera.Require<FollowCamera>();
        game.camera4Target = animalCamera.Require<FollowCamera>();
        AddSnapHappy(ViewSettings, new(-5.3f, 0, .7f), SA_SnapHappy.Position.Left,
            this.AddPhotoCamera(new(0, 3.4f, -11), new(0, 1.4f, 0)), childCamera, animalCamera);
    }

    void AddLand()
    {
        Add(new FloorPanel(Pattern.Sand(new(0xF7DFAE))) { FrontZ = ShoreZ / ToyScale, BackZ = 30 });
        Add(Skyline.Hills(new(0x9AD68C), new(0x8CCFC4)) with { Height = 1.15f }, new(0, -.2f, 15));
        Add(Toy.Waterfall(new(0xB9C3CC)), new(-3.4f, 0, 9.5f), scale: 2.3f).AddTapResponse(sound: "river_splash");
        AddPalm(-8.4f, 5, scale: 1.7f);
        AddPalm(8.3f, 6.5f, scale: 1.8f);
        AddPalm(6.2f, 9, scale: 1.5f);
        Scatter(Toy.BroadLeaf(), sound: "leaves_rustle", scale: 1.4f, (-6.3f, 3.2f), (1.6f, 8), (7.4f, 3.4f));
        AddSign();
    }

    void AddPalm(float x, float z, float scale) =>
        Add(Toy.Palm(), new(x, 0, z), yaw: x * 20, scale).AddTapResponse(sound: "leaves_rustle");

    void AddSign()
    {
        var sign = Add("Sign", new(4.6f, 0, 2.7f), new(0, 7, 0));
        sign.AddRenderer(RiverToys.Sign);
        game.inspirationalImageSign = sign.AddChild("Picture", new(0, RiverToys.PictureHeight, -.04f))
            .AddRenderer(Texture.FromDrawing(width: 1, height: 1, static _ => { }), RiverToys.PictureSize);
        sign.AddTouchArea(new Vector3(3, 2.2f, .3f), new(0, RiverToys.PictureHeight, 0));
        sign.AddTapResponse(sound: "sfx_wood_knock");
    }

    void AddRiver()
    {
        Add("Bank", new(0, 0, ShoreZ)).AddRenderer(RiverToys.CreateBank(new(0xE9C88E)));
        var river = Add<RHRiver>(name: "River");
        game.river = river;
        river.splashController = AddSplashes();
        this.AddRiver(-9, ShoreZ, new(0x8FD8C8), new(0x27C4D6), river.splashController);
        river.textureScroller = this.AddFoam(-7.1f, ShoreZ - .5f).Object;
        river.respawnPoint = AddMarker("Where bricks drift", new(0, -.45f, WaterDepth));
        river.timeoutPrefPos = AddMarker("Where the child looks", new(-.5f, 0, WaterDepth));
        Add("Reeds", new(-6.1f, 0, -3.75f)).AddRenderer(RiverToys.Reeds);
        Add("Reeds", new(6.4f, 0, -3.7f)).AddRenderer(RiverToys.Reeds);
        Add("Reeds", new(-7.2f, 0, -4.1f)).AddRenderer(RiverToys.Reeds);
    }

    void AddBuilding()
    {
        var building = Add<BrickBuilding>(name: "Building").WithSounds();
        game.building = building;
        building.looseDepth = LooseDepth;
        building.brickLimit = 36;
        var plate = AddBrick(BrickShape.Brick(width: 9, layers: 1), new(0x57BE6A));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        game.uiCanvas = AddCanvas("Buttons", new(1280, 720), distance: 4);
        var vacuum = new BrickMenu(game.uiCanvas.Rect, AddBrick).AddVacuum(building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += building.ClickedOnHoover;
        building.InvitationToPlayComplete = true;
    }

    RHHabitatPack CreatePack(Habitat habitat)
    {
        var pack = new RHHabitatPack { inspirationalImage = habitat.Draw() };
        var kid = Add(Toy.Person(habitat.Kid), new(-4.6f, 0, FriendsDepth), FacingCamera);
        pack.kid = AddFriendComponents<RHTottle>(kid);
        for (int i = 0; i < habitat.Animals.Length; i++) pack.animals.Add(AddAnimal(habitat.Animals[i], i));
        foreach (var part in habitat.Home) pack.spawnableBricks.Add(AddFloatingBrick(part));
        return pack;
    }

    /// <summary>Adds an animal of a habitat, next to the habitat's animals with a lower index.</summary>
    RHAnimal AddAnimal(string species, int index)
    {
        Vector3 position = new(4.3f + 1.35f * index, 0, FriendsDepth + .25f * index);
        float scale = FriendHeight / ToyScale / AnimalCatalogue.GetModel(species).RestBounds.Max.Y;
        return AddFriendComponents<RHAnimal>(Add(Toy.AnimalFigure(species), position, FacingCamera, scale));
    }

    /// <summary>Adds an inactive prefab of a brick that floats on the river.</summary>
    RHKiroBrick AddFloatingBrick(HomePart part)
    {
        var brick = AddBrick(part.Shape, part.Colour);
        AddRipples(brick);
        MakeTemplate(brick.Object);
        return brick;
    }

    void AddRipples(RHKiroBrick brick)
    {
        var ripples = brick.Object.AddChild("Rings").Add<BrickWaterParticles>();
        ripples.kiroBrick = brick;
        ripples.surfaceParticles = Add(ParticleEffect.Ripples, parent: ripples.Transform).Require<ParticleSystem>();
        // The ripples are larger than the brick, which covers the area below it.
        ripples.surfaceParticles.Shape = EmissionShape.Box(new(8, 4, 0));
    }

    static T AddFriendComponents<T>(SceneObject body) where T : RHTottle, new()
    {
        body.IsActive = false;
        body.Add<BrickGuest>();
        return body.AddFigure<T>();
    }

    RHKiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<RHKiroBrick>(shape, colour)).Require<RHKiroBrick>();
        // The limits keep the dragged brick on the screen.
        brick.leftWallPos = -5.6f;
        brick.rightWallPos = 5.6f;
        brick.dropSound = "brick_drop";
        if (shape.Pegs.Count > 0) shape.AddAttachPoints(brick);
        return brick;
    }

    /// <summary>Adds a camera that takes photos and can follow a figure.</summary>
    Camera AddPhotoCamera(float x)
    {
        var camera = this.AddPhotoCamera(new(x + .7f, 1.9f, FriendsDepth - 4.6f), new(x, .95f, FriendsDepth));
        camera.Add<FollowCamera>();
        return camera;
    }
}
