using Toybox.Toys.Animals;
using Toybox.Toys.Building;

namespace Mobbi.SummerAdventure;

/// <summary>A sandbank at noon. The river brings bricks past it, and somebody with animals waits for a home.</summary>
sealed class RiverScene : AdventureSubScene
{
    /// <summary>
    /// How far from the viewer things are: the friends before the plate, loose bricks between them, and the middle of the water.
    /// ⧉4</summary>
    const float FriendsDepth = -2.55f;
    const float LooseDepth = -1.6f;
    const float WaterDepth = -4.7f;
    const float ShoreZ = -3.4f;

    /// <summary>Animals are as high as the child, for places on bricks are made to his measure.</summary>
    public const float FriendHeight = 1.65f;

    RHSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 6.6f, -14.7f), new(0, 1.3f, -1));
        SetSoundscape("wander", around: "river");
        LightingZone.Lighting = LightingPresets.Noon;
        game = AddController<RHSceneController>();
        Land();
        Water();
        AddBuilding();
        game.habitats = [.. Habitat.All.Select(Pack)];
        game.confettiCelebration = Confetti();
        Camera child = AddPhotoCamera(-4.6f);
        Camera animal = AddPhotoCamera(4.5f);
        game.camera3Target = child.Require<FollowCamera>();
        game.camera4Target = animal.Require<FollowCamera>();
        AddSnapHappy(Data, new(-5.3f, 0, .7f), SA_SnapHappy.Position.Left,
            this.AddPhotoCamera(new(0, 3.4f, -11), new(0, 1.4f, 0)), child, animal);
    }

    void Land()
    {
        Add(new FloorPanel(Pattern.Sand(new(0xF7DFAE))) { FrontZ = 2 * ShoreZ, Back = 30 });
        Add(Skyline.Hills(new(0x9AD68C), new(0x8CCFC4)) with { Height = 1.15f }, new(0, -.2f, 15));
        Add(Toy.Waterfall(new(0xB9C3CC)), new(-3.4f, 0, 9.5f), scale: 2.3f).WithTapResponse("river_splash");
        foreach (var (x, z, size) in ((float, float, float)[])[(-8.4f, 5, 1.7f), (8.3f, 6.5f, 1.8f), (6.2f, 9, 1.5f)])
            Add(Toy.Palm(), new(x, 0, z), x * 20, size).WithTapResponse("leaves_rustle");
        Scatter(Toy.BroadLeaf(), "leaves_rustle", 1.4f, (-6.3f, 3.2f), (1.6f, 8), (7.4f, 3.4f));
        var sign = Add("Sign", new(4.6f, 0, 2.7f), new(0, 7, 0));
        sign.AddRenderer(RiverToys.Sign);
        game.inspirationalImageSign = sign.AddChild("Picture", new(0, RiverToys.PictureHeight, -.04f))
            .AddRenderer(Texture.Draw(1, 1, static _ => { }), RiverToys.Picture);
        sign.Touchable(new Vector3(3, 2.2f, .3f), new(0, RiverToys.PictureHeight, 0));
        sign.WithTapResponse("sfx_wood_knock");
    }

    void Water()
    {
        Add("Bank", new(0, 0, ShoreZ)).AddRenderer(RiverToys.Bank(new(0xE9C88E)));
        var river = game.river = Add<RHRiver>(name: "River");
        river.splashController = AddSplashes();
        AddWater(-9, ShoreZ, new(0x8FD8C8), new(0x27C4D6), river.splashController);
        river.textureScroller = AddFoam(-7.1f, ShoreZ - .5f).Object;
        river.respawnPoint = Mark("Where bricks drift", new(0, -.45f, WaterDepth));
        river.timeoutPrefPos = Mark("Where the child looks", new(-.5f, 0, WaterDepth));
        foreach (var (x, z) in ((float, float)[])[(-6.1f, -3.75f), (6.4f, -3.7f), (-7.2f, -4.1f)])
            Add("Reeds", new(x, 0, z)).AddRenderer(RiverToys.Reeds);
    }

    void AddBuilding()
    {
        var building = game.building = Add<BrickBuilding>(name: "Building").WithSounds();
        building.looseDepth = LooseDepth;
        building.brickLimit = 36;
        var plate = Brick(BrickShape.Block(9, 1), new(0x57BE6A));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        game.uiCanvas = AddCanvas("Buttons", new(1280, 720), distance: 4);
        var vacuum = new BrickMenu(game.uiCanvas.Rect, Brick).AddVacuum(building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += building.ClickedOnHoover;
        building.InvitationToPlayComplete = true;
    }

    RHHabitatPack Pack(Habitat habitat)
    {
        var pack = new RHHabitatPack { inspirationalImage = habitat.Draw() };
        var kid = Add(Toy.Person(habitat.Kid), new(-4.6f, 0, FriendsDepth), FacingCamera);
        pack.kid = AddFriend<RHTottle>(kid);
        for (int i = 0; i < habitat.Animals.Length; i++)
        {
            string species = habitat.Animals[i];
            float size = FriendHeight / ToySize / Species.Get(species).RestBounds.Max.Y;
            pack.animals.Add(AddFriend<RHAnimal>(Add(Toy.AnimalFigure(species), new(4.3f + 1.35f * i, 0, FriendsDepth + .25f * i),
                FacingCamera, size)));
        }
        foreach (var part in habitat.Home)
        {
            var brick = Brick(part.Shape, part.Colour);
            var rings = brick.Object.AddChild("Rings").Add<BrickWaterParticles>();
            rings.kiroBrick = brick;
            rings.surfaceParticles = Add(ParticleEffect.Ripples, parent: rings.Transform).Require<ParticleSystem>();
            // All around the brick, which hides those below it.
            rings.surfaceParticles.Shape = EmissionShape.Box(new(8, 4, 0));
            AddTemplate(brick.Object);
            pack.spawnableBricks.Add(brick);
        }
        return pack;
    }

    static T AddFriend<T>(SceneObject body) where T : RHTottle, new()
    {
        body.IsActive = false;
        body.Add<BrickGuest>();
        return body.WithFigure<T>();
    }

    RHKiroBrick Brick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<RHKiroBrick>(shape, colour)).Require<RHKiroBrick>();
        // No finger takes it out of the picture.
        brick.leftWallPos = -5.6f;
        brick.rightWallPos = 5.6f;
        brick.dropSound = "brick_drop";
        if (shape.Pegs.Count > 0) shape.AddPlaces(brick);
        return brick;
    }

    Camera AddPhotoCamera(float x)
    {
        var lens = this.AddPhotoCamera(new(x + .7f, 1.9f, FriendsDepth - 4.6f), new(x, .95f, FriendsDepth));
        lens.Add<FollowCamera>();
        return lens;
    }
}
