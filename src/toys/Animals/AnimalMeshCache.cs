using System.Collections.Concurrent;

namespace Toybox.Toys.Animals;

/// <summary>
/// Cache of the meshes of animals. Animals of the same shape share their meshes, whatever their age, colour and extra parts. So the shape
/// of a mesh must not depend on <see cref="BodyPlan.Proportions"/>. Colours that are painted on a mesh, such as those of the lips, are the
/// same for all animals that share it.
/// </summary>
static class AnimalMeshCache
{
    static readonly ConcurrentDictionary<BodyPlan, Model[]> modelsByShape = [];

    /// <summary>
    /// Replaces the meshes of a new model with the cached meshes of the same shape. Adds the meshes to the cache if there are none.
    /// </summary>
    /// <param name="plan">Body plan from which the model has been built.</param>
    public static void ShareMeshes(RiggedModel model, BodyPlan plan)
    {
        var shape = plan with { Proportions = BodyProportions.Adult, BodyColour = default, Extras = [] };
        var models = modelsByShape.GetOrAdd(shape, [.. model.Parts.Select(part => part.Model)]);
        for (int i = 0; i < models.Length; i++) model.Parts[i] = model.Parts[i] with { Model = models[i] };
    }
}
