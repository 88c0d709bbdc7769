namespace Toybox;

/// <summary>
/// Fills the render queue with all objects that are visible to a camera, and with off-screen objects that cast shadows into its view.
/// </summary>
sealed class SceneCollector(RenderQueue queue)
{
    readonly ShadowCollector shadows = new(queue);
    readonly ModelCollector models = new(queue);
    readonly RigCollector rigs = new(queue);
    readonly ParticleCollector particles = new(queue);
    readonly LitMeshCollector litMeshes = new(queue);

    // Pose of the current rigged model, which is used for the model itself and its shadow.
    readonly PosedRig posedRig = new();

    /// <summary>Refills the queue with all objects that are visible or cast shadows.</summary>
    /// <param name="includesShadows">Whether to add shadow casters. Needed only in frames that update a shadow map.</param>
    public void Collect(IReadOnlyList<Renderer?> renderers, in ViewDetail detail, bool includesShadows)
    {
        queue.Clear();
        for (int i = 0; i < renderers.Count; i++)
            if (renderers[i] is { } renderer && detail.View.Camera.Renders(renderer.Object)) Collect(renderer, detail, includesShadows);
        queue.Sort();
    }

    void Collect(Renderer renderer, in ViewDetail detail, bool includesShadows)
    {
        var bounds = renderer.Bounds;
        bool isVisible = detail.View.Intersects(bounds);
        bool castsShadow = includesShadows && detail.CastsShadow(renderer, bounds);
        if (!isVisible && !castsShadow) return;
        if (renderer is RiggedModelRenderer rig) posedRig.Update(rig);
        if (castsShadow) shadows.Add(renderer, posedRig, detail.ShadowLevelFor(bounds));
        if (isVisible) AddVisible(renderer, bounds, detail);
    }

    void AddVisible(Renderer renderer, Bounds bounds, in ViewDetail detail)
    {
        switch (renderer)
        {
            case ModelRenderer { Model: { } model } modelRenderer:
                models.Add(modelRenderer, model, detail.For(bounds));
                break;
            case RiggedModelRenderer rig:
                rigs.Add(rig, posedRig, detail.For(bounds));
                break;
            case ParticleSystem { Model: { } model } system:
                particles.Add(system, model, bounds, detail);
                break;
            case MeshRenderer { IsLit: true } lit:
                litMeshes.Add(lit, detail.View.DepthOf(bounds.Centre));
                break;
            case FlatRenderer flat:
                queue.TransparentDraws.Add(flat, detail.View.DepthOf(bounds.Centre));
                break;
        }
    }
}
