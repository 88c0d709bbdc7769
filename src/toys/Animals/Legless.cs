namespace Toybox.Toys.Animals;

/// <summary>The plan of those who have no legs and stand on their hem: snowmen and ghosts.</summary>
public sealed record Legless : BodyPlan
{
    /// <summary>Radius at the ground and below the head.</summary>
    public float Bottom { get; init; } = .7f;
    public float Waist { get; init; } = .5f;

    /// <summary>How high the upper ball is.</summary>
    public float High { get; init; } = 1;

    /// <summary>Waves in the hem; 0 for a ball.</summary>
    public int Hem { get; init; }

    /// <summary>Twigs for arms.</summary>
    public bool Twigs { get; init; }

    static readonly Paint skin = Paint.Tinted.Shine(.3f);

    protected override RiggedModel Make()
    {
        float head = Head.Size * Proportions.Head;
        var model = new RiggedModel { SeatHeight = .05f, UnitSize = Measure };
        model.AddBone(Joint.Hips, Joint.Root, new(0, .05f, 0));
        model.AddBone(Joint.Body, Joint.Hips, new(0, -.05f, 0));
        var body = Hem == 0
            ? Sdf.Join(.10f, Sdf.Ball(Bottom).At(0, Bottom * .86f, 0), Sdf.Ball(Waist).At(0, High + Waist * .2f, 0)).Within(.06f,
                Sdf.HalfSpace(-Vector3.UnitY, 0))
            : Sdf.Capsule(new(0, .10f, 0), new(0, High, 0), Bottom, Waist).Within(.08f, p =>
            {
                float wave = .055f * MathF.Cos(MathF.Atan2(p.Z, p.X) * Hem);
                return (.12f + wave - p.Y) * .7f;
            });
        model.Add(Joint.Body, ShapeMesher.Build(body, skin, Coats(Pattern)), Fur);
        model.AddBone(Joint.Head, Joint.Body, new(0, High + Waist * .62f + head * .62f, .03f), size: new(Proportions.Head));
        Head.Build(model, Fur, Proportions);

        Vector3 shoulder = new(Waist * .86f, High + Waist * .30f, 0);
        if (!Twigs)
        {
            model.AddPair(Joint.ArmRight, Joint.Body, shoulder,
                ShapeMesher.Build(Sdf.Capsule(default, new(0, -.42f, .02f), .17f, .13f), skin), Fur, lean: new(-20, 0, 48));
            return model;
        }
        var twig = Model.Of(mesh =>
        {
            mesh.Paint = AnimalColours.Bark.Shine(.2f);
            mesh.Tube(6, t => .06f - .02f * t, default, new(.02f, -.36f, 0), new(-.02f, -.72f, .04f));
            mesh.Tube(.032f, 5, new(.01f, -.50f, .02f), new(.14f, -.66f, .06f));
            mesh.Tube(.032f, 5, new(0, -.58f, .03f), new(-.14f, -.72f, .02f));
        });
        model.AddPair(Joint.ArmRight, Joint.Body, shoulder, twig, lean: new(0, 0, 78));
        return model;
    }
}
