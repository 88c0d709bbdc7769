namespace Mobbi.SchoolDays;

/// <summary>Models of the equipment in the yard, and positions of its parts.</summary>
static class YardToys
{
    /// <summary>Control points of the slide, which is a Bézier curve from the top of the whale down its nose.</summary>
    public static readonly Vector3[] Chute = [new(-2.7f, 4.25f, 0), new(-4.6f, 4.1f, 0), new(-4.3f, .55f, 0), new(-6.9f, .5f, 0)];

    /// <summary>Centre of the whale's head.</summary>
    public static readonly Vector3 Head = new(-2.2f, 2.05f, 0);

    /// <summary>Position at the top of the slide on which figures stand.</summary>
    public static readonly Vector3 SlideTop = new(-1.75f, 4.2f, 0);

    /// <summary>Seat on the whale's fin.</summary>
    public static readonly Vector3 Fin = new(-.3f, 1.5f, -2.35f);

    /// <summary>Pivot of the whale's tail.</summary>
    public static readonly Vector3 Tail = new(4.55f, 2.35f, 0);

    /// <summary>Centre of the hatch in the whale's side.</summary>
    public static readonly Vector3 Hatch = new(1.2f, 1.85f, -1.78f);

    /// <summary>Position from which the whale spouts water.</summary>
    public static readonly Vector3 Blowhole = new(.5f, 3.85f, 0);

    public const float HeadRadius = 2.1f;
    public const float HatchRadius = .85f;
    public const float SwingBarHeight = 4.6f;

    /// <summary>Height of the swing's seat relative to the bar from which it hangs.</summary>
    public const float SwingSeatOffset = -3.35f;

    /// <summary>Texture of a chalk drawing with a sun, a flower and a fish.</summary>
    public static readonly Texture Chalk = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1000 300'>
        <g fill='none' stroke-width='13' stroke-linecap='round' stroke-linejoin='round' opacity='.85'>
        <g stroke='#fff6c8'><circle cx='150' cy='150' r='52'/>
        <path d='M150 70 V34 M150 230 V266 M70 150 H34 M230 150 H266 M94 94 L68 68 M206 206 L232 232 M94 206 L68 232 M206 94 L232 68'/></g>
        <path stroke='#fff' d='M500 190 V276 M500 240 q-40 -6 -52 -36 M500 250 q36 -4 46 -28'/>
        <path stroke='#ffd9ec' d='M500 108 q-46 -66 0 -82 q46 16 0 82 q66 -46 82 0 q-16 46 -82 0 q46 66 0 82
            q-46 -16 0 -82 q-66 46 -82 0 q16 -46 82 0'/>
        <g stroke='#d6f1ff'><path d='M740 160 q84 -104 176 0 q-92 104 -176 0 l-52 -52 v104 z'/>
        <path d='M868 138 h2 M800 128 q26 32 0 64'/></g>
        </g></svg>
        """, 1000, 300);

    static readonly Colour skin = new(0x3A86E0);
    static readonly Colour light = new(0x7DB8F4);
    static readonly Colour belly = new(0xE4F2FB);

    /// <summary>Model of the whale with the slide, without its tail and hatch.</summary>
    public static readonly Model Whale = Model.Create(static mesh =>
    {
        mesh.SetPaint(skin.WithGloss(.5f)).AddMetaballs([new(Head.X, Head.Y, Head.Z, HeadRadius), new(.1f, 1.95f, 0, 1.95f),
            new(2.3f, 1.6f, 0, 1.35f), new(3.9f, 1.65f, 0, .75f)],
            melt: 1, detail: 16, floor: 0);
        mesh.SetPaint(belly.WithGloss(.4f)).AddSphere(new(-1.75f, .95f, -.1f), new Vector3(2.5f, .98f, 2.06f), detail: 12);
        mesh.SetPaint(belly.Mix(light, .6f));
        // Grooves along the belly.
        for (int i = 0; i < 4; i++)
        {
            float y = .35f + .3f * i;
            mesh.AddTube(.05f, 6, [.. Enumerable.Range(0, 9).Select(k =>
            {
                float x = -3.6f + k * .42f;
                float depth = 1 - MathF.Pow((x + 1.75f) / 2.5f, 2) - MathF.Pow((y - .95f) / .98f, 2);
                return new Vector3(x, y, -.1f - 2.07f * MathF.Sqrt(MathF.Max(depth, .02f)));
            })]);
        }
        // The face is on the side of the camera.
        Vector3 eye = new(-3.1f, 2.55f, -1.72f);
        mesh.SetPaint(Palette.Milk).AddSphere(eye, new Vector3(.4f, .48f, .24f), detail: 7);
        mesh.SetPaint(Palette.Night).AddSphere(eye + new Vector3(-.06f, -.03f, -.14f), new Vector3(.26f, .33f, .15f), detail: 7);
        mesh.SetPaint(Palette.Milk).AddSphere(eye + new Vector3(.03f, .12f, -.28f), .09f, detail: 4);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(-2.5f, 1.95f, -1.98f), new Vector3(.34f, .22f, .12f), detail: 6);
        // Fin that serves as a seat, and the deck.
        mesh.SetPaint(light.WithGloss(.5f)).AddSphere(Fin.Add(y: -.2f), new Vector3(1.15f, .24f, .85f), detail: 9);
        mesh.SetPaint(Palette.Poppy).AddRevolved(SlideTop.Add(y: -.4f), 30, .1f, new(0, 0), new(1.15f, 0), new(1.15f, .34f), new(0, .34f));
        mesh.SetPaint(light).AddTube(.1f, 8, SlideTop + new Vector3(.75f, -.1f, .75f), SlideTop + new Vector3(.95f, .95f, .75f),
            SlideTop + new Vector3(1.1f, .95f, 0), SlideTop + new Vector3(.95f, .95f, -.75f), SlideTop + new Vector3(.75f, -.1f, -.75f));
        mesh.SetPaint(skin.Mix(Palette.Night, .3f))
            .AddRevolved(Blowhole.Add(y: -.1f), 20, .05f, new(0, 0), new(.34f, 0), new(.3f, .2f), new(0, .12f));
        // Dark opening behind the hatch, and its frame.
        using (mesh.PushTransform(Hatch.X, Hatch.Y, Hatch.Z + .12f))
            mesh.SetPaint(Palette.Night.Mix(skin, .3f)).AddUprightDisc(HatchRadius, .2f);
        using (mesh.PushTransform(Hatch.X, Hatch.Y, Hatch.Z - .02f))
            mesh.SetPaint(Palette.Honey).AddUprightRing(HatchRadius + .06f, .12f, segments: 32);
        DrawChute(mesh);
    });

    /// <summary>Model of the tail of the whale, with two flukes that serve as seats. The tail rotates about its pivot.</summary>
    public static readonly Model Flukes = Model.Create(static mesh =>
    {
        mesh.SetPaint(skin.WithGloss(.5f)).AddTube(.5f, 14, new(0, -1, 0), new(0, .3f, 0));
        mesh.ForBothSides(1.2f, x => mesh.AddSphere(new(x, .45f, 0), new Vector3(1.25f, .3f, .85f), detail: 10));
        mesh.SetPaint(light).ForBothSides(1.35f, x => mesh.AddSphere(new(x, .6f, 0), new Vector3(.8f, .22f, .55f), detail: 8));
    });

    /// <summary>Model of the lid of the hatch. Its pivot is the hinge on the left.</summary>
    public static readonly Model HatchLid = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(HatchRadius, 0, 0))
        {
            mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .25f).WithGloss(.5f)).AddUprightDisc(HatchRadius, .2f);
            using (mesh.PushTransform(0, 0, -.16f)) mesh.SetPaint(Palette.Sky.WithGloss(1)).AddUprightDisc(.45f, .12f);
        }
    });

    public static readonly Model SwingFrame = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddTube(.15f, 10, new(-1.75f, SwingBarHeight, 0), new(1.75f, SwingBarHeight, 0));
        mesh.SetPaint(Palette.Leaf.WithGloss(.4f));
        mesh.ForBothSides(1.6f, x =>
        {
            foreach (float z in stackalloc[] { -1.2f, 1.2f }) mesh.AddTube(.15f, 10, new(x * 1.1f, 0, z), new(x, SwingBarHeight, 0));
        });
    });

    /// <summary>Model of the seat and the ropes of the swing. The pivot is at the bar from which they hang.</summary>
    public static readonly Model SwingSeatModel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f))
            .ForBothSides(.8f, x => mesh.AddTube(.06f, 7, new(x, 0, 0), new(x, SwingSeatOffset, 0)));
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddBox(0, SwingSeatOffset - .1f, 0, new(1.95f, .18f, .85f), .08f);
    });

    public static readonly Model Flower = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Blossom.WithGloss(.4f));
        for (int i = 0; i < 6; i++)
        {
            var direction = Angle.Direction(i * 60) * .42f;
            mesh.SetPaint((i % 2 == 0 ? Palette.Blossom : Palette.Plum.Mix(Palette.Blossom, .4f)).WithGloss(.4f))
                .AddSphere(new(direction, 0), new Vector3(.3f, .3f, .12f), detail: 6);
        }
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), new Vector3(.27f, .27f, .16f), detail: 6);
    });

    /// <summary>Model of the control panel of the rocket, with a red button and a screen.</summary>
    public static readonly Model ControlPanel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Plum.WithGloss(.4f)).AddStandingBox(0, 0, .1f, new(1.9f, 1.5f, 1.1f), .2f);
        using (mesh.PushTransform(new Vector3(0, 1.5f, -.05f), pitch: -28))
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddBox(0, .1f, 0, new(2, .3f, 1.5f), .14f);
            mesh.SetPaint(Palette.Poppy.WithGloss(.8f))
                .AddRevolved(new(0, .22f, -.12f), 28, .1f, new(0, 0), new(.48f, 0), new(.45f, .26f), new(0, .34f));
            mesh.SetPaint(Palette.Honey).ForBothSides(.74f, x => mesh.AddSphere(new(x, .27f, -.3f), .12f));
        }
        mesh.SetPaint(Palette.Night).AddStandingBox(0, 1.6f, .55f, new(1.6f, 1.2f, .24f), .12f);
        mesh.SetPaint(Palette.Lime.WithGlow(.8f)).AddTube(.05f, 6, new(-.5f, 2, .41f), new(-.15f, 2.1f, .41f), new(.2f, 2.45f, .41f),
            new(.5f, 2.5f, .41f));
    });

    /// <summary>Model of the launch pad of the rocket.</summary>
    public static readonly Model PadRing = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.3f))
            .AddRevolved(40, .05f, new(0, 0), new(2.7f, 0), new(2.6f, .14f), new(0, .14f));
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, .1f, 0), 40, .03f, new(2.05f, 0), new(2.35f, 0), new(2.35f, .07f),
            new(2.05f, .07f));
    });

    /// <summary>Model of the round door of the rocket. Its pivot is the hinge on the left.</summary>
    public static readonly Model RocketDoor = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(1.12f, 0, 0))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.7f)).AddUprightDisc(1.12f, .2f);
            using (mesh.PushTransform(0, .1f, -.16f)) mesh.SetPaint(Palette.Sky.WithGloss(1)).AddUprightDisc(.55f, .12f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(.82f, 0, -.26f), .13f);
        }
    });

    /// <summary>Returns the model of a hopscotch square with its number.</summary>
    /// <param name="number">From 1 to 10.</param>
    public static Model CreateHopscotchSquare(int number, Colour colour) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour.WithGloss(.2f)).AddBox(0, .03f, 0, new(1.5f, .1f, 1.5f), .04f, steps: 1);
        using (mesh.PushTransform(new Vector3(number == 10 ? -.28f : 0, .07f, -.55f), pitch: 90))
        {
            mesh.SetPaint(Palette.Milk);
            if (number < 10) mesh.AddGlyph((char)('0' + number), height: 1.1f, thickness: .1f);
            else
            {
                mesh.AddGlyph('1', height: 1.1f, thickness: .1f);
                using (mesh.PushTransform(.62f, 0, 0)) mesh.AddGlyph('0', height: 1.1f, thickness: .1f);
            }
        }
    });

    /// <summary>Model of curved lines on both sides of a ringing bell.</summary>
    public static readonly Model RingingLines = Model.Create(static mesh => mesh.SetPaint(Palette.Honey).ForBothSides(1, side =>
    {
        foreach (float radius in stackalloc[] { .82f, 1.06f })
            mesh.AddTube(.045f, 8, [.. Enumerable.Range(-3, 7)
                .Select(i => new Vector3(side * radius * MathF.Cos(i * .16f), .55f + radius * MathF.Sin(i * .16f), 0))]);
    }));

    static void DrawChute(MeshBuilder mesh)
    {
        // The slide consists of parallel tubes. The outermost tubes are higher and form the rails.
        const int Segments = 20;
        const int TubesPerSide = 5;
        var path = Enumerable.Range(0, Segments + 1)
            .Select(static i => Paths.WayPath.Bezier.GetPoint(Chute[0], Chute[1], Chute[2], Chute[3], i / (float)Segments))
            .ToArray();
        for (int i = -TubesPerSide; i <= TubesPerSide; i++)
        {
            bool isRail = Math.Abs(i) == TubesPerSide;
            Vector3 offset = new(0, isRail ? .14f : -.16f, .19f * i);
            mesh.SetPaint((isRail ? Palette.Carrot : Palette.Honey).WithGloss(.6f))
                .AddTube(isRail ? .17f : .15f, 8, [.. path.Select(point => point + offset)]);
        }
    }
}
