namespace Toybox;

/// <summary>Shader programs for models with lighting and shadows, one for each <see cref="ShaderVariant"/>.</summary>
sealed class ModelShaders(ShaderCache cache, Quality quality)
{
    readonly ShaderProgram[] programs =
        [.. Enum.GetValues<ShaderVariant>().Select(variant => cache.Get("toy.vert", "toy.frag", DefinesOf(variant, quality)))];

    /// <summary>
    /// Binds a shader variant and sets its uniforms for a camera. In the shaders, all lengths are divided by <see cref="Scene.ToyScale"/>.
    /// </summary>
    public ShaderProgram Use(ShaderVariant variant, in RenderView view)
    {
        var lighting = view.Lighting;
        float toyScale = lighting.ToyScale;
        var cameraPosition = view.Camera.Transform.Position / toyScale;
        var shader = programs[(int)variant]
            .GetVariant("CAUSTICS", lighting.Caustics > 0)
            .GetVariant("PROJECTOR", lighting.Projector is not null);
        shader.Use();
        shader.Set("toToyUnits", 1 / toyScale);
        shader.Set("view", Matrix4x4.CreateScale(toyScale) * view.Matrix);
        shader.Set("cameraPosition", cameraPosition);
        shader.Set("focus", new Vector2(cameraPosition.X, lighting.FollowOffset.Z));
        shader.SetTime();
        ShadowUniforms.Set(shader, view.Shadows);
        LightingUniforms.Set(shader, lighting);
        return shader;
    }

    static string DefinesOf(ShaderVariant variant, Quality quality) =>
        $"#define SHADOW_SAMPLES {quality.ShadowSamples}\n#define {variant.ToString().ToUpperInvariant()}";
}
