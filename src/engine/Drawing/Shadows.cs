using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Shadow map and ambient occlusion map of one world. Since they are updated only every few frames, two worlds that are visible at the same
/// time need separate maps. All lengths are in units at a <see cref="Scene.ToyScale"/> of 1, as in the shaders.
/// </summary>
sealed class Shadows(GL gl, ShaderCache shaders, Quality quality) : IDisposable
{
    // Distance by which the shadow bounds can move before the maps are updated immediately, in units.
    const float MaxDrift = 3;

    ShadowMap? shadowMap;
    AmbientOcclusionMap? occlusionMap;
    Vector3 shadowCentre = new(float.MaxValue);
    Vector3 occlusionCentre = new(float.MaxValue);

    // The map is created on first use, since flat scenes have no shadows.
    ShadowMap CurrentShadowMap => shadowMap ??= new(gl, quality.ShadowMapSize);

    AmbientOcclusionMap CurrentOcclusionMap => occlusionMap ??= new(gl, shaders, quality.OcclusionMapSize);

    /// <summary>ID of the isolated scene for which the shadow maps were rendered, or 0 for the world that all other scenes share.</summary>
    public int WorldId { get; private set; }

    /// <summary>
    /// Matrix from scaled world space (world units divided by <see cref="Scene.ToyScale"/>) to the clip space of the shadow map.
    /// </summary>
    public Matrix4x4 ToShadowMap { get; private set; }

    /// <summary>Matrix from world space, divided by <see cref="Scene.ToyScale"/>, to the clip space of the ambient occlusion map.</summary>
    public Matrix4x4 ToOcclusionMap { get; private set; }

    /// <summary>Height that is subtracted from all heights in the ambient occlusion map.</summary>
    public float BaseHeight { get; private set; }

    /// <summary>
    /// Makes the shadow map and the ambient occlusion map show another world. Both are rendered again before their next use.
    /// </summary>
    public void AssignTo(int world)
    {
        WorldId = world;
        Invalidate();
    }

    /// <summary>Ensures that the shadow map and the ambient occlusion map are updated before they are next used.</summary>
    public void Invalidate()
    {
        occlusionCentre = new(float.MaxValue);
        shadowCentre = occlusionCentre;
    }

    /// <summary>Whether the shadow map must be drawn in this frame.</summary>
    public bool IsShadowMapDue(int frame, Lighting lighting) => frame % quality.ShadowInterval == 0 || HasMovedFar(shadowCentre, lighting);

    // The offset of one frame prevents both maps from being updated in the same frame, unless they are updated in every frame.
    public bool IsOcclusionMapDue(int frame, Lighting lighting) =>
        (frame + 1) % quality.OcclusionInterval == 0 || HasMovedFar(occlusionCentre, lighting);

    public void DrawShadowMap(Lighting lighting, RenderQueue queue, MeshCache meshes, ShaderProgram depthShader)
    {
        shadowCentre = lighting.ShadowBounds.Centre;
        ToShadowMap = ShadowMap.ProjectionFor(LocalBoundsOf(lighting), lighting.SunDirection, quality.ShadowMapSize);
        CurrentShadowMap.Begin();
        depthShader.Use();
        depthShader.Set("view", Matrix4x4.CreateScale(1 / lighting.ToyScale) * ToShadowMap);
        // Draws only the faces that are turned away from the sun, so that lit surfaces cannot shadow themselves.
        gl.CullFace(TriangleFace.Front);
        meshes.Draw(queue.ShadowCasters, drawsDetails: quality.HasSmallShadows);
        gl.CullFace(TriangleFace.Back);
    }

    public void DrawOcclusionMap(Lighting lighting, RenderQueue queue, MeshCache meshes)
    {
        occlusionCentre = lighting.ShadowBounds.Centre;
        ToOcclusionMap =
            ShadowMap.ProjectionFor(LocalBoundsOf(lighting), Vector3.UnitY, quality.OcclusionMapSize, AmbientOcclusionMap.MinTexelSize);
        BaseHeight = lighting.FollowOffset.Y;
        CurrentOcclusionMap.Begin(ToOcclusionMap, lighting.ToyScale, BaseHeight);
        meshes.Draw(queue.ShadowCasters, drawsDetails: false);
        meshes.Draw(queue.Occluders, drawsDetails: false);
        CurrentOcclusionMap.Blur(ToOcclusionMap);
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

    static bool HasMovedFar(Vector3 previousCentre, Lighting lighting) =>
        Vector3.Distance(lighting.ShadowBounds.Centre, previousCentre) > MaxDrift * lighting.ToyScale;

    static Bounds LocalBoundsOf(Lighting lighting) =>
        new(lighting.ShadowBounds.Min / lighting.ToyScale, lighting.ShadowBounds.Max / lighting.ToyScale);
}
