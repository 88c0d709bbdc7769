namespace Toybox.Toys.Animals;

/// <summary>Skeleton and body shapes of characters without legs, such as snowmen and ghosts.</summary>
public sealed record LeglessBody : BodyPlan
{
    /// <summary>Paint of the character's body, which takes on the colour of the character.</summary>
    static readonly Paint skin = Paint.Tinted.WithGloss(.3f);

    /// <summary>Radius of the character's body at the ground, in peg spacings.</summary>
    public float BottomRadius { get; init; } = .7f;

    /// <summary>Radius of the character's body below the head, in peg spacings.</summary>
    public float TopRadius { get; init; } = .5f;

    /// <summary>Height of the top of the character's body above the ground, in peg spacings.</summary>
    public float Height { get; init; } = 1;

    /// <summary>Number of waves along the hem of a ghost. 0 for a snowman, whose body is two balls.</summary>
    public int HemWaves { get; init; }

    /// <summary>Whether the character's arms are twigs, as on a snowman.</summary>
    public bool HasTwigArms { get; init; }

    protected override RiggedModel BuildModel()
    {
        float headSize = Head.Size * Proportions.Head;
        var model = new RiggedModel { SeatHeight = .05f, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, .05f, 0));
        model.AddBone(Joint.Body, Joint.Hips, new(0, -.05f, 0));
        var body = HemWaves == 0 ? CreateTwoBalls() : CreateWavySheet();
        model.AddPart(Joint.Body, ShapeMesher.Build(body, skin, ScaleRegions(Pattern)), BodyColour);
        model.AddBone(Joint.Head, Joint.Body, new(0, Height + TopRadius * .62f + headSize * .62f, .03f), scale: new(Proportions.Head));
        Head.AddTo(model, BodyColour, Proportions);

        AddArms(model);
        return model;
    }

    void AddArms(RiggedModel model)
    {
        Vector3 spread = new(0, 0, 78);
        Vector3 raisedForward = new(-20, 0, 48);
        Vector3 shoulder = new(TopRadius * .86f, Height + TopRadius * .3f, 0);
        if (HasTwigArms)
        {
            model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, Model.Create(DrawTwig), eulerAngles: spread);
            return;
        }
        var arm = ShapeMesher.Build(Sdf.Capsule(default, new(0, -.42f, .02f), radius: .17f, endRadius: .13f), skin);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, arm, BodyColour, eulerAngles: raisedForward);
    }

    Shape CreateTwoBalls()
    {
        var bottom = Sdf.Sphere(BottomRadius).At(0, BottomRadius * .86f, 0);
        var top = Sdf.Sphere(TopRadius).At(0, Height + TopRadius * .2f, 0);
        return Sdf.SmoothUnion(.1f, bottom, top).IntersectedWith(.06f, Sdf.Above(0));
    }

    Shape CreateWavySheet()
    {
        var sheet = Sdf.Capsule(new(0, .1f, 0), new(0, Height, 0), BottomRadius, TopRadius);
        return sheet.IntersectedWith(.08f, p =>
        {
            float wave = .055f * MathF.Cos(MathF.Atan2(p.Z, p.X) * HemWaves);
            return (.12f + wave - p.Y) * .7f;
        });
    }

    static void DrawTwig(MeshBuilder mesh)
    {
        mesh.Paint = AnimalColours.Bark.WithGloss(.2f);
        mesh.AddTaperedTube(startRadius: .06f, endRadius: .04f, segments: 6, default, new(.02f, -.36f, 0), new(-.02f, -.72f, .04f));
        mesh.AddTube(radius: .032f, segments: 5, new(.01f, -.5f, .02f), new(.14f, -.66f, .06f));
        mesh.AddTube(radius: .032f, segments: 5, new(0, -.58f, .03f), new(-.14f, -.72f, .02f));
    }
}
