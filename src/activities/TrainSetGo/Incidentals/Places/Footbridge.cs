using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Stairs in all colours lead over the rails, at a slant that shows their side. People have come up to wave.</summary>
static class Footbridge
{
    const int Stairs = 10;

    const float Slant = -28, Half = 5.6f, Wide = 2.2f, Deck = WaysideGround.Headroom + .45f, Tread = .62f, Rise = Deck / (Stairs + 1);

    static readonly Colour[] rainbow = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Sky];

    public static void Furnish(WaysideGround ground)
    {
        ground.Lay("Bridge", bridge, yaw: Slant);
        ground.Overhang(4);
        ground.Prop(Toy.Balloons(), On(4.6f, Deck), scale: .8f, sound: "sfx_balloon_squeak");
        SceneObject[] people =
        [
            ground.Onlooker(Folk.Mei, On(-3, Deck), 170), ground.Onlooker(Folk.Grandfather, On(-.8f, Deck)),
            ground.Onlooker(Folk.Leo, On(1.4f, Deck), 190), ground.Onlooker(Folk.Noor, On(3.2f, Deck), 195),
            ground.Onlooker(Folk.Zuri, new(4.5f, 0, -4.6f), 200),
        ];
        ground.Trigger(radius: 13).Moves("Wave", people).Riders(TottleAnimations.Celebrate_Train);
        ground.Trigger(radius: 6).Sounds(SFX.tsg_incidental_bridge_under);

        ground.Animal("puppy", new(6.6f, 0, -5.2f), 230);
        ground.Animal("sheep", new(-1.2f, 0, 5), 150, 1.3f);
        ground.Animal("lamb", new(1.4f, 0, 4.6f), 210, 1.3f);
        ground.Plant(Toy.Bush(), new(11.5f, 0, -5));
        ground.Plant(Toy.Poplar(), new(-13, 0, 5));
        ground.Plant(Toy.FlowerTub(), new(-5.5f, 0, -6.4f));
        for (int i = 0; i < 5; i++) ground.Plant(Toy.Flower(rainbow[i]), new(-2 + i * 1.2f, 0, -7.4f + i % 2 * .7f));
    }

    static Vector3 On(float along, float high) => Vector3.Transform(new Vector3(along, high, 0), Angle.Turn(0, Slant, 0));

    static readonly Model bridge = Model.Of(b =>
    {
        b.Paint = Palette.Ocean;
        using (b.At(0, WaysideGround.Headroom, 0)) b.Block(new(2 * Half, Deck - WaysideGround.Headroom, Wide + .3f), .14f);
        foreach (float yaw in (float[])[0, 180])
            using (b.At(0, 0, 0, yaw))
            {
                Flight(b);
                foreach (float side in (float[])[-1, 1])
                    using (b.At(0, 0, side * Wide / 2)) Side(b);
            }
    });

    static void Flight(MeshBuilder b)
    {
        for (int i = 0; i < Stairs; i++)
        {
            b.Paint = rainbow[i % rainbow.Length];
            using (b.At(Half + (i + .5f) * Tread, Deck - (i + 2) * Rise, 0)) b.Block(new(Tread + .35f, Rise, Wide + .2f), .1f);
        }
    }

    // From the middle down to the foot of the stairs: a pillar, and a rail on posts.
    static void Side(MeshBuilder b)
    {
        const float Rail = 1, Foot = Half + (Stairs - .5f) * Tread;
        b.Paint = Palette.Ocean;
        using (b.At(Half - .3f, 0, 0)) b.Block(new(.55f, WaysideGround.Headroom + .1f, .55f), .14f);
        b.Tube(.2f, 8, new(Half - .3f, Deck - 2 * Rise, 0), new(Foot - Tread, .1f, 0));
        b.Tube(.16f, 8, new(Half - .3f, Deck - 2, 0), new(Half - .9f, Deck - .9f, 0), new(Half - 2.2f, Deck - .35f, 0));
        b.Paint = Palette.Milk;
        using (b.At(Half - .3f, 0, 0)) b.Block(new(.95f, .6f, .95f), .16f);
        for (int i = 0; i < 5; i++) Post(new((i + .5f) * Half / 4.5f, Deck, 0));
        for (int i = 1; i < Stairs; i += 2) Post(new(Half + (i + .5f) * Tread, Deck - (i + 1) * Rise, 0));
        b.Paint = Palette.Poppy;
        b.Tube(.13f, 8, new(0, Deck + Rail, 0), new(Half, Deck + Rail, 0));
        b.Tube(.13f, 8, new(Half, Deck + Rail, 0), new(Foot, Rise + Rail, 0));

        void Post(Vector3 at)
        {
            using (b.At(at)) b.Block(new(.16f, Rail, .16f), .05f, 1);
        }
    }
}
