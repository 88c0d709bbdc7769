namespace Toybox.Toys.People;

/// <summary>
/// Builds the rigged model of a round figure. It is slightly taller than a small figure, with a wider body and shorter legs, but has the
/// same appearances and joints. For small figures, see <see cref="FigureBuilder"/>.
/// </summary>
public static class RoundFigureBuilder
{
    internal const float Height = .95f;
    internal const float HalfWidth = .80f;

    /// <summary>Shoulder width of the torso, as a fraction of its full width.</summary>
    internal const float ShoulderTaper = .72f;

    const float LegLength = .40f;

    /// <summary>Height of the hips above the ground.</summary>
    const float HipHeight = LegLength + .22f;
    const float HipX = HalfWidth * .48f;
    const float ShoeHeight = .26f;
    const float LegThickness = .30f;
    const float ArmLength = .80f;
    const float UpperArmLength = ArmLength * .52f;
    const float ArmThickness = .21f;
    const float ForearmLength = ArmLength * .42f;

    /// <summary>Distance from the elbow to the hand.</summary>
    const float WristDistance = ArmLength * .46f;
    const float ShoulderHeight = Height * 1.22f;
    const float ShoulderX = HalfWidth * ShoulderTaper * .84f;
    const float NeckHeight = Height * 1.52f - .06f;

    /// <summary>Front of the torso, with UV coordinates for prints on clothes.</summary>
    static readonly Model chest = Garment.Plain.Round.Cloth.CutFront(GetPrintPosition);

    static readonly Model arm =
        LimbModels.CreateArmSegment(UpperArmLength, startRadius: ArmThickness * 1.05f, endRadius: ArmThickness, segments: 12);
    static readonly Model forearm =
        LimbModels.CreateArmSegment(ForearmLength, startRadius: ArmThickness, endRadius: ArmThickness * .95f, segments: 12);

    static readonly (Model TrouserLeg, Model Shoe) leg = BuildLeg();

    public static RiggedModel Build(Appearance appearance)
    {
        // Children have the proportions of small grown-ups with large heads.
        float size = .52f + .46f * appearance.Age.Body;
        float girth = appearance.Girth;
        var model = new RiggedModel { SeatHeight = .32f * size };
        model.AddBone(Joint.Hips, Joint.Root, new(0, HipHeight * size, 0));
        model.AddBone(Joint.Body, Joint.Hips, default, scale: new Vector3(girth, 1, girth) * size);
        appearance.Garment.Round.AddTo(model, appearance);
        FigureBuilder.AddAccessories(model, appearance, chest, TorsoForm.Round.ClothesScale);
        model.AddBone(Joint.Head, Joint.Body, new(0, NeckHeight * size, .02f), scale: new(appearance.Age.Head));
        HeadBuilder.AddHead(model, appearance);

        AddArms(model, appearance, size);
        AddLegs(model, appearance, size);
        ToySimplifier.SimplifyRig(model, [HeadBuilder.BareHead, .. appearance.Garment.Round.Pieces]);
        return model;
    }

    /// <summary>Returns the UV coordinates (0 to 1) of a point on the torso, for prints on clothes.</summary>
    static Vector2 GetPrintPosition(Vector3 point)
    {
        const float PrintSize = 1.25f;
        return new(.5f - point.X / PrintSize, .98f - point.Y / PrintSize);
    }

    static void AddArms(RiggedModel model, Appearance appearance, float size)
    {
        Vector3 shoulder = new Vector3(ShoulderX * appearance.Girth, ShoulderHeight, 0) * size;
        Vector3 elbow = new Vector3(0, -UpperArmLength, 0) * size;
        Vector3 wrist = new Vector3(0, -WristDistance, 0) * size;
        Vector3 armSize = new(size);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, arm, appearance.UpperArmColour, eulerAngles: new(0, 0, 28), armSize);
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, forearm, appearance.ForearmColour, scale: armSize);
        FigureBuilder.AddHands(model, appearance, wrist, size * 1.05f);
    }

    static void AddLegs(RiggedModel model, Appearance appearance, float size)
    {
        Vector3 hip = new Vector3(HipX * appearance.Girth, 0, 0) * size;
        model.AddLimbPair(Joint.LegRight, Joint.Hips, hip, leg.TrouserLeg, appearance.LegColour, scale: new Vector3(size));
        model.AddPart(Joint.LegRight, leg.Shoe, appearance.ShoeColour);
        model.AddPart(Joint.LegLeft, leg.Shoe, appearance.ShoeColour);
    }

    static (Model TrouserLeg, Model Shoe) BuildLeg()
    {
        var shin = Sdf.Capsule(default, new(0, -.50f, 0), LegThickness, LegThickness * .92f);
        var foot = Sdf.Box(LegThickness * 1.1f, .20f, LegThickness * 1.5f, cornerRadius: .19f).At(0, -.42f, LegThickness * .42f);
        var ground = Sdf.Above(-HipHeight);
        var shoeRegion = Sdf.Below(ShoeHeight - HipHeight);
        var wholeLeg = Sdf.SmoothUnion(blendDistance: .08f, shin, foot).IntersectedWith(blendDistance: .04f, ground);
        // The first piece is what remains outside the region.
        var pieces = ShapeMesher.BuildPieces(wholeLeg, Paint.Tinted, hidden: null, shoeRegion);
        return (TrouserLeg: pieces[0], Shoe: pieces[1]);
    }
}
