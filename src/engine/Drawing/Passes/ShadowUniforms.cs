namespace Toybox;

/// <summary>Sets the uniforms of the <c>toy.frag</c> shader for the shadow map and the ambient occlusion map.</summary>
static class ShadowUniforms
{
    // Half the width of the soft edge of a shadow, in units.
    const float Penumbra = .15f;

    /// <summary>Sets the shadow uniforms of the currently bound shader.</summary>
    public static void Set(ShaderProgram shader, Shadows shadows)
    {
        shader.Set("toShadowMap", shadows.ToShadowMap);
        shader.Set("toOcclusionMap", shadows.ToOcclusionMap);
        shader.Set("baseHeight", shadows.BaseHeight);
        shader.Set("penumbra", Penumbra / 2 * ShadowProjection.GetScale(shadows.ToShadowMap));
        shader.Set("shadowMap", 0);
        shader.Set("occlusionMap", 1);
    }
}
