namespace Toybox.Toys.Animals;

/// <summary>
/// Base class for body plans: the skeleton, shapes and colours that an animal model is built from. To add a species, copy a similar plan
/// and change what differs: <c>Sheep.Plan with { BodyColour = new(0xC9B79C) }</c>. Sizes are half extents in peg spacings, or in skull
/// radii for parts of the head.
/// </summary>
public abstract record BodyPlan
{
    /// <summary>Gloss of fur and feathers, from 0 (matt) to 1 (glossy).</summary>
    internal const float Sheen = .3f;

    /// <summary>Paint for fur and feathers, tinted with the <see cref="BodyColour"/> of each animal.</summary>
    internal static readonly Paint FurPaint = Paint.Tinted.WithGloss(Sheen);

    protected static readonly Colour Ink = new(0x3A2A2C);

    public AnimalHead Head { get; init; } = new();

    /// <summary>Colour of the fur, feathers, scales or shell. Applied as a tint, so animals of all colours share the same meshes.</summary>
    public Colour BodyColour { get; init; } = Palette.Cocoa;

    public Colour? BellyColour { get; init; }

    /// <summary>Painted spots, stripes or patches on the body, positioned relative to its centre.</summary>
    public PaintRegion[] Pattern { get; init; } = [];

    /// <summary>Extra body parts that the body plan itself does not provide, such as horns, a shell or a saddle.</summary>
    public ExtraPart[] Extras { get; init; } = [];

    public BodyProportions Proportions { get; init; } = BodyProportions.Adult;

    /// <summary>Head adapted to the body plan. Birds, for example, have a beak instead of a snout.</summary>
    protected virtual AnimalHead HeadOnBody => Head;

    /// <summary>Fur or skin colour of the head.</summary>
    protected virtual Colour HeadColour => BodyColour;

    /// <summary>
    /// Whether the model has an <see cref="AnimalFace"/> that can look sad. A fish, for example, only has a smile on its body.
    /// </summary>
    protected virtual bool HasModelledFace => !Head.HasPrintedFace;

    protected abstract RiggedModel BuildModel();

    /// <summary>Builds the rigged model. Body plans that differ only in proportions, colour and extra parts share their meshes.</summary>
    public RiggedModel Build()
    {
        var happy = this with { Head = Head with { IsSad = false } };
        var model = happy.BuildHappy();
        if (Head.IsSad && HasModelledFace) ReplaceFace(model);
        return model;
    }

    // Replaces the happy face of a model with a sad one. Only the mouth and the eyebrows differ.
    void ReplaceFace(RiggedModel model)
    {
        int skullIndex = model.Parts.FindIndex(part => part.Joint == Joint.Head);
        int faceIndex = skullIndex + 1;
        var face = new AnimalFace(HeadOnBody, HeadColour).CreateModel();
        model.Parts[faceIndex] = model.Parts[faceIndex] with { Model = face };
    }

    RiggedModel BuildHappy()
    {
        var model = BuildModel();
        AnimalMeshCache.ShareMeshes(model, this);
        foreach (var extra in Extras) extra.AddTo(model, BodyColour, Head.Size);
        if (model.PrintedFace is not null) SimplifyAroundPrints(model);
        return model;
    }

    // Simplifies the meshes of a model with a printed face, except for the surfaces that carry the face and the badge on the chest.
    static void SimplifyAroundPrints(RiggedModel model)
    {
        var torso = TakeModels(Joint.Body, count: 1);
        var headAndFace = TakeModels(Joint.Head, count: 2);
        ToySimplifier.SimplifyRig(model, [.. torso, .. headAndFace]);

        IEnumerable<Model> TakeModels(Joint joint, int count) =>
            model.Parts.Where(part => part.Joint == joint).Take(count).Select(part => part.Model);
    }

    /// <summary>Creates a rig with only the hip and body joints, both at the same position.</summary>
    /// <param name="seatHeight">Hip height of the sitting animal, in model units.</param>
    /// <param name="hipHeight">Hip height of the standing animal, in model units.</param>
    protected RiggedModel CreateRig(float seatHeight, float hipHeight)
    {
        var model = new RiggedModel { SeatHeight = seatHeight, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hipHeight, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        return model;
    }

    /// <summary>Adds the head joint with skull, face and ears.</summary>
    /// <param name="position">Position of the head joint, relative to its parent.</param>
    protected void AddHead(RiggedModel model, Joint parent, Vector3 position)
    {
        model.AddBone(Joint.Head, parent, position, scale: new(Proportions.Head));
        HeadOnBody.AddTo(model, HeadColour, Proportions);
    }

    /// <summary>
    /// Returns the scale that fits an adult's leg mesh to the animal's leg length. Young animals share the mesh with adults.
    /// </summary>
    protected static Vector3 GetLegScale(float actualLength, float adultLength) => new(1, actualLength / adultLength, 1);

    /// <summary>Scales paint regions, and sets a default gloss for paints without one.</summary>
    /// <param name="scale">Scale factor from the space of the regions to model space.</param>
    internal static PaintRegion[] ScaleRegions(IEnumerable<PaintRegion> regions, float scale = 1, float gloss = Sheen)
    {
        return [.. regions.Select(region => new PaintRegion(ScaleShape(region.Region), AddGloss(region.Paint)))];

        Shape ScaleShape(Shape shape) => scale == 1 ? shape : shape.Scaled(scale);

        Paint AddGloss(Paint paint)
        {
            bool hasDefaultGloss = paint.Gloss == Paint.Tinted.Gloss;
            return hasDefaultGloss ? paint.WithGloss(gloss) : paint;
        }
    }

    /// <summary>World size of one model unit of the animal.</summary>
    protected float UnitSize => Grid.PegSpacing * Proportions.Size;

    /// <summary>Skull radius at the animal's age, in model units.</summary>
    protected float HeadSize => Head.Size * Proportions.Head;

    /// <summary>Cuts a leg shape off flat at ground level.</summary>
    /// <param name="hip">Height of the leg's joint above the ground.</param>
    internal static Shape CutAtGround(Shape leg, float hip) => leg.IntersectedWith(blendDistance: .04f, Sdf.Above(-hip));
}
