namespace Toybox;

/// <summary>Adds shadow casters and ambient occluders to the render queue.</summary>
sealed class ShadowCollector(RenderQueue queue)
{
    /// <summary>Adds the object of a renderer as a shadow caster or ambient occluder.</summary>
    /// <param name="pose">Current pose, if the renderer has a rigged model.</param>
    public void Add(Renderer renderer, PosedRig pose, DetailLevel level)
    {
        switch (renderer)
        {
            case ModelRenderer { Model: { } model, MaskMode: MaskMode.None }:
                var casters = renderer.Role == RenderRole.Toy ? queue.ShadowCasters : queue.Occluders;
                Add(casters, PlacedModel.Create(model, renderer.Transform.LocalToWorld), level);
                break;
            case RiggedModelRenderer rig:
                foreach (var part in rig.RiggedModel.Parts) Add(queue.ShadowCasters, pose.Place(part), level);
                break;
            case MeshRenderer { IsLit: true, Mesh.Triangles.Count: > 0 } lit:
                queue.ShadowCasters.Add(lit.Mesh.ToMesh(), new(lit.Transform.LocalToWorld, default(Vector3)));
                break;
        }
    }

    static void Add(DrawList casters, in PlacedModel placed, DetailLevel level) =>
        casters.Add(placed.Model[level], new(placed.ToWorld, default(Vector3)));
}
