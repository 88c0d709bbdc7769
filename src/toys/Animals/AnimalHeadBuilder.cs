namespace Toybox.Toys.Animals;

/// <summary>Builds the meshes and joints of an animal head: skull, face, jaw, eyes and ears.</summary>
/// <param name="centre">Centre of the head, relative to the head joint.</param>
sealed class AnimalHeadBuilder(AnimalHead head, Colour fur, BodyProportions proportions, Vector3 centre)
{
    readonly AnimalSkull skull = AnimalSkull.Create(head);
    readonly float scale = proportions.Head;

    public void AddTo(RiggedModel model)
    {
        var skullModel = ShapeMesher.Build(skull.Shape.Scaled(head.Size), BodyPlan.FurPaint, CreatePaintRegions());
        model.AddPart(Joint.Head, skullModel.WithOffset(centre), fur);
        if (head.HasPrintedFace) model.PrintedFace = skullModel.CreatePrintedFace(default);
        else AddFace(model);
        if (head.Ear is { } ear) AddEars(model, ear);
    }

    PaintRegion[] CreatePaintRegions()
    {
        List<PaintRegion> regions = [.. BodyPlan.ScaleRegions(head.Pattern, head.Size)];
        if (head.SnoutSize is { X: > 0 } snout)
        {
            var muzzleCentre = skull.SnoutCentre + new Vector3(0, -.03f, .08f);
            var muzzle = Sdf.Ellipsoid(snout.X * 1.14f, snout.Y * 1.16f, snout.Z * 1.3f).At(muzzleCentre);
            regions.AddRange(PaintRegion.Optional(head.MuzzleColour, muzzle.Scaled(head.Size)));
        }
        var cheeks = Sdf.Ellipsoid(.17f, .12f, .5f).At(skull.FindPoint(new(.84f, -.28f, .8f))).Mirrored();
        regions.AddRange(PaintRegion.Optional(head.CheekColour, cheeks.Scaled(head.Size)));
        return [.. regions];
    }

    void AddFace(RiggedModel model)
    {
        model.AddPart(Joint.Head, new AnimalFace(head, fur).CreateModel().WithOffset(centre));
        if (head is { HasChin: true, SnoutSize.X: > 0 }) AddJaw(model);
        if (head.IsOneEyed) AddSingleEye(model);
        else AddPairOfEyes(model);
    }

    void AddSingleEye(RiggedModel model)
    {
        var position = ToJointSpace(skull.FindPoint(head.EyeDirection with { X = 0 }));
        AnimalEyes.AddSingle(model, position, head.EyeSize * head.Size * scale);
    }

    void AddPairOfEyes(RiggedModel model) => AnimalEyes.AddPair(model, skull.Shape, head.EyeOrigin, head.EyeDirection,
        size: head.EyeSize * proportions.Eyes, headScale: head.Size * scale, headOffset: centre * scale);

    /// <summary>
    /// Adds a jaw joint with a chin and the inside of the mouth. Both are hidden behind the smile while the mouth is closed.
    /// </summary>
    void AddJaw(RiggedModel model)
    {
        Vector3 hinge = skull.SnoutCentre + new Vector3(0, head.SnoutSize.Y * .15f, -head.SnoutSize.Z * .9f);
        model.AddBone(Joint.Jaw, Joint.Head, ToJointSpace(hinge), scale: new(scale));
        model.AddPart(Joint.Jaw, BuildChin(snoutCentre: skull.SnoutCentre - hinge), head.MuzzleColour ?? fur);
    }

    // Builds the model of the chin, relative to the hinge of the jaw.
    Model BuildChin(Vector3 snoutCentre)
    {
        var snout = head.SnoutSize;
        var chin = Sdf.Ellipsoid(snout.X * .52f, snout.Y * .58f, snout.Z * .8f)
            .At(snoutCentre + new Vector3(0, -snout.Y * .32f, snout.Z * .08f));
        var insideOfMouth = Sdf.Above(snoutCentre.Y - snout.Y * .7f);
        var mouthLining = PaintRegion.Optional(new Colour(0xC4405A), insideOfMouth.Scaled(head.Size));
        return ShapeMesher.Build(chin.Scaled(head.Size), BodyPlan.FurPaint, mouthLining);
    }

    void AddEars(RiggedModel model, Ear ear)
    {
        // Distance of the ear's joint from the skull's centre, relative to the surface. Below 1, so that no gap opens when the ear moves.
        const float JointDepth = .94f;
        var earModel = ear.CreateModel(head.EarSize * head.Size, BodyPlan.FurPaint, head.InnerEarColour.WithGloss(BodyPlan.Sheen));
        var position = ToJointSpace(skull.FindPoint(ear.Direction) * JointDepth);
        model.AddLimbPair(Joint.EarRight, Joint.Head, position, earModel, head.EarColour ?? fur, ear.Lean, new(scale), earModel.Mirrored());
        if (ear.TipOffset == default) return;
        model.SpringBones.Add((Joint.EarRight, ear.TipOffset));
        model.SpringBones.Add((Joint.EarLeft, ear.TipOffset));
    }

    /// <summary>Converts a position in skull radii to the local space of the head joint.</summary>
    Vector3 ToJointSpace(Vector3 position) => (position * head.Size + centre) * scale;
}
