namespace Toybox;

/// <summary>Sets the uniforms of the shader toy.frag for the shadow map and the ambient occlusion map.</summary>
static class ShadowUniforms
{
    // Half the width of the soft edge of a shadow, in units.
    const float Penumbra = .15f;

    /// <summary>Sets the shadow uniforms of a shader, which must be bound.</summary>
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
