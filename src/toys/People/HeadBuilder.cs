namespace Toybox.Toys.People;

/// <summary>Builds people's heads, including hair, hats and accessories. Positions are relative to the neck joint.</summary>
public static class HeadBuilder
{
    /// <summary>Height of the head's centre above the neck joint, in peg spacings.</summary>
    public const float CentreHeight = .70f;

    /// <summary>Shape of a bare head, relative to its centre. Hats and hair are derived from this shape.</summary>
    public static readonly Shape Skull =
        Sdf.SmoothUnion(blendDistance: .25f, Sdf.Ellipsoid(.90f, .76f, .80f), Sdf.Sphere(.42f).At(.40f, -.22f, .26f).Mirrored());

    /// <summary>3D model of a bare head, onto which faces are printed.</summary>
    public static readonly Model BareHead = CreateBareHead();

    static readonly PrintedFace printedFace = BareHead.CreatePrintedFace(new(0, CentreHeight, 0));

    /// <summary>Adds a person's head to the head joint, including hair, hat and accessories.</summary>
    public static void AddHead(RiggedModel model, Appearance appearance)
    {
        if (appearance.AnimalSpecies is { } animal) AnimalCatalogue.AddHead(model, animal, new(0, CentreHeight, 0));
        else AddHumanHead(model, appearance);
        if (appearance.Hair is { } hair && appearance.Hat is not { HidesHair: true }) AddHair(model, appearance, hair);
        if (appearance.Hat is { } hat) AddHat(model, hat, appearance);
        if (appearance.Beard is { } beard) model.AddPart(Joint.Head, beard.Model, appearance.BeardColour ?? appearance.HairColour);
        if (appearance.FaceAccessory is { } accessory) model.AddPart(Joint.Head, accessory.Model, appearance.FaceAccessoryColour);
        if (appearance.GlassesColour is { } frameColour) model.AddPart(Joint.Head, SensoryAids.Glasses, frameColour);
        if (appearance.HearingAidColour is { } aidColour) model.AddPart(Joint.Head, SensoryAids.HearingAids, aidColour);
    }

    /// <summary>Creates the model of something worn on the head, such as a hat.</summary>
    /// <param name="draw">Draws the model, relative to the centre of the head.</param>
    internal static Model CreateHeadModel(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, CentreHeight, 0)) draw(mesh);
    });

    static Model CreateBareHead()
    {
        var ears = Sdf.Ellipsoid(.10f, .17f, .14f).At(.93f, -.08f, -.02f).Mirrored();
        var nose = Sdf.Ellipsoid(.088f, .076f, .07f).At(0, -.12f, .815f);
        return ShapeMesher.Build(Skull.UnionWith(blendDistance: .04f, ears, nose).At(0, CentreHeight, 0), LimbModels.Flesh);
    }

    static void AddHumanHead(RiggedModel model, Appearance appearance)
    {
        model.PrintedFace = printedFace;
        model.Face = appearance.Face;
        model.AddPart(Joint.Head, BareHead, appearance.SkinColour);
        if (appearance.FacePaint is { } paint) model.Decals.Add(new(Joint.Head, printedFace.Skin, FacePaintSheet.Sheet, (int)paint));
    }

    static void AddHair(RiggedModel model, Appearance appearance, Hair hair)
    {
        bool hidesCrown = appearance.Hat is { KeepsCrown: false };
        model.AddPart(Joint.Head, hair.Rim, appearance.HairColour);
        if (!hidesCrown) model.AddPart(Joint.Head, hair.Crown, appearance.HairColour);
        if (hair.LoosePart is not { } loosePart) return;
        // Below a hat, a ponytail begins at the nape, so that it does not pierce the brim.
        const float NapeHeight = -.10f;
        var loosePosition = hidesCrown ? hair.LoosePosition with { Y = NapeHeight } : hair.LoosePosition;
        AddLooseHair(model, loosePart, loosePosition, appearance.HairColour);
    }

    /// <summary>Adds loose hair, such as a ponytail, on its own joint so that it can swing.</summary>
    /// <param name="position">Position of the joint, relative to the centre of the head.</param>
    static void AddLooseHair(RiggedModel model, Model loosePart, Vector3 position, Colour colour)
    {
        float headSize = model.FindBone(Joint.Head).Scale.X;
        model.AddBone(Joint.Hair, Joint.Head, (position + new Vector3(0, CentreHeight, 0)) * headSize, scale: new(headSize));
        model.AddPart(Joint.Hair, loosePart, colour);
        model.SpringBones.Add((Joint.Hair, new(0, -.55f, -.25f)));
    }

    static void AddHat(RiggedModel model, Hat hat, Appearance appearance)
    {
        var colour = appearance.HatColour;
        float scale = hat.KeepsCrown && appearance.Hair is { } hair ? hair.HatScale : 1;
        model.AddPart(Joint.Head, scale == 1 ? hat.Model : hat.Model.Scaled(scale, scale, scale), colour);
        if (hat.Details is not null) model.AddPart(Joint.Head, hat.Details, colour);
        if (hat.FaceEdge is not null) model.AddPart(Joint.Head, hat.FaceEdge, colour);
    }
}
