using System.Collections.Concurrent;

namespace Toybox.Toys.Animals;

/// <summary>
/// Mesh cache for animals. Animals of the same shape share meshes, whatever their age, colour or extra parts. A mesh must therefore not
/// depend on <see cref="BodyPlan.Proportions"/>, and colours painted on it, such as that of the lips, are the same for all animals that
/// share it.
/// </summary>
static class AnimalMeshCache
{
    static readonly ConcurrentDictionary<BodyPlan, Model[]> modelsByShape = [];

    /// <summary>Replaces a new model's meshes with cached ones of the same shape, or caches them if there are none yet.</summary>
    /// <param name="plan">Body plan that the model was built from.</param>
    public static void ShareMeshes(RiggedModel model, BodyPlan plan)
    {
        var shape = plan with { Proportions = BodyProportions.Adult, BodyColour = default, Extras = [] };
        var models = modelsByShape.GetOrAdd(shape, [.. model.Parts.Select(part => part.Model)]);
        for (int i = 0; i < models.Length; i++) model.Parts[i] = model.Parts[i] with { Model = models[i] };
    }
}
