using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>What stands in the pit garage.</summary>
static class PitModels
{
    public const float TableHigh = .34f, TableRadius = 3.55f;

    static readonly Colour red = new(0xD8443A), cream = new(0xFFF0D2);

    public static readonly Model Table = Model.Of(static b =>
    {
        b.In(new Colour(0x9AA3BC).Shine(.8f)).Coin(TableRadius, TableHigh - .06f, .08f, 56);
        for (int i = 0; i < 16; i++)
            using (b.At(new Vector3(0, TableHigh - .1f, 0), yaw: i * 22.5f))
                b.In(i % 2 == 0 ? Palette.Honey : Palette.Night).Box(TableRadius - .32f, 0, 0, new(.42f, .12f, 1.22f), .04f, 1);
        using (b.At(0, .02f, 0)) b.In(new Colour(0xC9D0E0).Shine(.8f)).Coin(TableRadius - .62f, TableHigh - .02f, .06f, 48);
        using (b.At(new Vector3(0, TableHigh, 0), pitch: 90)) b.In(cream).Extrude(Symbols.Star(b, 1.9f), .04f, .02f);
    });

    public static readonly Model LightPost = Model.Of(static b =>
    {
        b.In(Palette.Night.Mix(Palette.Milk, .25f)).Coin(.75f, .24f, .1f, 24);
        b.Tube(.14f, 10, new(0, .1f, 0), new(0, 2.1f, 0));
        b.In(Palette.Honey).Block(0, 2, 0, new(1.3f, 2.6f, .85f), .24f);
        b.In(Palette.Night);
        foreach (float y in stackalloc[] { 2.72f, 3.88f })
        {
            using (b.At(0, y, -.42f)) b.Plaque(.48f, .08f);
            using (b.At(new Vector3(0, y + .38f, -.62f), pitch: 16)) b.Box(new(.95f, .08f, .5f), .04f, 1);
        }
    });

    public static Model Bulb(Colour colour) => Model.Of(b => b.In(colour.Unlit()).Ball(default, new Vector3(.4f, .4f, .2f)));

    public static readonly Vector3 RedAt = new(0, 3.88f, -.5f), GreenAt = new(0, 2.72f, -.5f);

    /// <summary>That many tyres on top of each other.</summary>
    public static Toy Tyres(int count, Colour rim) => new()
    {
        Name = "Tyres", Model = Model.Of(b =>
        {
            for (int i = 0; i < count; i++)
                using (b.At(new Vector3(.07f * MathF.Sin(i * 2.4f), .38f + i * .72f, .07f * MathF.Cos(i * 2.4f)), roll: 90))
                    b.Wheel(.92f, .74f, i % 2 == 0 ? rim : Palette.Milk);
        }),
    };

    /// <summary>The inner frame of the back door, and what is painted over it.</summary>
    public static Toy DoorFrame(float wide, float high) => new()
    {
        Name = "Door frame", CollisionShapes = [], Model = Model.Of(b =>
        {
            b.Both(wide / 2 + .3f, x => b.In(Palette.Milk).Block(x, 0, 0, new(.6f, high, .6f), .12f));
            b.In(Palette.Milk).Box(0, high + .35f, 0, new(wide + 1.2f, .7f, .7f), .14f);
            for (int i = 0; i < 22; i++)
                b.In(i % 2 == 0 ? Palette.Night : cream).Box((i - 10.5f) * (wide + .6f) / 22, high + .35f, -.32f,
                    new((wide + .6f) / 22, .46f, .12f), .02f, 1);
            // The shutter is rolled up.
            b.In(red.Mix(Palette.Milk, .25f)).Tube(.42f, 14, new(-wide / 2, high - .3f, .5f), new(wide / 2, high - .3f, .5f));
        }),
    };

    public static readonly Toy ToolWall = new()
    {
        Name = "Tool wall", Model = Model.Of(static b =>
        {
            b.In(Palette.Sky.Mix(Palette.Milk, .3f)).Box(0, 0, 0, new(3.4f, 2.5f, .16f), .08f);
            using (b.At(new Vector3(-1, -.85f, -.16f), scale: .82f)) b.Put(Toy.Spanner(Palette.Poppy).Model!);
            using (b.At(new Vector3(0, -.85f, -.16f), scale: .82f)) b.Put(Toy.Hammer(Palette.Honey).Model!);
            using (b.At(new Vector3(1, -.85f, -.16f), scale: .82f)) b.Put(Toy.Screwdriver(Palette.Ocean).Model!);
        }),
    };

    /// <summary>To be held above a car: three turns of the nut, and a shake at the end.</summary>
    static readonly Clip fixing = Clip.Once("Fixing", 1.7f, static (pose, t) =>
    {
        pose.Turn(Joint.Body, z: -70 * (Arc(t, .05f, .5f) + Arc(t, .5f, .95f) + Arc(t, .95f, 1.4f)));
        pose.Squash(Joint.Body, .1f * Swing(t, 5) * Keys(t, 0, 0, .1f, 1, 1.35f, 1, 1.5f, 0));
        pose.Move(Joint.Body, y: .25f * Arc(t, 1.35f, 1.7f));
    }) with { Events = [(1.68f, Wrench_BYRC.FixedMark)] };

    public static readonly AnimatorController WrenchMoves = ThingMoves.Any.With("Wrench", AnimatorState.On(Wrench_BYRC.FixTrigger, fixing));

    public static readonly ParticleEffect Tools = new("Nuts and bolts", static system =>
    {
        ParticleEffect.Stars.Set(system);
        system.Model = Toy.Nut().Model;
        system.StartColours = [Palette.Honey, Palette.Sky, Palette.Poppy];
        system.Size = (.5f, .8f);
        system.Speed = (4, 6.5f);
        system.Gravity = 8;
    });
}
