namespace Mobbi.UnderTheSea;

/// <summary>Builds the rigged models of the whales.</summary>
static class WhaleModel
{
    static readonly Colour mouth = new(0x7A1F3C);
    static readonly Colour tongue = new(0xF0788C);
    static readonly Colour belly = new(0xE8F2F4);

    static readonly Paint skinPaint = Paint.Tinted.WithGloss(.6f);

    // Positions of the joints, in units.
    static readonly Vector3 jawHinge = new(0, -.32f, .35f);
    static readonly Vector3 tailBase = new(0, .05f, -1.15f);
    static readonly Vector3 flukeBase = new(0, .5f, -1.15f);

    static readonly Vector3 bodyCentre = new(0, 0, .55f);

    /// <summary>Builds a rigged model of a whale, about 5 units long. The head and the jaw are cut from the same shape.</summary>
    public static RiggedModel Build(Colour skin, float eyeSize)
    {
        var torso = Sdf.Capsule(new(0, 0, -.2f), tailBase, radius: .95f, endRadius: .66f);
        var body = Sdf.Ellipsoid(1.2f, 1.18f, 1.6f).At(bodyCentre).UnionWith(.5f, torso);
        var mouthSpace = body.Inflated(-.12f);
        var jawSpace = Sdf.HalfSpace(Vector3.Normalize(new(0, 1, .1f)), height: -.27f)
            .IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitZ, -jawHinge.Z));

        var model = CreateSkeleton();
        AddBody(model, body.SubtractedBy(.06f, jawSpace), mouthSpace, skin);
        AddJaw(model, body.Inflated(.03f).IntersectedWith(.08f, jawSpace), mouthSpace);
        AddTail(model, skin);
        AddFins(model, skin);
        AnimalEyes.AddPair(model, body, bodyCentre, new(1, .1f, .62f), eyeSize);
        AddCheeks(model, body);
        return model;
    }

    static RiggedModel CreateSkeleton()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Hips, Joint.Root, default);
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        model.AddBone(Joint.Jaw, Joint.Head, jawHinge);
        model.AddBone(Joint.Tail, Joint.Body, tailBase);
        model.AddBone(Joint.TailTip, Joint.Tail, flukeBase);
        return model;
    }

    static void AddBody(RiggedModel model, Shape body, Shape mouthSpace, Colour skin)
    {
        var bellyPatch = new PaintRegion(Sdf.Below(-.36f), belly.WithGloss(.6f));
        var dots = Patterns.Dots(new(.8f, .88f, .2f, .15f), new(1, .58f, -.1f, .12f), new(.62f, .9f, -.3f, .11f)).Mirrored();
        var spots = new PaintRegion(dots, belly.WithGloss(.6f));
        model.AddPart(Joint.Body, ShapeMesher.Build(body, skinPaint, [bellyPatch, spots, new(mouthSpace, mouth)]), skin);
    }

    static void AddJaw(RiggedModel model, Shape jaw, Shape mouthSpace)
    {
        var tonguePatch = new PaintRegion(mouthSpace.At(-jawHinge), tongue);
        model.AddPart(Joint.Jaw, ShapeMesher.Build(jaw.At(-jawHinge), belly.WithGloss(.6f), [tonguePatch]));
    }

    static void AddTail(RiggedModel model, Colour skin)
    {
        var tail = Sdf.CapsuleChain(radius: .66f, endRadius: .24f, default, new(0, .12f, -.6f), flukeBase);
        var flukes = Sdf.Capsule(default, new(.8f, 0, -.6f), radius: .2f, endRadius: .4f).Mirrored().Scaled(1, .5f, 1).Rotated(x: 38);
        model.AddPart(Joint.Tail, ShapeMesher.Build(tail, skinPaint), skin);
        model.AddPart(Joint.TailTip, ShapeMesher.Build(flukes, skinPaint), skin);
    }

    static void AddFins(RiggedModel model, Colour skin)
    {
        var fin = Sdf.Capsule(default, new(0, -.7f, -.45f), radius: .24f, endRadius: .32f);
        var finMesh = ShapeMesher.Build(fin, skinPaint).Scaled(x: .45f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(1.02f, -.42f, .05f), finMesh, skin, eulerAngles: new(0, 0, 40));
    }

    static void AddCheeks(RiggedModel model, Shape body)
    {
        var cheek = body.FindSurfacePoint(bodyCentre, new(1, -.12f, .22f));
        model.AddPart(Joint.Head, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Blossom;
            foreach (float side in (float[])[-1, 1])
                mesh.AddSphere(cheek with { X = side * (cheek.X - .04f) }, new Vector3(.08f, .13f, .2f), detail: 4);
        }));
    }
}
