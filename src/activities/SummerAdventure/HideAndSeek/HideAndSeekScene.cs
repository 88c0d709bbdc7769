using Mobbi.Paths;
using Toybox.Toys.People;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Sub-scene for hide-and-seek in a misty forest. Its four clearings are at the same position, and only one is active at a time. Animals
/// hide behind bushes and rocks, and a signpost leads to the next clearing.
/// </summary>
sealed class HideAndSeekScene : AdventureSubScene
{
    /// <summary>Height of all hiding animals, regardless of their species, in units.</summary>
    const float AnimalHeight = 1.95f;

    /// <summary>Distance between an animal and the bush or rock in front of it, in units. Long enough for long snouts.</summary>
    const float CoverDistance = 1.4f;

    /// <summary>Z coordinate at which found animals are dragged, between the front and the back row of hiding places.</summary>
    const float DragZ = .1f;

    static readonly Clearing[] clearings =
    [
        new(Animals: ["fox", "owl", "rabbit"], Friend: Characters.Leo)
        {
            Leaves = new(0x3FA873), Berries = Palette.Poppy, Stone = new(0xA9BCC8),
            Covers =
            [
                new(-3.7f, .1f),
                new(-1.2f, -.2f, IsRock: true),
                new(1.5f, .1f),
                new(-2.5f, 3),
                new(.3f, 2.8f, IsRock: true),
            ],
        },
        new(Animals: ["raccoon", "bear", "squirrel"], Friend: Characters.Mei)
        {
            Leaves = new(0x2E9CAE), Berries = Palette.Honey, Stone = new(0xB9BFD2),
            Covers =
            [
                new(-3.7f, -.2f, IsRock: true),
                new(-1, .2f),
                new(1.6f, -.1f, IsRock: true),
                new(-2.2f, 2.9f),
                new(.6f, 3.2f, IsRock: true),
            ],
        },
        new(Animals: ["badger", "fawn", "hedgehog", "wolf"], Friend: Characters.Zuri)
        {
            Leaves = new(0xEE7F6B), Berries = Palette.Honey, Stone = new(0xA9A6C8),
            Covers =
            [
                new(-3.75f, .2f),
                new(-1.5f, -.1f),
                new(1.3f, .2f, IsRock: true),
                new(-2.9f, 2.8f, IsRock: true),
                new(-.6f, 3),
                new(1.7f, 3.4f),
            ],
        },
        new(Animals: ["skunk", "mouse", "beaver", "deer"], Friend: Characters.Tom)
        {
            Leaves = new(0xB3C93A), Berries = Palette.Blossom, Stone = new(0x9DB8B4),
            Covers =
            [
                new(-3.8f, -.1f, IsRock: true),
                new(-1.1f, .1f),
                new(1.6f, -.2f),
                new(-2.6f, 3.1f),
                new(-.2f, 2.8f, IsRock: true),
                new(1.9f, 3.5f, IsRock: true),
            ],
        },
    ];

    WO_SceneController game = null!;

    /// <summary>Definition of a clearing in the hide-and-seek forest.</summary>
    /// <param name="Animals">Species that hide in the clearing.</param>
    /// <param name="Friend">Child that stands in the clearing and does not hide.</param>
    sealed record Clearing(string[] Animals, Appearance Friend)
    {
        public required Colour Leaves { get; init; }

        public required Colour Berries { get; init; }

        /// <summary>Colour of the rocks in the clearing.</summary>
        public required Colour Stone { get; init; }

        /// <summary>Bushes and rocks of the clearing, one for each hiding place.</summary>
        public required Cover[] Covers { get; init; }
    }

    /// <summary>Position and kind of a bush or rock that covers a hiding place.</summary>
    readonly record struct Cover(float X, float Z, bool IsRock = false);

    protected override void Build()
    {
        LookFrom(new(0, 3.8f, -10.8f), new(0, 1.6f, 2));
        SetSoundscape("wander", ambience: "forest");
        LightingZone.Lighting = LightingPresets.AfterRain with
        {
            SkyTop = new(0x7FC4C0), SkyMiddle = new(0xBFE6D8), SkyBottom = new(0xE8F6DC), FogColour = new(0xBCE4D8), FogRange = new(3, 19),
            SkyGlowPosition = new(-.25f, .62f), LightShafts = .5f,
        };
        game = AddController<WO_SceneController>();
        AddForest();
        foreach (var clearing in clearings) game.stations.Add(AddStation(clearing));
        AddHive(game.stations[0].Transform, new(-4.9f, 0, 4.9f));
        AddStumpHouse(game.stations[1].Transform, new(-4.6f, 0, 5.2f));
        game.confetti = AddConfettiCannons();
        var curtainCanvas = AddCanvas("Trees before the picture", new(1280, 720), distance: 2);
        game.transitionUI = CurtainTransition.Create<CurtainTransition>(curtainCanvas, CurtainStyle.Trees, canRise: true);
        // The photographer stands between two hiding places, so that he covers neither of them.
        game.snapHappy = AddSnapHappy(ViewSettings, new(.15f, 0, -2.6f), SA_SnapHappy.Position.Right,
            this.AddPhotoCamera(new(-1, 2.6f, -8), new(0, 1.2f, 2)), this.AddPhotoCamera(new(3, 1.6f, -5.5f), new(.5f, 1, 2)));
    }

    void AddForest()
    {
        var ground = Pattern.Strewn(new(0x7DB59B), new(0x9CCDB0));
        var firs = Skyline.Firs(new(0x8CC8BE), new(0xB4DED2)) with { Height = 1.5f };
        Add(new LandBackdrop(ground, firs) { BackZ = 34 });
        AddTrunk(-6.6f, 4.2f, scale: 1.15f);
        AddTrunk(6.7f, 3.6f, scale: 1.2f);
        AddTrunk(-3.1f, 7.4f, scale: 1.1f);
        AddTrunk(2.2f, 8, scale: 1.15f);
        AddTrunk(-8.5f, 9.5f, scale: 1.2f);
        AddTrunk(6.3f, 9.8f, scale: 1);
        AddTrunk(-.8f, 12, scale: 1.1f);
        AddTrunk(10.5f, 7, scale: 1.3f);
        AddTrunk(-12, 6, scale: 1.3f);
        AddTrunk(-5.6f, 13.5f, scale: 1);
        AddTrunk(4.1f, 14, scale: 1);
        Add(Weather.Specks);
    }

    void AddTrunk(float x, float z, float scale)
    {
        var trunk = Add("Trunk", new(x, 0, z), new(0, x * 40, 0), scale);
        trunk.Transform.Sizing = Sizing.Toy;
        trunk.AddRenderer(ForestToys.Trunk);
    }

    WO_Station AddStation(Clearing clearing)
    {
        var ground = Add($"Clearing of the {clearing.Animals[0]}");
        using var _ = WithParent(ground.Transform);
        var station = ground.Add<WO_Station>();
        Model bush = ForestToys.CreateBush(clearing.Leaves, clearing.Berries);
        Model rock = ForestToys.CreateRock(clearing.Stone);
        List<WO_HidingSpot> spots = [.. clearing.Covers.Select(cover => AddSpot(cover, cover.IsRock ? rock : bush))];
        station.hiders = [.. clearing.Animals.Select((species, i) => AddHider(species, i, spots))];
        var friend = AddFigure<MobbiTottle>(clearing.Friend, new(4.2f, 0, .9f), yaw: 205);
        friend.IsDraggable = false;
        station.loiterers = [friend];
        station.signPost = AddSignPost(new(3.7f, 0, 3.5f));
        return station;
    }

    WO_HidingSpot AddSpot(Cover cover, Model model)
    {
        // The animal is turned slightly towards the middle of the clearing. A tail directly behind its head would look like a hat.
        float yaw = FacingCamera + (cover.X < -1 ? -22 : 22);
        var spot = AddSeat<WO_HidingSpot>("Hiding place", new(cover.X, 0, cover.Z), yaw, triggersSit: false);
        var sceneObject = Add(cover.IsRock ? "Rock" : "Bush", new(cover.X, 0, cover.Z - CoverDistance), default, scale: 1.5f);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var visual = sceneObject.AddChild("Look");
        visual.AddRenderer(model);
        var spray = cover.IsRock ? ParticleEffect.Dust : BurstEffects.Leaves;
        spot.blind = sceneObject.Add<WO_Blind>(blind =>
        {
            blind.blind = visual;
            blind.type = cover.IsRock ? WO_Blind.BlindType.Rock : WO_Blind.BlindType.Bush;
            blind.particles = AddBurst(spray, new(0, .8f, 0), sceneObject.Transform, seconds: .3f);
        });
        visual.IsActive = false;
        // An animal in the back row jumps closer to the camera when it is found.
        if (cover.Z > 2) spot.jumpSpot = AddMarker("Where one jumps out to", new(cover.X, 0, cover.Z - 1.1f), yaw);
        return spot;
    }

    /// <summary>Adds an animal that can hide at any hiding place of its clearing.</summary>
    /// <param name="index">Index of the animal in the clearing. Animals with different indices peep out at different times.</param>
    WO_Hider AddHider(string species, int index, List<WO_HidingSpot> spots)
    {
        var toy = Toy.AnimalFigure(species);
        float height = Toybox.Toys.Animals.AnimalCatalogue.GetModel(species).RestBounds.Max.Y;
        var animal = Add(toy, new(0, 0, DragZ), FacingCamera, AnimalHeight / ToyScale / height);
        animal.Require<Animator>().Controller = HiderAnimators.GetController(animal, index);
        return animal.AddFigure<WO_Hider>(hider => hider.hidePoints = spots);
    }

    WO_SignPost AddSignPost(Vector3 position)
    {
        var post = Add("Signpost", position, default, scale: 1.5f);
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(ForestToys.SignPost);
        post.AddTouchArea(new Vector3(3.6f, 4, .8f), new(.2f, 2, 0));
        return post.Add<WO_SignPost>();
    }

    void AddStumpHouse(Transform parent, Vector3 position)
    {
        using var _ = WithParent(parent);
        var house = Add("Stump house", position, default, scale: 1.5f);
        house.Transform.Sizing = Sizing.Toy;
        house.AddRenderer(ForestToys.StumpHouse);
        house.AddTouchArea(new Vector3(2.6f, 2.6f, 1.4f), new(0, 1.3f, -.6f));
        var doorPanel = house.AddPart("Door", ForestToys.Door, ForestToys.Hinge);
        house.Add<WO_Door>(door =>
        {
            door.swingingTransform = doorPanel.Transform;
            door.openRotation = new(0, -150, 0);
        });
    }

    void AddHive(Transform parent, Vector3 position)
    {
        using var _ = WithParent(parent);
        var hive = Add(Toy.Hive(), position + new Vector3(0, .8f, 0), FacingCamera, scale: 1.4f).Add<WO_BeeHive>();
        // The stump is a child of the hive, so that a tap on the stump also counts for the hive, which is often covered by a figure.
        Add(Toy.Stump(), position, scale: 2).Transform.SetParent(hive.Transform, keepWorld: true);
        // Undo the rotation of the hive, which faces the camera, so that the bees fly across the clearing.
        var flight = hive.Object.AddChild("Round of the bees", new(0, 1, 0), new(0, 180, 0));
        flight.Add<WayPath>(static path =>
        {
            path.points = [new(0, 0, -.8f), new(3, 2, -2), new(9, 4, -4), new(11, 2, -5), new(13, 0, -6), new(4, -1, -5), new(0, 0, -.8f)];
        });
        flight.Add<ParticleSystem>(static bees =>
        {
            bees.Model = ForestToys.Bee;
            bees.Size = .4f;
            bees.Lifetime = 3.5f;
            bees.MaxParticles = 16;
            bees.Prewarms = false;
            bees.PlaysOnStart = false;
        });
        hive.bees = flight.Add<WayPathParticleSystem>(static bees =>
        {
            bees.emissionRate = 4;
            bees.pathWidth = .5f;
        });
    }
}
