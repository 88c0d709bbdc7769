using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Water that falls.</summary>
static class Waterfalls
{
    // Bands of foam slide down by one band and start again.
    static readonly Clip falling = Clip.Loop("Falling water", 1, (pose, t) => pose.Move(Joint.Tail, y: -Band * t));

    const float Band = .6f, Top = 3.3f;

    public static Toy Waterfall(Colour rock)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(builder =>
        {
            builder.WaterfallRock(rock);
            builder.Paint = Palette.Sky.Mix(Palette.Ocean, .3f).Shine(1);
            builder.Slabs();
            using (builder.At(0, 0, -1.6f)) builder.Revolve(30, .1f, new(2.1f, 0), new(2.1f, .16f), new(0, .18f));
            builder.Paint = rock.Mix(Palette.Milk, .2f).Shine(.25f);
            foreach (var way in Angle.Directions(9, from: 200))
                if (way.Y < .75f) builder.Ball(new(way.X * 2.15f, .12f, way.Y * 2.1f - 1.6f), new Vector3(.5f, .32f, .42f), 5);
            builder.Paint = Palette.Milk.Shine(.3f);
            builder.Blob([.. Enumerable.Range(0, 5).Select(i => new Vector4((i - 2) * .48f, .2f, -.75f - i % 2 * .14f, .3f))], .1f, 7,
                .05f);
        }));
        toy.AddBone(Joint.Tail, Joint.Body, default);
        toy.Add(Joint.Tail, Model.Of(builder =>
        {
            builder.Paint = Palette.Milk.Mix(Palette.Sky, .35f).Shine(.6f);
            for (int i = 0; i < 5; i++)
                foreach (var (x, drop) in new[] { (-.7f, 0f), (-.1f, .3f), (.55f, .12f) })
                    using (builder.At(x, .75f + i * Band - drop + .3f, -.66f)) builder.Box(new(.13f, .42f, .1f), .05f, 1);
        }));
        return new() { Name = "Waterfall", Puppet = toy, IdleClip = falling };
    }

    static void Slabs(this MeshBuilder builder)
    {
        var fall = builder.Closed(.25f, new(-.62f, .05f), new(-.35f, .05f), new(-.3f, Top - .3f), new(1.3f, Top), new(1.3f, Top + .22f),
            new(-.45f, Top + .1f), new(-.62f, Top - .5f));
        using (builder.At(Vector3.Zero, yaw: -90)) builder.Extrude(fall, 2.1f, .1f);
    }
}
