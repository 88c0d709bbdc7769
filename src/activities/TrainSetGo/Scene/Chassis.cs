using SkiaSharp;

namespace Mobbi.TrainSetGo;

/// <summary>What the train looks like before anybody has built on it. All is drawn from the viewer's side: x leads ahead.</summary>
static class Chassis
{
    /// <summary>The middle of the engine's face.</summary>
    public static readonly Vector3 Nose = new(2.96f, 1.98f, 0);

    /// <summary>Where the plug goes in, the light comes out, and the steam.</summary>
    public static readonly Vector3 Socket = new(1.62f, .76f, -1.2f), Lamp = new(2.82f, 3.14f, 0), Whistle = new(2.18f, 3.5f, 0);

    /// <summary>Degrees that the face is turned to the viewer, who would otherwise only ever see one eye.</summary>
    public const float FaceTurn = 64;

    const float Head = .92f;

    static readonly Colour iron = Palette.Night.Mix(Palette.Straw, .13f), ink = new(0x3A2A2C);

    public static readonly Model Engine = Model.Of(b =>
    {
        Underframe(b, -1.95f, 3.5f);
        b.Paint = Paint.Tinted;
        using (b.At(2.8f, .74f, 0)) b.Block(new(1.58f, .48f, 1.58f), .16f);
        // The collar that the face looks out of.
        b.Paint = Palette.Honey;
        using (b.At(Nose with { X = 2.02f }, roll: -90)) b.Turn(28, .08f, new(0, 0), new(.9f, 0), new(.9f, .32f), new(0, .32f));
        using (b.At(Whistle with { Y = 2.8f }))
            b.Turn(14, .04f, new(.1f, 0), new(.1f, .4f), new(.19f, .48f), new(.19f, .72f), new(.1f, .72f), new(0, .6f));
        b.Tube(.08f, 6, new(2.2f, 2.8f, 0), new(2.5f, Lamp.Y, 0));
        using (b.At(Lamp, yaw: FaceTurn / 2, roll: -90))
            b.Turn(18, .05f, new(0, -.42f), new(.2f, -.36f), new(.32f, -.1f), new(.34f, .12f), new(.26f, .12f), new(0, .1f));
        b.Paint = Palette.Straw;
        b.Ball(Lamp + LampWay * .1f, .24f, 4);
        Buffers(b);
    });

    public static readonly Model Carriage = Model.Of(b =>
    {
        Underframe(b, -1.95f, 1.95f);
        b.Paint = iron;
        b.Tube(.1f, 8, new(1.8f, .58f, 0), new(2.25f, .58f, 0));
        b.Paint = Palette.Milk;
        foreach (float side in stackalloc[] { -.9f, .9f })
            using (b.At(0, .58f, side)) b.Box(new(.8f, .14f, .1f), .05f, 1);
    });

    /// <summary>Of radius 1, turning around z. Its spokes let one see it turn.</summary>
    public static readonly Model Wheel = Model.Of(b =>
    {
        using (b.At(Vector3.Zero, pitch: 90))
        {
            b.Paint = iron.Shine(.5f);
            b.Turn(24, .08f, new(0, -.1f), new(.72f, -.1f), new(.78f, -.24f), new(1, -.24f), new(1, .24f), new(0, .24f));
            b.Paint = Paint.Tinted;
            b.Turn(20, .05f, new(0, -.16f), new(.76f, -.16f), new(.76f, 0));
        }
        b.Paint = Palette.Milk;
        for (int i = 0; i < 3; i++)
            using (b.At(new Vector3(0, 0, -.17f), roll: i * 60)) b.Box(new(1.5f, .15f, .12f), .05f, 1);
        b.Paint = Palette.Honey;
        b.Ball(new(0, 0, -.2f), new Vector3(.28f, .28f, .18f), 3);
    });

    /// <summary>The glass of the lamp when it is on.</summary>
    public static readonly Model Bulb = Model.Of(b => b.Ball(LampWay * .12f, .28f, 4));

    public static readonly Model Puff = Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.1f);
        b.Ball(new(0, .06f, 0), .36f, 4);
        b.Ball(new(-.3f, -.06f, 0), .25f, 4);
        b.Ball(new(.31f, -.05f, 0), .27f, 4);
    });

    /// <summary>Light that widens and fades from left to right.</summary>
    public static readonly Picture Beam = Picture.Draw(256, 128, canvas =>
    {
        using var fading = SKShader.CreateLinearGradient(new(0, 0), new(250, 0),
            [SKColors.White.WithAlpha(230), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var paint = new SKPaint { Shader = fading, MaskFilter = blur, IsAntialias = true };
        using var cone = SKPath.ParseSvgPathData("M4 54L256 8V120L4 74Z");
        canvas.DrawPath(cone, paint);
    });

    /// <summary>A ball that blinks and looks around.</summary>
    public static Toy Face { get; } = new() { Name = "Face", Puppet = MouldFace(), Moves = EngineMoves.Face, IsAlive = true, Solids = [] };

    static Vector3 LampWay => Vector3.Transform(Vector3.UnitX, Angle.Turn(0, FaceTurn / 2, 0));

    static void Underframe(MeshBuilder b, float from, float to)
    {
        b.Paint = Paint.Tinted;
        using (b.At((from + to) / 2, .4f, 0)) b.Block(new(to - from, .36f, 1.76f), .14f);
        // The hook for the next one.
        b.Paint = iron;
        b.Tube(.1f, 8, new(from, .58f, 0), new(-2.2f, .58f, 0));
        b.Paint = Palette.Honey;
        b.Ball(new(-2.2f, .58f, 0), .2f, 4);
    }

    static void Buffers(MeshBuilder b)
    {
        foreach (float side in stackalloc[] { -.58f, .58f })
            using (b.At(new Vector3(3.45f, .62f, side), roll: -90))
            {
                b.Paint = iron;
                b.Turn(10, .02f, new(.11f, 0), new(.11f, .3f));
                b.Paint = Palette.Honey;
                b.Turn(16, .06f, new(0, .26f), new(.27f, .26f), new(.27f, .4f), new(0, .46f));
            }
    }

    /// <summary>A part of its own, so that it shows through any mud.</summary>
    public static readonly Model PowerSocket = Model.Of(b =>
    {
        b.Paint = Palette.Lime;
        using (b.At(0, 0, .14f)) b.Box(new(.76f, .76f, .3f), .14f);
        b.Paint = Palette.Milk;
        b.Ball(default, new Vector3(.28f, .28f, .06f), 4);
        b.Paint = ink;
        foreach (float x in stackalloc[] { -.11f, .11f }) b.Ball(new(x, 0, -.04f), new Vector3(.055f, .1f, .03f), 2);
    });

    static Puppet MouldFace()
    {
        var toy = new Puppet { Measure = 1 };
        toy.Bone(Joint.Body, Joint.Root, default);
        toy.Bone(Joint.Head, Joint.Body, default);
        new AnimalHead
        {
            Size = Head, Skull = new(1, .96f, .96f), Snout = default, Nose = Toybox.Toys.Animals.Nose.None, Smile = 0,
            EyeWay = new(.38f, .24f, .88f), Eye = .23f,
        }.Build(toy, Palette.Poppy);
        toy.Add(Joint.Head, Model.Of(b =>
        {
            b.Paint = ink;
            b.Tube(.05f, 6, On(-.4f, -.24f), On(-.23f, -.41f), On(0, -.47f), On(.23f, -.41f), On(.4f, -.24f));
            b.Paint = Palette.Honey;
            b.Ball(On(0, -.06f), new Vector3(.14f, .11f, .11f), 3);
            b.Paint = Palette.Blossom.Shine(.3f);
            foreach (float side in stackalloc[] { -.76f, .76f }) b.Ball(On(side, -.18f) * .94f, .15f, 3);
        }));
        return toy;

        static Vector3 On(float aside, float up) => Vector3.Normalize(new(aside, up, 1)) * new Vector3(1, .96f, .96f) * Head;
    }
}
