using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// What the sun and the sky see of one world. The maps last for some frames, so two worlds that are on the screen together need one each.
/// They count in the units of toys, as shaders do.
/// </summary>
sealed class Shadows(GL gl, ShaderCache shaders, Quality quality) : IDisposable
{
    // A camera that has jumped so far needs new shadows at once.
    const float Jump = 3;

    ShadowMap? shadowMap;
    AmbientOcclusionMap? occlusionMap;
    Vector3 shadowCentre = new(float.MaxValue);
    Vector3 occlusionCentre = new(float.MaxValue);

    // Flat pages need none.
    ShadowMap ShadowMap => shadowMap ??= new(gl, quality.ShadowMapSize);

    AmbientOcclusionMap OcclusionMap => occlusionMap ??= new(gl, shaders, quality.OcclusionMapSize);

    /// <summary>The number of the scene that they show; 0 for all that share one world.</summary>
    public int World { get; private set; }

    public Matrix4x4 ToSun { get; private set; }

    public Matrix4x4 ToSky { get; private set; }

    /// <summary>The height from which those of the sky's map count.</summary>
    public float BaseHeight { get; private set; }

    /// <summary>Forgets what it has seen.</summary>
    public void TurnTo(int world)
    {
        World = world;
        occlusionCentre = new(float.MaxValue);
        shadowCentre = occlusionCentre;
    }

    public bool IsShadowMapDue(int frame, Lighting light) => frame % quality.ShadowInterval == 0 || HasMovedFar(shadowCentre, light);

    // Never both in one frame where they are not due in every frame.
    public bool IsOcclusionMapDue(int frame, Lighting light) =>
        (frame + 1) % quality.OcclusionInterval == 0 || HasMovedFar(occlusionCentre, light);

    public void DrawShadowMap(Lighting light, RenderQueue chosen, MeshCache meshes, ShaderProgram depth)
    {
        shadowCentre = light.ShadowBounds.Centre;
        ToSun = ShadowMap.ProjectionFor(LocalBoundsOf(light), light.SunDirection, quality.ShadowMapSize);
        ShadowMap.Begin();
        depth.Use();
        depth.Set("view", Matrix4x4.CreateScale(1 / light.ToySize) * ToSun);
        // Only the sides away from the sun: what it shines on can then never shade itself.
        gl.CullFace(TriangleFace.Front);
        meshes.Draw(chosen.ShadowCasters, trimmings: quality.HasSmallShadows);
        gl.CullFace(TriangleFace.Back);
    }

    public void DrawOcclusionMap(Lighting light, RenderQueue chosen, MeshCache meshes)
    {
        occlusionCentre = light.ShadowBounds.Centre;
        ToSky = ShadowMap.ProjectionFor(LocalBoundsOf(light), Vector3.UnitY, quality.OcclusionMapSize, AmbientOcclusionMap.MinStep);
        BaseHeight = light.Shift.Y;
        OcclusionMap.Begin(ToSky, light.ToySize, BaseHeight);
        meshes.Draw(chosen.ShadowCasters, trimmings: false);
        meshes.Draw(chosen.Occluders, trimmings: false);
        OcclusionMap.Blur(ToSky);
    }

    public void Bind()
    {
        ShadowMap.Bind(0);
        OcclusionMap.Bind(1);
    }

    public void Dispose()
    {
        shadowMap?.Dispose();
        occlusionMap?.Dispose();
    }

    static bool HasMovedFar(Vector3 from, Lighting light) => Vector3.Distance(light.ShadowBounds.Centre, from) > Jump * light.ToySize;

    static Bounds LocalBoundsOf(Lighting light) => new(light.ShadowBounds.Min / light.ToySize, light.ShadowBounds.Max / light.ToySize);
}
