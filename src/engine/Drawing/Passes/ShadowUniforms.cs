namespace Toybox;

/// <summary>Sets the uniforms of the shader toy.frag for the shadow map and the ambient occlusion map.</summary>
static class ShadowUniforms
{
    // Half the width of the soft edge of a shadow, in units.
    const float Penumbra = .15f;

    /// <summary>Sets the shadow uniforms of a shader, which must be bound.</summary>
    public static void Set(ShaderProgram shader, Shadows shadows)
    {
        var toSun = shadows.ToShadowMap;
        // Clip space is 2 units wide and high, so these factors convert world units to half the size of the map.
        float clipWidthOfUnit = new Vector3(toSun.M11, toSun.M21, toSun.M31).Length();
        float clipHeightOfUnit = new Vector3(toSun.M12, toSun.M22, toSun.M32).Length();
        shader.Set("toShadowMap", toSun);
        shader.Set("toOcclusionMap", shadows.ToOcclusionMap);
        shader.Set("baseHeight", shadows.BaseHeight);
        shader.Set("penumbra", Penumbra / 2 * new Vector2(clipWidthOfUnit, clipHeightOfUnit));
        shader.Set("shadowMap", 0);
        shader.Set("occlusionMap", 1);
    }
}
