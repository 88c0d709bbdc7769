namespace Toybox.Toys.Animals;

/// <summary>Body plan for seahorses: an upright body with a curled tail, a crest of fins and a tubular snout.</summary>
public sealed record SeaHorse : BodyPlan
{
    public Colour FinColour { get; init; } = Palette.Blossom;

    static readonly Paint wetSkin = Paint.Tinted.WithGloss(.45f);

    public SeaHorse() => Head = new()
    {
        Size = .46f,
        SnoutSize = new(.24f, .24f, .62f),
        SnoutDrop = .24f,
        Nose = Nose.None,
        SmileWidth = 0,
        HasChin = false,
        EyeSize = .24f,
        CheekColour = new(0xF08A8A),
    };

    protected override RiggedModel BuildModel()
    {
        var model = CreateRig(seatHeight: .62f, hipHeight: .98f);
        model.AddPart(Joint.Body, BuildTorso(), BodyColour);
        AddHead(model, Joint.Body, new(0, .9f, .12f));
        model.AddPart(Joint.Head, BuildCrest(new(0, .44f, -.02f), new(0, .34f, -.26f), new(0, .1f, -.42f)), FinColour);
        model.AddPart(Joint.Body, BuildCrest(new(0, .42f, -.26f), new(0, .14f, -.38f), new(0, -.14f, -.3f)), FinColour);
        AddTail(model);
        AddFins(model);
        return model;
    }

    Model BuildTorso()
    {
        var neck = Sdf.Capsule(new(0, .3f, 0), new(0, .66f, .04f), radius: .24f, endRadius: .2f);
        var torso = Sdf.Ellipsoid(.3f, .42f, .4f).At(0, .06f, .05f).UnionWith(blendDistance: .12f, neck);
        var belly = Sdf.Ellipsoid(.24f, .44f, .3f).At(0, .06f, .38f);
        return ShapeMesher.Build(torso, wetSkin, [.. ScaleRegions(Pattern), .. PaintRegion.Optional(BellyColour, belly, gloss: .4f)]);
    }

    void AddTail(RiggedModel model)
    {
        Vector3 bend = new(0, -.5f, -.04f);
        var straightPart = Sdf.CapsuleChain(radius: .21f, endRadius: .13f, default, new(0, -.28f, -.1f), bend);
        var curl = Sdf.CapsuleChain(radius: .13f, endRadius: .06f, default, new(0, -.12f, .16f), new(0, -.04f, .34f), new(0, .13f, .34f),
            new(0, .15f, .18f));
        model.AddBone(Joint.Tail, Joint.Body, new(0, -.26f, -.02f));
        model.AddPart(Joint.Tail, ShapeMesher.Build(straightPart, wetSkin), BodyColour);
        model.AddBone(Joint.TailMiddle, Joint.Tail, bend);
        model.AddPart(Joint.TailMiddle, ShapeMesher.Build(curl, wetSkin), BodyColour);
    }

    void AddFins(RiggedModel model)
    {
        var upperLobe = Sdf.Capsule(default, new(.2f, .1f, -.1f), radius: .07f, endRadius: .1f);
        var lowerLobe = Sdf.Capsule(default, new(.22f, -.06f, -.1f), radius: .07f, endRadius: .09f);
        var fin = ShapeMesher.Build(Sdf.SmoothUnion(blendDistance: .03f, upperLobe, lowerLobe), wetSkin).Scaled(z: .5f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(.27f, .16f, 0), fin, FinColour, leftModel: fin.Mirrored());
    }

    static Model BuildCrest(params Vector3[] knobs)
    {
        var crest = Sdf.SmoothUnion(blendDistance: .05f, [.. knobs.Select(position => Sdf.Ellipsoid(.14f, .12f, .12f).At(position))]);
        return ShapeMesher.Build(crest, wetSkin).Scaled(x: .5f);
    }
}
