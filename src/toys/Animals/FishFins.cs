namespace Toybox.Toys.Animals;

/// <summary>
/// Fins of a fish or whale model. Whales have a horizontal tail fin, no standard dorsal fin, and fins in their body colour.
/// </summary>
sealed class FishFins(Fish fish)
{
    readonly Vector3 body = fish.Body;
    readonly float length = fish.FinLength;
    readonly Colour colour = fish.IsWhale ? fish.BodyColour : fish.FinColour;

    /// <summary>Minimum height of the body's centre that keeps the fins off the ground, in peg spacings.</summary>
    public float Clearance => fish.IsWhale ? body.Y * .3f + length * .85f : length * 1.45f;

    /// <summary>Position of the tail fin's joint, relative to the centre of the body.</summary>
    public Vector3 TailPosition => new(0, fish.IsWhale ? body.Y * .25f : 0, -body.Z * 1.1f);

    public void AddTo(RiggedModel model)
    {
        AddTailFin(model);
        bool isWide = fish.SideFinScale > 1;
        if (isWide) AddPair(model, CreateWideFin(), thickness: .3f, height: 0, lean: 82);
        else AddPair(model, CreateNarrowFin(), thickness: .5f, height: -body.Y * .34f, lean: 48);
        if (fish.HasDorsalFin && !fish.IsWhale) AddDorsalFin(model);
    }

    void AddTailFin(RiggedModel model)
    {
        float roll = fish.IsWhale ? 90 : 0;
        var fin = CreateLobe(1).UnionWith(blendDistance: .08f, CreateLobe(-1));
        model.AddBone(Joint.Tail, Joint.Body, TailPosition, eulerAngles: new(0, 0, roll));
        model.AddPart(Joint.Tail, ShapeMesher.Build(fin, Fish.WetSkin).Scaled(x: .45f), colour);

        Shape CreateLobe(int side) =>
            Sdf.Capsule(default, new(0, side * length * 1.05f, -length * .95f), length * .26f, length * .42f);
    }

    /// <summary>Adds a pair of side fins.</summary>
    /// <param name="thickness">Thickness multiplier that flattens the fin shape.</param>
    /// <param name="lean">Angle of the fins from the vertical, in degrees.</param>
    void AddPair(RiggedModel model, Shape shape, float thickness, float height, float lean)
    {
        var fin = ShapeMesher.Build(shape, Fish.WetSkin).Scaled(x: thickness);
        Vector3 position = new(body.X * .84f, height, body.Z * .22f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, position, fin, colour, eulerAngles: new(0, 0, lean));
    }

    Shape CreateNarrowFin()
    {
        Vector3 tip = new(0, -length * .9f, -length * .5f);
        return Sdf.Capsule(default, tip, length * .22f, length * .36f);
    }

    Shape CreateWideFin()
    {
        Vector3 frontTip = new(0, -length * fish.SideFinScale, -length * .4f);
        Vector3 backTip = new(0, -length * fish.SideFinScale * .7f, -length * .9f);
        return Sdf.SmoothUnion(blendDistance: .1f,
            Sdf.Capsule(new(0, 0, length * .6f), frontTip, length * .7f, length * .22f),
            Sdf.Capsule(default, backTip, length * .7f, length * .3f));
    }

    void AddDorsalFin(RiggedModel model)
    {
        Vector3 front = new(0, body.Y * .86f, body.Z * .25f);
        Vector3 top = new(0, body.Y * 1.12f, -body.Z * .1f);
        Vector3 back = new(0, body.Y * .9f, -body.Z * .45f);
        var crest = Sdf.CapsuleChain(length * .45f, length * .3f, front, top, back);
        model.AddPart(Joint.Body, ShapeMesher.Build(crest, Fish.WetSkin).Scaled(x: .5f), colour);
    }
}
