using System.Collections.Concurrent;

namespace Toybox.Toys.Animals;

/// <summary>Extra body part that only some species have, such as horns, a mane or a shell.</summary>
public sealed class ExtraPart(Joint joint, Func<float, Model> createModel)
{
    readonly ConcurrentDictionary<float, Model> models = [];

    public ExtraPart(Joint joint, Shape shape, Colour colour, Vector3? flattening = null, params PaintRegion[] regions)
        : this(joint, shape, colour.WithGloss(BodyPlan.Sheen), flattening, regions) { }

    /// <summary>Creates an extra body part from a signed distance field.</summary>
    /// <param name="flattening">Scale of the finished mesh along each axis, or null for none. Use it to make thin parts, because the mesher
    /// cannot resolve thin shapes.</param>
    public ExtraPart(Joint joint, Shape shape, Paint paint, Vector3? flattening = null, params PaintRegion[] regions)
        : this(joint, unit => BuildShape(shape, paint, flattening, regions, unit)) { }

    public ExtraPart(Joint joint, Action<MeshBuilder> draw) : this(joint, unit => BuildDrawing(draw, unit)) { }

    public bool IsOnHead => joint == Joint.Head;

    /// <summary>Attaches the part to an animal model. Parts on the head scale with the head.</summary>
    /// <param name="headSize">Skull radius, in model units.</param>
    /// <param name="centre">Centre of the head, relative to the head joint.</param>
    public void AddTo(RiggedModel model, Colour fur, float headSize, Vector3 centre = default)
    {
        var part = IsOnHead ? GetModel(headSize).WithOffset(centre) : GetModel(1);
        model.AddPart(joint, part, fur);
    }

    /// <summary>Returns the part's model at the given scale. Created on first use and cached.</summary>
    /// <param name="unit">Scale factor from the part's design units to model units.</param>
    Model GetModel(float unit) => models.GetOrAdd(unit, createModel);

    static Model BuildShape(Shape shape, Paint paint, Vector3? flattening, PaintRegion[] regions, float unit)
    {
        var model = ShapeMesher.Build(shape.Scaled(unit), paint, BodyPlan.ScaleRegions(regions, unit));
        return flattening is { } scale ? model.Scaled(scale.X, scale.Y, scale.Z) : model;
    }

    static Model BuildDrawing(Action<MeshBuilder> draw, float unit) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(default, scale: unit)) draw(mesh);
    });
}
