using System.Collections.Concurrent;

namespace Toybox.Toys.Animals;

/// <summary>
/// Base class for body plans: the skeleton, shapes and colours from which the 3D model of an animal is built. To add a species, copy a
/// similar body plan and change what differs: <c>Sheep.Plan with { BodyColour = new(0xC9B79C) }</c>. Sizes are half lengths in peg
/// spacings, or in skull radii for parts of the head.
/// </summary>
public abstract record BodyPlan
{
    static readonly ConcurrentDictionary<BodyPlan, Model[]> modelCache = [];

    /// <summary>Gloss of fur and feathers, from 0 for matt to 1 for glossy.</summary>
    internal const float Sheen = .3f;

    /// <summary>Paint of fur and feathers, in the <see cref="BodyColour"/> of each animal.</summary>
    internal static readonly Paint FurPaint = Paint.Tinted.WithGloss(Sheen);

    protected static readonly Colour Ink = new(0x3A2A2C);

    public AnimalHead Head { get; init; } = new();

    /// <summary>
    /// Colour of the animal's fur, feathers, scales or shell. The colour is not part of the mesh, so animals of all colours share one set
    /// of meshes.
    /// </summary>
    public Colour BodyColour { get; init; } = Palette.Cocoa;

    public Colour? BellyColour { get; init; }

    /// <summary>Painted spots, stripes or patches on the animal's body. Their positions are relative to the centre of the body.</summary>
    public PaintRegion[] Pattern { get; init; } = [];

    /// <summary>Parts of the animal that the body plan does not provide, such as horns, a shell or a saddle.</summary>
    public ExtraPart[] Extras { get; init; } = [];

    public BodyProportions Proportions { get; init; } = BodyProportions.Adult;

    /// <summary>Head with the changes that this body plan needs. For example, birds have a beak instead of a snout.</summary>
    protected virtual AnimalHead HeadOnBody => Head;

    protected abstract RiggedModel BuildModel();

    /// <summary>
    /// Builds the animal's model with its joints. Animals share one set of meshes if their body plans differ only in proportions, colour
    /// and extra parts.
    /// </summary>
    public RiggedModel Build()
    {
        if (!Head.IsSad) return BuildHappy();
        // A sad animal differs from a happy one only in its mouth and eyebrows.
        var happy = this with { Head = Head with { IsSad = false } };
        var model = happy.BuildHappy();
        int skullIndex = model.Parts.FindIndex(part => part.Joint == Joint.Head);
        int faceIndex = skullIndex + 1;
        var sadFace = new AnimalFace(HeadOnBody, BodyColour).CreateModel();
        model.Parts[faceIndex] = model.Parts[faceIndex] with { Model = sadFace };
        return model;
    }

    RiggedModel BuildHappy()
    {
        var model = BuildModel();
        ReuseCachedModels(model);
        foreach (var extra in Extras) extra.AddTo(model, BodyColour, Head.Size);
        // A printed face lies on the skull or on the screen in front of the skull, and a badge on the chest. These parts must not be
        // simplified.
        if (model.PrintedFace is not null)
        {
            var torso = TakeModels(Joint.Body, count: 1);
            var headAndFace = TakeModels(Joint.Head, count: 2);
            ToySimplifier.SimplifyRig(model, [.. torso, .. headAndFace]);
        }
        return model;

        IEnumerable<Model> TakeModels(Joint joint, int count) =>
            model.Parts.Where(part => part.Joint == joint).Take(count).Select(part => part.Model);
    }

    // Replaces the model's meshes by those of the first animal of the same shape. Animals that differ only in colour, age and extra parts
    // share their meshes.
    void ReuseCachedModels(RiggedModel model)
    {
        var shape = this with { Proportions = BodyProportions.Adult, BodyColour = default, Extras = [] };
        var models = modelCache.GetOrAdd(shape, [.. model.Parts.Select(part => part.Model)]);
        for (int i = 0; i < models.Length; i++) model.Parts[i] = model.Parts[i] with { Model = models[i] };
    }

    /// <summary>Scales an animal's paint regions. Paint without a gloss of its own gets the gloss of the skin.</summary>
    /// <param name="scale">Scale factor from the space of the regions to the space of the model.</param>
    internal static PaintRegion[] ScaleRegions(IEnumerable<PaintRegion> regions, float scale = 1, float gloss = Sheen)
    {
        return [.. regions.Select(region => new PaintRegion(ScaleShape(region.Region), AddGloss(region.Paint)))];

        Shape ScaleShape(Shape shape) => scale == 1 ? shape : shape.Scaled(scale);

        Paint AddGloss(Paint paint)
        {
            bool hasDefaultGloss = paint.Gloss == 255;
            return hasDefaultGloss ? paint.WithGloss(gloss) : paint;
        }
    }

    /// <summary>Size of one unit of the animal's model, in world units.</summary>
    protected float UnitSize => Grid.PegSpacing * Proportions.Size;

    /// <summary>Returns the shape of a leg, cut flat at ground level.</summary>
    /// <param name="hip">Height of the leg's joint above the ground.</param>
    internal static Shape CutAtGround(Shape leg, float hip) => leg.IntersectedWith(blendDistance: .04f, Sdf.Above(-hip));
}
