namespace Toybox;

/// <summary>Picks random points on the surface of a renderer, uniformly distributed by area.</summary>
static class SurfaceSampler
{
    /// <summary>Returns the position and normal of a random point on the surface of a renderer, in world space.</summary>
    public static (Vector3 Position, Vector3 Normal) PickPoint(Renderer renderer, ref CosmeticRandom random) => renderer switch
    {
        ModelRenderer { Model: { } model } => SamplerOf(model).PickPoint(renderer.Transform.LocalToWorld, ref random),
        MeshRenderer { Mesh: { Triangles.Count: > 0 } mesh } =>
            MeshSampler.For(mesh.ToMesh()).PickPoint(renderer.Transform.LocalToWorld, ref random),
        RiggedModelRenderer rig => PickPoint(rig, ref random),
        _ => (renderer.Transform.Position, Vector3.UnitY),
    };

    static (Vector3, Vector3) PickPoint(RiggedModelRenderer rig, ref CosmeticRandom random)
    {
        var part = PickPart(rig.RiggedModel, ref random);
        Span<Matrix4x4> matrices = stackalloc Matrix4x4[Pose.JointCount];
        rig.ComputeMatrices(matrices);
        return SamplerOf(part.Model).PickPoint(matrices[(int)part.Joint], ref random);
    }

    // The probability of each part is proportional to its area.
    static RiggedPart PickPart(RiggedModel model, ref CosmeticRandom random)
    {
        float totalArea = 0;
        foreach (var part in model.Parts) totalArea += SamplerOf(part.Model).Area;
        float remainingArea = totalArea * random.NextFloat();
        foreach (var part in model.Parts)
        {
            remainingArea -= SamplerOf(part.Model).Area;
            if (remainingArea <= 0) return part;
        }
        return model.Parts[^1];
    }

    static MeshSampler SamplerOf(Model model) => MeshSampler.For(model[DetailLevel.Far]);
}
