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

    ShadowMap? sunMap;
    AmbientOcclusionMap? shadeMap;
    Vector3 sunAround = new(float.MaxValue), skyAround = new(float.MaxValue);

    // Flat pages need none.
    ShadowMap SunMap => sunMap ??= new(gl, quality.ShadowMapSize);

    AmbientOcclusionMap ShadeMap => shadeMap ??= new(gl, shaders, quality.OcclusionMapSize);

    /// <summary>The number of the scene that they show; 0 for all that share one world.</summary>
    public int World { get; private set; }

    public Matrix4x4 ToSun { get; private set; }

    public Matrix4x4 ToSky { get; private set; }

    /// <summary>The height from which those of the sky's map count.</summary>
    public float Floor { get; private set; }

    /// <summary>Forgets what it has seen.</summary>
    public void TurnTo(int world)
    {
        World = world;
        sunAround = skyAround = new(float.MaxValue);
    }

    public bool IsSunDue(int frame, Lighting light) => frame % quality.ShadowInterval == 0 || HasJumped(sunAround, light);

    // Never both in one frame where they are not due in every frame.
    public bool IsShadeDue(int frame, Lighting light) => (frame + 1) % quality.OcclusionInterval == 0 || HasJumped(skyAround, light);

    public void DrawSun(Lighting light, RenderQueue chosen, MeshCache meshes, ShaderProgram depth)
    {
        sunAround = light.ShadowBounds.Centre;
        ToSun = ShadowMap.Around(BoxOf(light), light.SunDirection, quality.ShadowMapSize);
        SunMap.Begin();
        depth.Use();
        depth.Set("view", Matrix4x4.CreateScale(1 / light.ToySize) * ToSun);
        // Only the sides away from the sun: what it shines on can then never shade itself.
        gl.CullFace(TriangleFace.Front);
        meshes.Draw(chosen.Casters, trimmings: quality.SmallShadows);
        gl.CullFace(TriangleFace.Back);
    }

    public void DrawShade(Lighting light, RenderQueue chosen, MeshCache meshes)
    {
        skyAround = light.ShadowBounds.Centre;
        ToSky = ShadowMap.Around(BoxOf(light), Vector3.UnitY, quality.OcclusionMapSize, AmbientOcclusionMap.Finest);
        Floor = light.Shift.Y;
        ShadeMap.Begin(ToSky, light.ToySize, Floor);
        meshes.Draw(chosen.Casters, trimmings: false);
        meshes.Draw(chosen.Walls, trimmings: false);
        ShadeMap.Spread(ToSky);
    }

    public void Bind()
    {
        SunMap.Bind(0);
        ShadeMap.Bind(1);
    }

    public void Dispose()
    {
        sunMap?.Dispose();
        shadeMap?.Dispose();
    }

    static bool HasJumped(Vector3 from, Lighting light) => Vector3.Distance(light.ShadowBounds.Centre, from) > Jump * light.ToySize;

    static Bounds BoxOf(Lighting light) => new(light.ShadowBounds.Min / light.ToySize, light.ShadowBounds.Max / light.ToySize);
}
