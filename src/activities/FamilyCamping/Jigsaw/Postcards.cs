using static Mobbi.FamilyCamping.PostcardStage;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Renders the eight camping pictures for the jigsaw puzzles. Every corner contains an object, so that no puzzle piece is blank.
/// </summary>
static class Postcards
{
    /// <summary>Width and height of a jigsaw picture, in pixels.</summary>
    public const int Pixels = 512;

    static readonly Colour grass = new(0x8CCB54);
    static readonly Colour sand = new(0xF3D594);

    public static List<Texture> RenderAll() =>
    [
        Render(sky: new(0x7CCCF4), grass, AddSunnySky, AddFamilyInVan),
        Render(sky: new(0xFFC890), sand, AddSunnySky, AddBeachBallGame),
        Render(sky: new(0x3C44A0), ground: new(0x4C8470), AddNightSky, AddTentAndCampfire),
        Render(sky: new(0xB0E4F0), Water, AddRainbowSky, AddCanoeTrip),
        Render(sky: new(0xFFD0DC), grass, AddSunnySky, AddDeerAndFawn),
        Render(sky: new(0x9CE0C8), ground: new(0xE8A850), AddRainbowSky, AddBearPicnic),
        Render(sky: new(0xFFE08C), Water, AddSunnySky, AddWaterfall),
        Render(sky: new(0x7458B8), ground: new(0x5C9868), AddNightSky, AddSingerOnStump),
    ];

    static void AddFamilyInVan(SceneObject parent)
    {
        var van = new FamilyVan(parent.Scene, default);
        van.Object.Transform.Parent = parent.Transform;
        van.Object.Transform.SetLocalTransform(new(-.2f, 0, 1), Angle.Euler(0, 112, 0), new(.64f));
        foreach (var (i, appearance) in Family.All.Index())
            van.Cabin.Object.AddToy(Toy.RoundPerson(appearance), FamilyVan.GetSeatPosition(i, height: 1.5f), yaw: 60,
                pose: (SeatedClips.Sitting, 0));
        parent.AddToy(Toy.Animal("rabbit"), new(-2.7f, 0, -3.4f), yaw: 150);
    }

    static void AddBeachBallGame(SceneObject parent)
    {
        parent.AddToy(Toy.RoundPerson(Family.Girl), new(-1.9f, 0, 0), yaw: 160, size: 1.45f, pose: (FeelingClips.Cheering, .6f));
        parent.AddToy(Toy.RoundPerson(Family.Boy), new(1.9f, 0, 0), yaw: 205, size: 1.45f, pose: (WavingClips.Waving, .6f));
        parent.AddToy(Toy.BeachBall(), new(0, 0, -3), size: 1.1f);
    }

    static void AddTentAndCampfire(SceneObject parent)
    {
        parent.AddToy(Toy.Tent(), new(-1.3f, 0, 3), yaw: -15, size: 1.15f);
        parent.AddToy(Toy.Campfire(), new(1.6f, 0, -3), size: 1.2f);
        parent.AddToy(Toy.Animal("owl"), new(-2.6f, 0, -3), yaw: 165, size: 1.2f);
    }

    static void AddCanoeTrip(SceneObject parent)
    {
        var canoe = parent.AddToy(Toy.Canoe(), new(0, 0, 0), yaw: 100, size: 1.05f);
        var dad = Toy.RoundPerson(Family.Dad.WithLifejacket());
        var girl = Toy.RoundPerson(Family.Girl.WithLifejacket());
        canoe.AddToy(dad, new(0, .6f, -1.25f), yaw: 55, size: 1.1f, pose: (SeatedClips.SittingWaving, .6f));
        canoe.AddToy(girl, new(0, .6f, 1.1f), yaw: 65, size: 1.1f, pose: (SeatedClips.Sitting, 0));
        parent.AddToy(Toy.Animal("duck"), new(2.4f, 0, -4.5f), yaw: 235, size: 1.1f);
        parent.AddToy(Toy.Lily(), new(-2.4f, 0, -5), size: 2);
    }

    static void AddDeerAndFawn(SceneObject parent)
    {
        parent.AddToy(Toy.Animal("deer"), new(-1.4f, 0, 1), yaw: 150, size: 1.8f);
        parent.AddToy(Toy.Animal("fawn"), new(1.8f, 0, -2), yaw: 215, size: 1.7f);
        parent.AddToy(Toy.Mushroom(), new(-2.9f, 0, -4.5f));
    }

    static void AddBearPicnic(SceneObject parent)
    {
        parent.AddToy(Toy.Animal("bear"), new(.6f, 0, 0), yaw: 195, size: 1.5f);
        parent.AddToy(Toy.PicnicBasket(), new(-2.4f, 0, -3), yaw: 15, size: 1.3f);
        parent.AddToy(Toy.Animal("bee"), new(-2.5f, 3, 0), yaw: 140, size: 1.2f);
        parent.AddToy(Toy.Apple(), new(2.7f, 0, -5), size: 1.5f);
    }

    static void AddWaterfall(SceneObject parent)
    {
        parent.AddToy(Toy.Waterfall(), new(-.2f, 0, 4), size: .68f);
        parent.AddToy(Toy.Lily(), new(-1.9f, 0, -4), size: 3.3f);
        parent.AddToy(Toy.Animal("frog"), new(-1.9f, .3f, -4.2f), yaw: 160, size: 1.9f);
        parent.AddToy(Toy.Animal("fish"), new(2.2f, 0, -5), yaw: 250, size: 1.5f);
    }

    static void AddSingerOnStump(SceneObject parent)
    {
        parent.AddToy(Toy.Stump(), new(-1.2f, 0, 0), size: 1.7f);
        var singing = FeelingClips.Singing.Seated();
        parent.AddToy(Toy.RoundPerson(Family.Mom), new(-1.2f, 1.4f, -.2f), yaw: 170, size: 1.4f, pose: (singing, .5f));
        parent.AddToy(Toy.Guitar(), new(1.4f, 0, -2), size: 2.1f);
        parent.AddToy(Toy.Animal("squirrel"), new(2.8f, 0, -4.5f), yaw: 205, size: 1.2f);
        parent.AddToy(Toy.Lantern(), new(-3, 0, -4.5f), size: 1.3f);
    }
}
