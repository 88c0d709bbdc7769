using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Render pass for the sky. Runs after the opaque models, so that pixels hidden by them are not shaded.</summary>
sealed class SkyPass(GL gl, ShaderCache shaders) : IDisposable
{
    // Maximum height of the horizon in the image. If the camera looks down, the actual horizon may be above the image.
    const float MaxHorizon = .9f;

    readonly ShaderProgram skyShader = shaders.Get("screen.vert", "sky.frag");
    readonly FullscreenTriangle triangle = new(gl);

    /// <summary>Draws the sky behind everything that has been drawn so far.</summary>
    public void Draw(Camera camera, Lighting lighting)
    {
        var shader = GetShader(lighting.Sky);
        shader.Use();
        shader.Set("aspect", camera.Aspect);
        if (camera.Sky?.Properties is { } sky) SetTwoColours(shader, sky, camera);
        else SetLighting(shader, lighting.Sky, camera);
        gl.Disable(EnableCap.CullFace);
        triangle.Draw();
        gl.Enable(EnableCap.CullFace);
    }

    public void Dispose() => triangle.Dispose();

    ShaderProgram GetShader(in SkyLighting sky) => skyShader
        .GetVariant("STARS", sky.HasStars)
        .GetVariant("LIGHT_SHAFTS", sky.HasLightShafts)
        .GetVariant("AURORA", sky.HasAurora);

    static void SetTwoColours(ShaderProgram shader, MaterialProperties sky, Camera camera)
    {
        var transform = camera.Transform;
        shader.Set("top", sky.GetVector(SkyProperties.TopColour).AsVector3());
        shader.Set("bottom", sky.GetVector(SkyProperties.BottomColour).AsVector3());
        shader.Set("gradient", new Vector3(1, sky.GetFloat(SkyProperties.EndTop), sky.GetFloat(SkyProperties.StartBottom)));
        shader.Set("cameraTilt", new Vector4(transform.Forward.Y, transform.Up.Y, transform.Right.Y, 1 / camera.ProjectionScale));
    }

    static void SetLighting(ShaderProgram shader, in SkyLighting sky, Camera camera)
    {
        shader.Set("top", sky.Top);
        shader.Set("middle", sky.Middle);
        shader.Set("bottom", sky.Bottom);
        shader.Set("gradient", Vector3.Zero);
        shader.Set("horizon", MathF.Min(GetHorizon(camera), MaxHorizon) - sky.BottomOffset);
        shader.Set("glow", sky.Glow);
        shader.Set("glowPosition", sky.GlowPosition);
        shader.Set("effects", sky.Effects);
        shader.SetTime();
    }

    // Returns the height of the horizon in the image, from 0 to 1.
    static float GetHorizon(Camera camera) =>
        .5f - .5f * camera.ProjectionScale * camera.Transform.Forward.Y / MathF.Max(camera.Transform.Forward.Z, .01f);
}
