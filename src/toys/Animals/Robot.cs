namespace Toybox.Toys.Animals;

/// <summary>The plan of friendly robots: soft boxes with a face on a screen. They move, hold and feel as figures do.</summary>
public sealed record Robot : BodyPlan
{
    static readonly Colour steel = new(0xB9C6D0), dark = new(0x46526B);

    /// <summary>Half width, height and depth.</summary>
    public Vector3 Body { get; init; } = new(.50f, .46f, .40f);
    public Vector3 Face { get; init; } = new(.66f, .50f, .46f);

    /// <summary>How far edges are rounded, as a share of the way to a ball.</summary>
    public float Round { get; init; } = .5f;
    public float Legs { get; init; } = .42f;

    /// <summary>Rolls in place of walking.</summary>
    public bool Rolls { get; init; }
    public float Arms { get; init; } = .62f;
    public Colour Screen { get; init; } = new(0xCDEFF2);
    public Colour Trim { get; init; } = Palette.Honey;

    /// <summary>What is printed on the chest.</summary>
    public Badge Badge { get; init; } = Badge.Controls;

    protected override RiggedModel Make()
    {
        float hip = Legs + .20f;
        var toy = new RiggedModel { SeatHeight = .20f, UnitSize = Measure };
        toy.AddBone(Joint.Hips, Joint.Root, new(0, hip, 0));
        toy.AddBone(Joint.Body, Joint.Hips, default);
        var trunk = Model.Of(builder =>
        {
            builder.Paint = Paint.Tinted.Shine(.6f);
            using (builder.At(0, Body.Y, 0)) builder.Box(Body * 2, Soft(Body), 4);
        });
        toy.Add(Joint.Body, trunk, Fur);
        toy.Add(Joint.Body, Model.Of(builder =>
        {
            builder.Paint = steel.Shine(.7f);
            builder.Tube(.17f, 10, new(0, Body.Y * 1.9f, 0), new(0, Body.Y * 2 + .16f, 0));
        }));
        toy.SkinPictures.Add(new(Joint.Body, trunk.Peeled(p => new(.5f - p.X / (Body.X * 1.7f), 1.02f - p.Y / (Body.Y * 1.9f))),
            BadgeSheet.Sheet, (int)Badge));

        AddHead(toy);
        AddArms(toy);
        if (Rolls) AddWheels(toy);
        else AddLegs(toy, hip);
        return toy;
    }

    float Soft(Vector3 half) => Round * MathF.Min(half.X, MathF.Min(half.Y, half.Z));

    void AddHead(RiggedModel toy)
    {
        toy.AddBone(Joint.Head, Joint.Body, new(0, Body.Y * 2 + Face.Y + .06f, 0));
        toy.Add(Joint.Head, Model.Of(builder =>
        {
            builder.Paint = Paint.Tinted.Shine(.6f);
            builder.Box(Face * 2, Soft(Face), 4);
        }), Fur);
        var screen = Model.Of(builder =>
        {
            builder.Paint = Screen.Shine(.5f);
            using (builder.At(0, 0, Face.Z)) builder.Box(new(Face.X * 1.66f, Face.Y * 1.54f, .10f), .05f * (1 + Round));
        });
        toy.Add(Joint.Head, screen);
        float side = MathF.Min(Face.X * 1.66f, Face.Y * 1.72f);
        toy.PrintedFace = new(screen.Peeled(p => new(.5f - p.X / side, .53f - p.Y / side)), FaceSheet.Open, FaceSheet.Shut);
        toy.AddPair(Joint.EarRight, Joint.Head, new(Face.X, 0, 0), Model.Of(builder =>
        {
            builder.Paint = Trim.Shine(.6f);
            using (builder.At(new Vector3(.02f, 0, 0), roll: -90)) builder.Revolve(14, .04f, new(0, 0), new(.19f, 0), new(.15f, .13f),
                new(0, .15f));
        }), left: Model.Of(builder =>
        {
            builder.Paint = Trim.Shine(.6f);
            using (builder.At(new Vector3(-.02f, 0, 0), roll: 90)) builder.Revolve(14, .04f, new(0, 0), new(.19f, 0), new(.15f, .13f),
                new(0, .15f));
        }));
    }

    void AddArms(RiggedModel toy)
    {
        float half = Arms * .5f;
        var upper = Model.Of(builder =>
        {
            builder.Paint = Trim.Shine(.6f);
            builder.Ball(default, .17f, 4);
            builder.Paint = steel.Shine(.7f);
            builder.Tube(.10f, 8, new(0, -.08f, 0), new(0, -half, 0));
        });
        var lower = Model.Of(builder =>
        {
            builder.Paint = steel.Shine(.7f);
            builder.Ball(default, .12f, 3);
            builder.Paint = Paint.Tinted.Shine(.6f);
            builder.Revolve(12, .04f, new(0, -half), new(.17f, -half), new(.14f, -.04f), new(0, -.02f));
        });
        var hand = Model.Of(builder =>
        {
            builder.Paint = dark.Shine(.5f);
            foreach (float side in stackalloc[] { -1f, 1f })
                builder.Tube(.065f, 6, new(0, -.02f, side * .05f), new(0, -.12f, side * .16f), new(0, -.26f, side * .13f),
                    new(0, -.32f, side * .04f));
        });
        toy.AddPair(Joint.ArmRight, Joint.Body, new(Body.X + .08f, Body.Y * 1.62f, 0), upper, Fur, lean: new(0, 0, 14));
        toy.AddPair(Joint.ElbowRight, Joint.ArmRight, new(0, -half, 0), lower, Fur);
        toy.AddPair(Joint.HandRight, Joint.ElbowRight, new(0, -half, 0), hand, Fur);
    }

    void AddLegs(RiggedModel toy, float hip)
    {
        var leg = Model.Of(builder =>
        {
            builder.Paint = steel.Shine(.7f);
            builder.Tube(.13f, 9, new(0, .04f, 0), new(0, .26f - hip, 0));
            builder.Paint = Paint.Tinted.Shine(.6f);
            using (builder.At(0, -hip, .08f)) builder.Block(new(.46f, .32f, .66f), .12f, 3);
        });
        toy.AddPair(Joint.LegRight, Joint.Hips, new(Body.X * .56f, 0, 0), leg, Fur);
    }

    void AddWheels(RiggedModel toy)
    {
        float radius = (Legs + .20f) * .62f;
        toy.Add(Joint.Hips, Model.Of(builder =>
        {
            builder.Paint = dark.Shine(.5f);
            using (builder.At(0, -.06f, 0)) builder.Box(new(Body.X * 1.3f, .26f, Body.Z * 1.7f), .1f);
        }));
        toy.AddWheels(Joint.WheelBackRight, Body.X * .92f, 0, radius, Model.Of(builder =>
        {
            builder.Paint = dark.Shine(.2f);
            using (builder.At(new Vector3(-.12f, 0, 0), roll: -90)) builder.Revolve(20, .07f, new(0, 0), new(radius, 0), new(radius, .24f),
                new(0, .24f));
            builder.Paint = Trim.Shine(.6f);
            using (builder.At(new Vector3(.10f, 0, 0), roll: -90)) builder.Revolve(16, .03f, new(0, 0), new(radius * .6f, 0),
                new(radius * .5f, .06f), new(0, .07f));
            foreach (var way in Angle.Directions(4))
                builder.Ball(new(.14f, way.X * radius * .34f, way.Y * radius * .34f), .04f, 1);
        }));
    }
}
