namespace Toybox;

/// <summary>Sets the lighting uniforms of the <c>toy.frag</c> shader: sun, sky, lamps and projector.</summary>
static class LightingUniforms
{
    static readonly string[] lampPositionNames = NamesOf("lampPositions");
    static readonly string[] lampLightNames = NamesOf("lampLights");

    /// <summary>Sets the lighting uniforms of the currently bound shader.</summary>
    public static void Set(ShaderProgram shader, Lighting lighting)
    {
        SetSunAndSky(shader, lighting);
        SetLamps(shader, lighting);
        SetProjector(shader, lighting.Projector, lighting.ToyScale);
    }

    static void SetSunAndSky(ShaderProgram shader, Lighting lighting)
    {
        shader.Set("sunDirection", lighting.SunDirection);
        shader.Set("sunLight", lighting.SunLight);
        shader.Set("specularDirection", lighting.SpecularDirection);
        shader.Set("specularLight", lighting.SpecularLight);
        shader.Set("skyLight", lighting.SkyLight);
        shader.Set("sideLight", lighting.SideLight);
        shader.Set("groundLight", lighting.GroundLight);
        shader.Set("fogColour", lighting.FogColour);
        shader.Set("fogRange", lighting.FogRange);
        shader.Set("emissiveLight", lighting.LampLight);
        shader.Set("caustics", lighting.Caustics);
        shader.Set("vignette", lighting.Vignette);
    }

    static void SetLamps(ShaderProgram shader, Lighting lighting)
    {
        shader.Set("lampCount", lighting.Lamps.Count);
        for (int i = 0; i < lighting.Lamps.Count; i++)
        {
            var lamp = lighting.Lamps[i];
            shader.Set(lampPositionNames[i], new Vector4(lamp.Position, lamp.Range) / lighting.ToyScale);
            shader.Set(lampLightNames[i], lamp.Light);
        }
    }

    static void SetProjector(ShaderProgram shader, Projector? projector, float toyScale)
    {
        shader.Set("projection", projector?.PatternParameters ?? default);
        if (projector is null) return;
        shader.Set("toProjector", Matrix4x4.CreateScale(toyScale) * projector.FromWorld);
        shader.Set("projectorColour1", projector.FirstColour.LinearRgb);
        shader.Set("projectorColour2", projector.SecondColour.LinearRgb);
    }

    // Returns the uniform names of all elements in a shader array that has one element per lamp.
    static string[] NamesOf(string array) => [.. Enumerable.Range(0, ActiveLamps.MaxCount).Select(i => $"{array}[{i}]")];
}
