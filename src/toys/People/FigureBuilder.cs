namespace Toybox.Toys.People;

/// <summary>Builds the rigged model of a figure. The figure stands on the origin and faces the positive z axis.</summary>
public static class FigureBuilder
{
    // Positions of the joints of an average adult, in peg spacings. The upper body is relative to the hips.
    const float NeckHeight = 1.22f;
    const float ShoulderHeight = .98f;
    const float ShoulderX = .56f;
    const float HipX = .30f;
    const float ForearmLength = .36f;
    const float LegLength = .73f;

    static readonly Model chest = Garment.Plain.Slim.Cloth.CutFront(p => new(.5f - p.X, 1.04f - p.Y));

    public static RiggedModel Build(Appearance appearance)
    {
        var (legScale, bodyScale, armScale, headScale) = appearance.Age;
        float width = MathF.Sqrt(bodyScale);
        float girth = width * appearance.Girth;
        var model = new RiggedModel { SeatHeight = .28f * bodyScale + (appearance.WheelchairColour is null ? 0 : Wheelchairs.SeatHeight) };
        model.AddBone(Joint.Hips, Joint.Root, new(0, GetHipHeight(legScale), 0));
        model.AddBone(Joint.Body, Joint.Hips, default, scale: new(girth, bodyScale, girth));
        appearance.Garment.Slim.AddTo(model, appearance);
        AddAccessories(model, appearance, chest);

        model.AddBone(Joint.Head, Joint.Body, new(0, NeckHeight * bodyScale, .02f), scale: new(headScale));
        HeadBuilder.AddHead(model, appearance);
        AddArms(model, appearance, shoulder: new(ShoulderX * girth, ShoulderHeight * bodyScale, 0), armScale);
        AddLegs(model, appearance, hip: new(HipX * girth, -.02f, 0), legScale, width);
        if (appearance.WheelchairColour is { } frame) model.AddWheelchair(Joint.Turret, frame);
        ToySimplifier.SimplifyRig(model, [HeadBuilder.BareHead, .. appearance.Garment.Slim.Pieces]);
        return model;
    }

    static float GetHipHeight(float legScale)
    {
        const float FootHeight = .17f, HipToFoot = .75f;
        return FootHeight + HipToFoot * legScale;
    }

    static void AddArms(RiggedModel model, Appearance appearance, Vector3 shoulder, float lengthScale)
    {
        float thickness = MathF.Sqrt(lengthScale);
        Vector3 scale = new(thickness, lengthScale, thickness);
        Vector3 elbow = new(0, -LimbModels.UpperArmLength * lengthScale, 0);
        Vector3 wrist = new(0, -ForearmLength * lengthScale, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, LimbModels.UpperArm, appearance.UpperArmColour,
            eulerAngles: new(0, 0, 22), scale);
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, LimbModels.Forearm, appearance.ForearmColour, scale: scale);
        AddHands(model, appearance, wrist, thickness);
    }

    static void AddLegs(RiggedModel model, Appearance appearance, Vector3 hip, float lengthScale, float width)
    {
        Vector3 ankle = new(0, -LegLength * lengthScale, .02f);
        model.AddLimbPair(Joint.LegRight, Joint.Hips, hip, LimbModels.Leg, appearance.LegColour, scale: new(width, lengthScale, width));
        model.AddLimbPair(Joint.FootRight, Joint.LegRight, ankle, LimbModels.Foot, appearance.ShoeColour, scale: new(width));
    }

    /// <summary>Adds a figure's accessories to its model: the chest badge, the neckwear and the back accessory.</summary>
    /// <param name="fit">Scale of the accessories for a different body shape, or null for no scaling.</param>
    internal static void AddAccessories(RiggedModel rig, Appearance appearance, Model chest, Vector3? fit = null)
    {
        Model Fitted(Model model) => fit is { } scale ? model.Scaled(scale.X, scale.Y, scale.Z) : model;
        if (appearance.Badge is { } badge) rig.Decals.Add(new(Joint.Body, chest, BadgeSheet.Sheet, (int)badge));
        if (appearance.Neckwear is { } neckwear) rig.AddPart(Joint.Body, Fitted(neckwear.Model), appearance.NeckwearColour);
        if (appearance.BackAccessory is { } pack) rig.AddPart(Joint.Body, Fitted(pack.Model), appearance.BackAccessoryColour);
    }

    internal static void AddHands(RiggedModel model, Appearance appearance, Vector3 wrist, float size = 1) =>
        model.AddLimbPair(Joint.HandRight, Joint.ElbowRight, wrist, LimbModels.RightHand, appearance.HandColour,
            scale: new(size), leftModel: LimbModels.LeftHand);
}
