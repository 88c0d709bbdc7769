namespace Toybox.Toys.People;

/// <summary>Builds the model of a small figure with its joints. The figure stands on the origin and faces the positive z axis.</summary>
public static class FigureBuilder
{
    /// <summary>Height of the centre of a figure's head above the neck joint, in peg spacings.</summary>
    public const float HeadCentreHeight = .70f;

    /// <summary>Shape of a figure's bare head, relative to its centre. The shapes of hats and hair are derived from it.</summary>
    public static readonly Shape Skull =
        Sdf.SmoothUnion(blendDistance: .25f, Sdf.Ellipsoid(.90f, .76f, .80f), Sdf.Sphere(.42f).At(.40f, -.22f, .26f).Mirrored());

    /// <summary>Shape of a figure's torso, relative to the hips. Clothes are sections of this shape.</summary>
    public static readonly Shape Torso = Sdf.Box(.62f, .78f, .46f, cornerRadius: .32f)
        .Tapered(bottom: -.7f, bottomScale: 1.02f, top: .7f, topScale: .80f)
        .At(0, .50f, 0);

    static readonly Paint flesh = Paint.Tinted.WithGloss(.28f);

    static readonly Shape ears = Sdf.Ellipsoid(.10f, .17f, .14f).At(.93f, -.08f, -.02f).Mirrored();
    static readonly Shape nose = Sdf.Ellipsoid(.088f, .076f, .07f).At(0, -.12f, .815f);
    static readonly Model head = ShapeMesher.Build(Skull.UnionWith(blendDistance: .04f, ears, nose).At(0, HeadCentreHeight, 0), flesh);

    static readonly Model arm = CreateArmSegment(length: .45f, startRadius: .20f, endRadius: .17f);
    static readonly Model forearm = CreateArmSegment(length: .33f, startRadius: .165f, endRadius: .15f);
    static readonly Shape palm = Sdf.Ellipsoid(.155f, .20f, .18f).At(0, -.13f, -.01f);
    static readonly Shape thumb = Sdf.Capsule(new(-.06f, -.05f, .10f), new(-.13f, -.12f, .21f), radius: .075f, endRadius: .08f);
    static readonly Model handRight = ShapeMesher.Build(palm.UnionWith(blendDistance: .05f, thumb), flesh);
    static readonly Model handLeft = handRight.Mirrored();

    static readonly Model leg = ShapeMesher.Build(Sdf.Box(.27f, .42f, .29f, cornerRadius: .25f).At(0, -.20f, 0), Paint.Tinted);
    static readonly Model foot = ShapeMesher.Build(Sdf.Box(.29f, .21f, .43f, cornerRadius: .19f).At(0, .02f, .12f)
        .IntersectedWith(blendDistance: .05f, Sdf.Above(-.17f)), Paint.Tinted);

    static readonly PrintedFace printedFace = head.CreatePrintedFace(new(0, HeadCentreHeight, 0));

    // Created lazily, because Garment depends on Torso and may be initialised before it.
    static readonly Lazy<Model> chest = new(() => Garment.GetChestModel(isRound: false).CutFront(p => new(.5f - p.X, 1.04f - p.Y)));

    /// <summary>Model of a figure's bare head, on which faces are printed.</summary>
    public static Model Head => head;

    public static RiggedModel Build(Appearance appearance)
    {
        var (legScale, bodyScale, armScale, headScale) = appearance.Age;
        float width = MathF.Sqrt(bodyScale);
        float girth = width * appearance.Girth;
        var model = new RiggedModel { SeatHeight = .28f * bodyScale + (appearance.WheelchairColour is null ? 0 : Wheelchairs.SeatHeight) };
        model.AddBone(Joint.Hips, Joint.Root, new(0, .17f + .75f * legScale, 0));
        model.AddBone(Joint.Body, Joint.Hips, default, scale: new(girth, bodyScale, girth));
        appearance.Garment.AddTo(model, appearance, isRound: false);
        AddAccessories(model, appearance, chest.Value);

        model.AddBone(Joint.Head, Joint.Body, new(0, 1.22f * bodyScale, .02f), scale: new(headScale));
        AddHead(model, appearance);
        AddArms(model, appearance, shoulder: new(.56f * girth, .98f * bodyScale, 0), armScale);
        AddLegs(model, appearance, hip: new(.30f * girth, -.02f, 0), legScale, width);
        if (appearance.WheelchairColour is { } frame) model.AddWheelchair(Joint.Turret, frame);
        ToySimplifier.SimplifyRig(model, [Head, .. appearance.Garment.GetTorsoModels(isRound: false)]);
        return model;
    }

    static void AddArms(RiggedModel model, Appearance appearance, Vector3 shoulder, float lengthScale)
    {
        float thickness = MathF.Sqrt(lengthScale);
        Vector3 scale = new(thickness, lengthScale, thickness);
        Vector3 elbow = new(0, -.45f * lengthScale, 0);
        Vector3 wrist = new(0, -.36f * lengthScale, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, arm, appearance.UpperArmColour, eulerAngles: new(0, 0, 22), scale);
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, forearm, appearance.ForearmColour, scale: scale);
        AddHands(model, appearance, wrist, thickness);
    }

    static void AddLegs(RiggedModel model, Appearance appearance, Vector3 hip, float lengthScale, float width)
    {
        Vector3 ankle = new(0, -.73f * lengthScale, .02f);
        model.AddLimbPair(Joint.LegRight, Joint.Hips, hip, leg, appearance.LegColour, scale: new(width, lengthScale, width));
        model.AddLimbPair(Joint.FootRight, Joint.LegRight, ankle, foot, appearance.ShoeColour, scale: new(width));
    }

    /// <summary>
    /// Adds the accessories of a figure to its model: the badge on the chest, the neckwear and the accessory on the back.
    /// </summary>
    /// <param name="fit">Scale of the accessories for a body of another shape, or null for none.</param>
    internal static void AddAccessories(RiggedModel rig, Appearance appearance, Model chest, Vector3? fit = null)
    {
        Model Fitted(Model model) => fit is { } scale ? model.Scaled(scale.X, scale.Y, scale.Z) : model;
        if (appearance.Badge is { } badge) rig.Decals.Add(new(Joint.Body, chest, BadgeSheet.Sheet, (int)badge));
        if (appearance.Neckwear is { } neckwear) rig.AddPart(Joint.Body, Fitted(neckwear.Model), appearance.NeckwearColour);
        if (appearance.BackAccessory is { } pack) rig.AddPart(Joint.Body, Fitted(pack.Model), appearance.BackAccessoryColour);
    }

    /// <summary>Adds a person's head, with hair, hat and accessories, to the head joint.</summary>
    public static void AddHead(RiggedModel model, Appearance appearance)
    {
        if (appearance.AnimalSpecies is { } animal) AnimalCatalogue.AddHead(model, animal, new(0, HeadCentreHeight, 0));
        else
        {
            model.PrintedFace = printedFace;
            model.Face = appearance.Face;
            model.AddPart(Joint.Head, head, appearance.SkinColour);
            if (appearance.FacePaint is { } paint) model.Decals.Add(new(Joint.Head, printedFace.Skin, FacePaintSheet.Sheet, (int)paint));
        }
        if (appearance.Hair is { } hair && appearance.Hat is not { HidesHair: true }) AddHair(model, appearance, hair);
        if (appearance.Hat is { } hat) AddHat(model, hat, appearance.HatColour);
        if (appearance.Beard is { } beard) model.AddPart(Joint.Head, beard.Model, appearance.BeardColour ?? appearance.HairColour);
        if (appearance.FaceAccessory is { } accessory) model.AddPart(Joint.Head, accessory.Model, appearance.FaceAccessoryColour);
        if (appearance.GlassesColour is { } frameColour) model.AddPart(Joint.Head, FaceAccessory.Glasses, frameColour);
        if (appearance.HearingAidColour is { } aidColour) model.AddPart(Joint.Head, FaceAccessory.HearingAids, aidColour);
    }

    static void AddHair(RiggedModel model, Appearance appearance, Hair hair)
    {
        bool hidesCrown = appearance.Hat is { KeepsCrown: false };
        model.AddPart(Joint.Head, hair.Rim, appearance.HairColour);
        if (!hidesCrown) model.AddPart(Joint.Head, hair.Crown, appearance.HairColour);
        if (hair.LoosePart is null) return;
        float headSize = model.FindBone(Joint.Head).Scale.X;
        Vector3 position = (hair.LoosePosition + new Vector3(0, HeadCentreHeight, 0)) * headSize;
        model.AddBone(Joint.Hair, Joint.Head, position, scale: new(headSize));
        model.AddPart(Joint.Hair, hair.LoosePart, appearance.HairColour);
        model.SpringBones.Add((Joint.Hair, new(0, -.55f, -.25f)));
    }

    static void AddHat(RiggedModel model, Hat hat, Colour colour)
    {
        model.AddPart(Joint.Head, hat.Model, colour);
        if (hat.Details is not null) model.AddPart(Joint.Head, hat.Details, colour);
        if (hat.FaceEdge is not null) model.AddPart(Joint.Head, hat.FaceEdge, colour);
    }

    internal static void AddHands(RiggedModel model, Appearance appearance, Vector3 wrist, float size = 1) =>
        model.AddLimbPair(Joint.HandRight, Joint.ElbowRight, wrist, handRight, appearance.HandColour,
            scale: new(size), leftModel: handLeft);

    /// <summary>Creates the model of an upper arm or forearm, which hangs down from its joint.</summary>
    internal static Model CreateArmSegment(float length, float startRadius, float endRadius, int segments = 11) =>
        Model.Create(mesh => mesh.AddTube(segments, t => float.Lerp(startRadius, endRadius, t), default, new(0, -length, 0)));
}
