using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Shadow map and ambient occlusion map of one world. Two worlds that are visible at the same time need separate maps, since these are
/// updated only every few frames. All lengths are in units at a <see cref="Scene.ToyScale"/> of 1, as in the shaders.
/// </summary>
sealed class Shadows(GL gl, RenderResources resources, Quality quality) : IDisposable
{
    readonly ShaderProgram depthShader = resources.Shaders.Get("depth.vert", "depth.frag");
    readonly ShadowSchedule shadowSchedule = new(quality.ShadowInterval);
    readonly ShadowSchedule occlusionSchedule = new(quality.OcclusionInterval, offset: 1);

    // Created on first use, because scenes with only flat objects have no shadows.
    ShadowMap? shadowMap;
    AmbientOcclusionMap? occlusionMap;

    /// <summary>
    /// ID of the world that the maps show: the number of an isolated scene, or 0 for the world that all other scenes share.
    /// </summary>
    public int WorldId { get; private set; }

    /// <summary>
    /// Matrix from scaled world space (world units divided by <see cref="Scene.ToyScale"/>) to the clip space of the shadow map.
    /// </summary>
    public Matrix4x4 ToShadowMap { get; private set; }

    /// <summary>
    /// Matrix from scaled world space (world units divided by <see cref="Scene.ToyScale"/>) to the clip space of the ambient occlusion map.
    /// </summary>
    public Matrix4x4 ToOcclusionMap { get; private set; }

    /// <summary>Base height from which all heights in the ambient occlusion map are measured.</summary>
    public float BaseHeight { get; private set; }

    ShadowMap CurrentShadowMap => shadowMap ??= new(gl, quality.ShadowMapSize);

    AmbientOcclusionMap CurrentOcclusionMap => occlusionMap ??= new(gl, resources.Shaders, quality.OcclusionMapSize);

    /// <summary>
    /// Reassigns the shadow map and the ambient occlusion map to another world. Both are rendered again before their next use.
    /// </summary>
    public void AssignTo(int world)
    {
        WorldId = world;
        Invalidate();
    }

    /// <summary>Marks the shadow map and the ambient occlusion map as outdated, so that they are updated before their next use.</summary>
    public void Invalidate()
    {
        shadowSchedule.Invalidate();
        occlusionSchedule.Invalidate();
    }

    /// <summary>Whether <see cref="Update"/> will redraw the shadow map or the ambient occlusion map in this frame.</summary>
    public bool IsUpdateDue(int frame, Lighting lighting) =>
        shadowSchedule.IsDue(frame, lighting) || occlusionSchedule.IsDue(frame, lighting);

    /// <summary>Redraws the shadow map and the ambient occlusion map if they are due for an update.</summary>
    public void Update(int frame, Lighting lighting, RenderQueue queue)
    {
        Bounds bounds = new(lighting.ShadowBounds.Min / lighting.ToyScale, lighting.ShadowBounds.Max / lighting.ToyScale);
        if (shadowSchedule.IsDue(frame, lighting)) DrawShadowMap(lighting, bounds, queue);
        if (occlusionSchedule.IsDue(frame, lighting)) DrawOcclusionMap(lighting, bounds, queue);
    }

    public void Bind()
    {
        CurrentShadowMap.Bind(0);
        CurrentOcclusionMap.Bind(1);
    }

    public void Dispose()
    {
        shadowMap?.Dispose();
        occlusionMap?.Dispose();
    }

    void DrawShadowMap(Lighting lighting, Bounds bounds, RenderQueue queue)
    {
        shadowSchedule.OnUpdated(lighting);
        ToShadowMap = ShadowProjection.Fit(bounds, lighting.SunDirection, quality.ShadowMapSize);
        CurrentShadowMap.Begin();
        depthShader.Use();
        depthShader.Set("view", Matrix4x4.CreateScale(1 / lighting.ToyScale) * ToShadowMap);
        // Draws only the faces that are turned away from the sun, so that lit surfaces cannot shadow themselves.
        gl.CullFace(TriangleFace.Front);
        resources.Meshes.Draw(queue.ShadowCasters, drawsDetails: quality.HasSmallShadows);
        gl.CullFace(TriangleFace.Back);
    }

    void DrawOcclusionMap(Lighting lighting, Bounds bounds, RenderQueue queue)
    {
        occlusionSchedule.OnUpdated(lighting);
        ToOcclusionMap = ShadowProjection.Fit(bounds, Vector3.UnitY, quality.OcclusionMapSize, AmbientOcclusionMap.MinTexelSize);
        BaseHeight = lighting.FollowOffset.Y;
        CurrentOcclusionMap.Begin(ToOcclusionMap, lighting.ToyScale, BaseHeight);
        resources.Meshes.Draw(queue.ShadowCasters, drawsDetails: false);
        resources.Meshes.Draw(queue.Occluders, drawsDetails: false);
        CurrentOcclusionMap.Blur(ToOcclusionMap);
    }
}
