namespace Toybox.Toys.Animals;

/// <summary>Body plan of animals that walk on four legs.</summary>
public sealed record Quadruped : BodyPlan
{
    public Vector3 Body { get; init; } = new(.54f, .52f, .74f);
    public float LegLength { get; init; } = .42f;
    public float LegThickness { get; init; } = .22f;
    public float NeckLength { get; init; }

    /// <summary>Angle between the neck and the vertical, in degrees. At 90, the neck points straight ahead.</summary>
    public float NeckAngle { get; init; } = 40;

    /// <summary>Thickness of the neck at the shoulders, relative to the height of the body.</summary>
    public float NeckThickness { get; init; } = .62f;
    public TailShape Tail { get; init; } = TailShape.Stub;

    /// <summary>Painted pattern of the neck, relative to the neck joint. Null to use the pattern of the body.</summary>
    public PaintRegion[]? NeckPattern { get; init; }

    /// <summary>Radius of the thighs, for animals that hop or sit. 0 for plain hind legs.</summary>
    public float HaunchRadius { get; init; }

    /// <summary>Length of the flippers that replace the legs. 0 for an animal with legs.</summary>
    public float FlipperLength { get; init; }

    /// <summary>Colour of a pair of half-folded wings, or null for no wings.</summary>
    public Colour? WingColour { get; init; }
    public Colour? FootColour { get; init; }
    public Colour? TailTipColour { get; init; }

    static readonly Paint fur = Paint.Tinted.WithGloss(.3f);

    protected override RiggedModel BuildModel()
    {
        float legs = LegLength * Proportions.Legs;
        float middle = legs + Body.Y * .82f;
        float hip = GetHipHeight(legs);
        var model = new RiggedModel { SeatHeight = Body.Y * .95f, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, middle, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddPart(Joint.Body, BuildTorso(), Fur);
        AddNeck(model);
        Head.AddTo(model, Fur, Proportions);
        model.AddBone(Joint.Tail, Joint.Body, new(0, Body.Y * .45f, -Body.Z * .93f));
        model.AddPart(Joint.Tail, Tail.CreateModel(fur, TailTipColour), Fur);

        if (WingColour is { } wings) AddWings(model, wings);
        if (FlipperLength > 0)
        {
            AddFlippers(model);
            return model;
        }
        float full = GetHipHeight(LegLength);
        Vector3 position = new(Body.X - LegThickness * .95f, hip - middle, Body.Z - LegThickness * 1.25f);
        Vector3 size = new(1, hip / full, 1);
        var leg = CreateLeg(full);
        var hindleg = HaunchRadius > 0 ? CreateLeg(full, HaunchRadius) : leg;
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, position, leg, Fur, size: size);
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, position with { Z = -position.Z }, hindleg, Fur, size: size);
        return model;
    }

    void AddFlippers(RiggedModel model)
    {
        float f = FlipperLength;
        Model Fin(float size) =>
            ShapeMesher.Build(Sdf.Capsule(default, new(f * size, 0, -f * size * .5f), f * .24f, f * size * .34f), fur).Scaled(y: .42f);
        Vector3 position = new(Body.X * .72f, -Body.Y * .34f, Body.Z * .56f);
        Model fore = Fin(1);
        Model hind = Fin(.62f);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, position, fore, Fur, lean: new(0, 0, -14), left: fore.Mirrored());
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, position with { Z = -Body.Z * .66f }, hind, Fur, lean: new(0, 26, -12),
            left: hind.Mirrored());
    }

    void AddWings(RiggedModel model, Colour colour)
    {
        var wing = Model.Create(AnimalParts.CreateMembrane(.92f, colour, Fur));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(Body.X * .42f, Body.Y * .80f, Body.Z * .18f), wing, lean: new(-14, 28, 12),
            left: wing.Mirrored());
    }

    float GetHipHeight(float legs) => legs * .85f + Body.Y * .47f;

    Model BuildTorso()
    {
        float end = Body.Y * 1.05f;
        var trunk = Sdf.SmoothUnion(Body.Y * .6f,
            Sdf.Ellipsoid(Body.X * .98f, Body.Y * .94f, Body.Z * .8f),
            Sdf.Ellipsoid(Body.X, Body.Y, end).At(0, 0, Body.Z - Body.Y),
            Sdf.Ellipsoid(Body.X * 1.02f, Body.Y * .98f, end).At(0, -.02f, Body.Y - Body.Z));
        var belly = Sdf.Ellipsoid(Body.X * .74f, Body.Y * .8f, Body.Z * .9f).At(0, -Body.Y * .66f, 0);
        return ShapeMesher.Build(trunk, fur, [.. ScaleRegions(Pattern), .. PaintRegion.Optional(Belly, belly)]);
    }

    void AddNeck(RiggedModel model)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(NeckAngle));
        float head = Head.Size * Proportions.Head;
        Vector3 up = new(0, cos, sin);
        Vector3 shoulder = new(0, Body.Y * .42f, Body.Z - Body.Y * .62f);
        model.AddBone(Joint.Neck, Joint.Body, shoulder);
        if (NeckLength > 0)
        {
            var neck = Sdf.Capsule(-up * .1f, up * (NeckLength + Head.Size * .3f), Body.Y * NeckThickness, Head.Size * .50f);
            model.AddPart(Joint.Neck, ShapeMesher.Build(neck, fur,
                ScaleRegions(NeckPattern ?? Pattern.Select(coat => coat with { Region = coat.Region.At(-shoulder) }))), Fur);
        }
        model.AddBone(Joint.Head, Joint.Neck, up * NeckLength + new Vector3(0, head * .55f, head * .42f), size: new(Proportions.Head));
    }

    Model CreateLeg(float hip, float haunch = 0)
    {
        float t = LegThickness;
        var leg = Sdf.SmoothUnion(.06f,
            Sdf.Capsule(default, new(0, t * .8f - hip, 0), t * 1.05f, t * .92f),
            Sdf.Box(t * 1.1f, t * .62f, t * (haunch > 0 ? 1.7f : 1.2f), t * .55f).At(0, t * .60f - hip, t * (haunch > 0 ? .6f : .16f)));
        if (haunch > 0) leg = leg.UnionWith(.08f, Sdf.Ellipsoid(haunch * .62f, haunch, haunch * 1.05f).At(haunch * .2f, 0, haunch * .1f));
        return ShapeMesher.Build(CutAtGround(leg, hip), fur,
            PaintRegion.Optional(FootColour, Sdf.HalfSpace(Vector3.UnitY, t * .85f - hip)));
    }
}
