namespace Mobbi.TrainSetGo;

/// <summary>What the tools of the wash look like.</summary>
static class ToolShapes
{
    public const float FlapArm = 1.7f, FlapWide = 2.4f, ClothLong = 2;

    public static readonly Vector3 BrushGrip = new(0, 1.5f, 0), GunMouth = new(0, .5f, 1.5f), GunFoot = new(0, -.62f, -.42f);

    /// <summary>Stands on its bristles.</summary>
    public static readonly Model Brush = Model.Later(b =>
    {
        for (int i = 0; i < 7; i++)
            foreach (float z in stackalloc[] { -.26f, .2f })
            {
                b.Paint = Palette.Honey.Mix(Palette.Milk, i % 2 * .35f).Shine(.15f);
                b.Tube(8, t => .15f + .035f * t, new((i - 3) * .27f, .7f, z), new((i - 3) * .33f, .18f, z * 1.3f));
            }
        b.In(Palette.Milk).Box(0, .68f, 0, new(2.2f, .16f, 1.04f), .08f);
        b.In(Palette.Poppy).Box(0, .92f, 0, new(2.26f, .46f, 1.1f), .22f, 3);
        b.In(Palette.Ocean)
            .Tube(.17f, 10, new(-.72f, 1.05f, 0), new(-.6f, 1.5f, 0), new(0, 1.62f, 0), new(.6f, 1.5f, 0), new(.72f, 1.05f, 0));
        b.Paint = Palette.Milk;
        foreach (var (x, radius) in stackalloc[] { (-.3f, .07f), (0, .11f), (.3f, .07f) })
            b.Dot(new(x, .92f, -.55f), -Vector3.UnitZ, radius);
    });

    /// <summary>Spouts along z; its middle is where a hand holds it.</summary>
    public static readonly Model Gun = Model.Later(b =>
    {
        b.In(Palette.Ocean).Tube(10, t => .25f - .03f * t, new(0, .35f, -.15f), GunFoot.Add(y: .12f));
        b.In(Palette.Milk).Tube(.075f, 7, new(0, .15f, .45f), new(0, -.15f, .36f), new(0, -.3f, .16f));
        using var _ = b.At(GunMouth with { Z = 0 }, pitch: 90);
        b.In(Palette.Carrot).Ball(new(0, .05f, 0), new Vector3(.52f, .85f, .52f), 7);
        b.In(Palette.Milk).Turn(18, .04f, new(0, .66f), new(.38f, .66f), new(.38f, .86f), new(0, .86f));
        b.In(Palette.Honey).Turn(20, .05f, new(0, .8f), new(.24f, .8f), new(.26f, 1.1f), new(.48f, 1.42f), new(.48f, 1.54f), new(0, 1.54f));
        b.In(Palette.Sky).Ball(new(0, 1.52f, 0), new Vector3(.34f, .06f, .34f), 4);
        b.In(Palette.Sky).Ball(new(0, -.1f, -.55f), new Vector3(.3f, .42f, .3f), 5);
        b.Both(.5f, x => b.In(Palette.Milk).Dot(new(x, .05f, 0), new(MathF.Sign(x), 0, 0), .2f));
    });

    /// <summary>A drum of hose on two legs. The hose leaves it at the top.</summary>
    public static readonly Model Reel = Model.Later(b =>
    {
        b.Paint = Palette.Ocean;
        b.Both(.62f, x => b.Tube(.1f, 8, new(0, 1, .1f), new(x, .1f, -.5f)));
        b.Both(.62f, x => b.Tube(.1f, 8, new(0, 1, .1f), new(x, .1f, .6f)));
        using var _ = b.At(0, 1.1f, 0);
        using (b.At(0, 0, .42f)) b.In(Palette.Poppy).Plaque(.95f, .14f);
        b.Paint = Palette.Lagoon;
        foreach (float z in stackalloc[] { -.22f, .08f })
            using (b.At(0, 0, z)) b.Hoop(.72f, .13f, 22);
        using (b.At(0, 0, -.24f))
        {
            b.Hoop(.48f, .13f, 18);
            b.In(Palette.Poppy).Plaque(.38f, .22f);
        }
        b.In(Palette.Milk).Dot(new(0, 0, -.46f), -Vector3.UnitZ, .18f);
    });

    /// <summary>Its hinge runs along x; two arms reach toward the viewer and carry a bar.</summary>
    public static readonly Model Flap = Model.Later(b =>
    {
        b.Paint = Palette.Milk;
        b.Tube(.14f, 8, new(-FlapWide / 2, 0, 0), new(FlapWide / 2, 0, 0));
        b.Both(FlapWide / 2 - .1f, x => b.Tube(.1f, 8, new(x, 0, 0), new(x, 0, -FlapArm)));
        b.In(Palette.Honey).Tube(.24f, 10, new(-FlapWide / 2, 0, -FlapArm), new(FlapWide / 2, 0, -FlapArm));
    });

    public static readonly Model Cloth = Model.Later(b =>
    {
        b.In(Paint.Tinted.Shine(.1f))
            .Cutout(b.Closed(.2f, new(-.22f, 0), new(-.25f, -ClothLong), new(.25f, -ClothLong), new(.22f, 0)), .14f, .06f);
        b.In(Palette.Milk.Shine(.1f)).Box(0, .42f - ClothLong, 0, new(.51f, .14f, .17f), .05f, 1);
    });
}
