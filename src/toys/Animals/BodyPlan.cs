using System.Collections.Concurrent;

namespace Toybox.Toys.Animals;

/// <summary>
/// How a kind of animal is put together. A new kind says what differs: <c>Goat = Sheep with { Fur = new(0xC9B79C) }</c>. Sizes are half
/// lengths in pegs; whatever sits on a head is told in radii of that head.
/// </summary>
public abstract record BodyPlan
{
    static readonly ConcurrentDictionary<BodyPlan, Model[]> modelCache = [];

    /// <summary>Fur and feathers shine little.</summary>
    internal const float Sheen = .3f;

    protected static readonly Colour Ink = new(0x3A2A2C);

    public AnimalHead Head { get; init; } = new();

    /// <summary>Of fur, feathers, scales or shell. It belongs to the toy, so one set of meshes serves every colour of a kind.</summary>
    public Colour Fur { get; init; } = Palette.Cocoa;

    public Colour? Belly { get; init; }

    /// <summary>Spots, stripes or patches, told around the middle of the body.</summary>
    public PaintRegion[] Pattern { get; init; } = [];

    /// <summary>What this kind has and its plan does not know: horns, a shell, a saddle.</summary>
    public Add[] Extras { get; init; } = [];

    public BodyProportions Proportions { get; init; } = BodyProportions.Grown;

    public RiggedModel Build()
    {
        if (Head.IsSad)
        {
            var sad = (this with { Head = Head with { IsSad = false } }).Build();
            HeadOnBody.MakeSad(sad, Fur);
            return sad;
        }
        var model = BuildModel();
        // Those who differ only in colour, age and extras come from one mould.
        var models = modelCache.GetOrAdd(this with { Proportions = BodyProportions.Grown, Fur = default, Extras = [] },
            [.. model.Parts.Select(part => part.Model)]);
        for (int i = 0; i < models.Length; i++) model.Parts[i] = model.Parts[i] with { Model = models[i] };
        foreach (var add in Extras) add.AddTo(model, Fur, Head.Size);
        // Faces lie on a head or on the screen before it, badges on a chest.
        if (model.PrintedFace is not null) ToySimplifier.Simplify(model, [.. First(Joint.Body, 1), .. First(Joint.Head, 2)]);
        return model;

        IEnumerable<Model> First(Joint on, int count) => model.Parts.Where(part => part.Joint == on).Take(count).Select(part => part.Model);
    }

    protected abstract RiggedModel BuildModel();

    /// <summary>What the head comes to on this kind of body.</summary>
    protected virtual AnimalHead HeadOnBody => Head;

    /// <summary>Marks shine like what they lie on, unless their paint says otherwise.</summary>
    /// <param name="unit">The length that they are told in.</param>
    internal static PaintRegion[] ScaleRegions(IEnumerable<PaintRegion> marks, float unit = 1, float shine = Sheen) =>
        [.. marks.Select(mark => new PaintRegion(unit == 1 ? mark.Region : mark.Region.Scaled(unit),
            mark.Paint.Gloss == 255 ? mark.Paint.Shine(shine) : mark.Paint))];

    protected float UnitSize => Grid.PegSpacing * Proportions.Size;

    /// <summary>A foot that stands flat on the ground, which is so far below its joint.</summary>
    protected static Shape CutAtGround(Shape leg, float hip) => leg.Intersect(.04f, Sdf.HalfSpace(-Vector3.UnitY, hip));
}
