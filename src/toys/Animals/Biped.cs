namespace Toybox.Toys.Animals;

/// <summary>
/// The plan of everything round that stands on two legs: bears, monkeys, penguins. It has the joints of the small figure and moves with
/// the same clips.
/// </summary>
public sealed record Biped : BodyPlan
{
    /// <summary>Half width, height and depth of a pear.</summary>
    public Vector3 Body { get; init; } = new(.70f, .74f, .62f);

    /// <summary>How much narrower the pear is at the top.</summary>
    public float Shoulders { get; init; } = .72f;
    public float Legs { get; init; } = .34f;
    public float LegThick { get; init; } = .27f;

    /// <summary>How much longer than high the feet are.</summary>
    public float FootLong { get; init; } = 1.5f;
    public float Arms { get; init; } = .72f;
    public float ArmThick { get; init; } = .20f;

    /// <summary>Flat arms without elbows.</summary>
    public bool Wings { get; init; }
    public TailShape Tail { get; init; } = TailShape.Stub;
    public Colour? Feet { get; init; }
    public Colour? Limbs { get; init; }
    public Colour? TailTip { get; init; }

    static readonly Paint fur = Paint.Tinted.Shine(.3f);

    protected override RiggedModel Make()
    {
        float hip = HipOver(Legs * Proportions.Legs), head = Head.Size * Proportions.Head;
        var model = new RiggedModel { SeatHeight = .20f + Body.Y * .08f, UnitSize = Measure };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hip, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        var pear = Sdf.Ellipsoid(Body.X, Body.Y, Body.Z).Tapered(-Body.Y * .4f, 1.06f, Body.Y, Shoulders).At(0, Body.Y * .76f, 0);
        var belly = Sdf.Ellipsoid(Body.X * .72f, Body.Y * .76f, Body.Z).At(0, Body.Y * .68f, Body.Z * .75f);
        model.Add(Joint.Body, ShapeMesher.Build(pear, fur, [.. Coats(Pattern), .. PaintRegion.Of(Belly, belly)]), Fur);

        model.AddBone(Joint.Head, Joint.Body, new(0, Body.Y * 1.46f + head * .62f, .05f), size: new(Proportions.Head));
        Head.Build(model, Fur, Proportions);
        AddArms(model, Limbs ?? Fur);
        AddLegs(model, Limbs ?? Fur, hip);
        model.AddBone(Joint.Tail, Joint.Body, new(0, Body.Y * .28f, -Body.Z * .92f));
        model.Add(Joint.Tail, Tail.Cast(fur, TailTip), Fur);
        return model;
    }

    static float HipOver(float legs) => legs + .20f;

    void AddArms(RiggedModel model, Colour colour)
    {
        float half = Arms * .52f, t = ArmThick;
        Vector3 shoulder = new(Body.X * Shoulders * .84f, Body.Y * 1.20f, 0), lean = new(0, 0, 28);
        if (Wings)
        {
            var wing = Sdf.Ellipsoid(t * 1.2f, Arms * .62f, t * 1.5f).At(0, -Arms * .5f, 0);
            model.AddPair(Joint.ArmRight, Joint.Body, shoulder, ShapeMesher.Build(wing, fur).Flattened(x: .42f), colour, lean);
            return;
        }
        var forearm = Sdf.Capsule(default, new(0, -Arms * .42f, 0), t, t * .95f).With(.06f, Sdf.Ball(t * 1.14f).At(0, -Arms * .5f, .02f));
        model.AddPair(Joint.ArmRight, Joint.Body, shoulder, ShapeMesher.Build(Sdf.Capsule(default, new(0, -half, 0), t * 1.05f, t), fur),
            colour, lean);
        model.AddPair(Joint.ElbowRight, Joint.ArmRight, new(0, -half, 0),
            ShapeMesher.Build(forearm, fur, PaintRegion.Of(Feet, Sdf.HalfSpace(Vector3.UnitY, -Arms * .36f))), colour);
        // Paws are cast on the forearm; their joints are there to hold things.
        model.AddBone(Joint.HandRight, Joint.ElbowRight, new(0, -Arms * .42f, 0));
        model.AddBone(Joint.HandLeft, Joint.ElbowLeft, new(0, -Arms * .42f, 0));
    }

    void AddLegs(RiggedModel model, Colour colour, float now)
    {
        float hip = HipOver(Legs), t = LegThick;
        var leg = Sdf.Join(.08f, Sdf.Capsule(default, new(0, .12f - hip, 0), t, t * .92f),
            Sdf.Block(t * 1.1f, .20f, t * FootLong, .19f).At(0, .18f - hip, t * (FootLong - 1.05f)));
        model.AddPair(Joint.LegRight, Joint.Hips, new(Body.X * .48f, 0, 0),
            ShapeMesher.Build(Stands(leg, hip), fur, PaintRegion.Of(Feet, Sdf.HalfSpace(Vector3.UnitY, .28f - hip))), colour,
            size: new(1, now / hip, 1));
    }
}
