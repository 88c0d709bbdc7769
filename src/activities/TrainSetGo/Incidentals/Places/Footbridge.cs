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
        ground.Object.AddPart("Bridge", bridge, angles: new(0, Slant, 0));
        ground.Overhang(4);
        ground.Put(Toy.Balloons(), On(4.6f), scale: .8f);
        foreach (var (appearance, along) in new[] { (Characters.Mei, -3), (Characters.Grandfather, -.8f), (Characters.Leo, 1.4f),
                (Characters.Noor, 3.2f) })
            ground.Put(Toy.Person(appearance), On(along), 180 + 4 * along);
        ground.Trigger(radius: 13, riders: TottleAnimations.Celebrate_Train);
        ground.Trigger(radius: 6, sound: SFX.tsg_incidental_bridge_under);
        for (int i = 0; i < rainbow.Length; i++) ground.Put(Toy.Flower(rainbow[i]), new(-2 + i * 1.2f, 0, -7.4f + i % 2 * .7f));
    }

    static Vector3 On(float along) => Vector3.Transform(new Vector3(along, Deck, 0), Angle.Euler(0, Slant, 0));

    static readonly Model bridge = Model.Of(mesh =>
    {
        mesh.In(Palette.Ocean).Block(0, WaysideGround.Headroom, 0, new(2 * Half, Deck - WaysideGround.Headroom, Wide + .3f), .14f);
        foreach (float yaw in (float[])[0, 180])
            using (mesh.At(0, 0, 0, yaw))
            {
                for (int i = 0; i < Stairs; i++)
                    mesh.In(rainbow[i % rainbow.Length])
                        .Block(Half + (i + .5f) * Tread, Deck - (i + 2) * Rise, 0, new(Tread + .35f, Rise, Wide + .2f), .1f);
                mesh.Both(Wide / 2, z =>
                {
                    using (mesh.At(0, 0, z)) Side(mesh);
                });
            }
    });

    // From the middle down to the foot of the stairs: a pillar, and a rail on posts.
    static void Side(MeshBuilder mesh)
    {
        const float Rail = 1, Foot = Half + (Stairs - .5f) * Tread;
        mesh.In(Palette.Ocean).Block(Half - .3f, 0, 0, new(.55f, WaysideGround.Headroom + .1f, .55f), .14f);
        mesh.Tube(.2f, 8, new(Half - .3f, Deck - 2 * Rise, 0), new(Foot - Tread, .1f, 0));
        mesh.In(Palette.Milk).Block(Half - .3f, 0, 0, new(.95f, .6f, .95f), .16f);
        for (int i = 0; i < 5; i++) mesh.Block((i + .5f) * Half / 4.5f, Deck, 0, new(.16f, Rail, .16f), .05f, 1);
        for (int i = 1; i < Stairs; i += 2) mesh.Block(Half + (i + .5f) * Tread, Deck - (i + 1) * Rise, 0, new(.16f, Rail, .16f), .05f, 1);
        mesh.In(Palette.Poppy).Tube(.13f, 8, new(0, Deck + Rail, 0), new(Half, Deck + Rail, 0));
        mesh.Tube(.13f, 8, new(Half, Deck + Rail, 0), new(Foot, Rise + Rail, 0));
    }
}
