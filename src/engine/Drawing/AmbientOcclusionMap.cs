using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Ambient occlusion map: heights and squared heights of a scene, rendered from straight above and blurred with two radii. From their mean
/// and variance, the shader estimates how much of a point's surroundings rises above it. This gives soft shade in corners and under trees
/// with a single texture read.
/// </summary>
sealed class AmbientOcclusionMap(GL gl, ShaderCache shaders, int size) : IDisposable
{
    /// <summary>Minimum texel size, in units. Smaller texels would only cost time, since the map is blurred.</summary>
    public const float MinTexelSize = .1f;

    // Radii of the two blurs, in units. The small one darkens the close surroundings of objects strongly, the large one a wider area
    // slightly.
    static readonly Vector2 blurRadii = new(.3f, 1.2f);

    readonly ShaderProgram heightShader = shaders.Get("height.vert", "height.frag");
    readonly ShaderProgram blurShader = shaders.Get("screen.vert", "blur.frag");
    readonly HeightMap heights = new(gl, size, hasDepth: true);
    readonly HeightMap partlyBlurred = new(gl, size, hasDepth: false);
    readonly HeightMap blurred = new(gl, size, hasDepth: false);
    readonly FullscreenTriangle triangle = new(gl);

    /// <summary>
    /// Starts a new ambient occlusion map. Next, draw all objects that cast ambient occlusion, then call <see cref="Blur"/>.
    /// </summary>
    /// <param name="view">Orthographic projection that looks straight down; see <see cref="ShadowProjection.Fit"/>.</param>
    /// <param name="toySize">See <see cref="Scene.ToyScale"/>.</param>
    /// <param name="baseHeight">Height that is subtracted from all heights, since 16-bit numbers are precise only near 0.</param>
    public void Begin(Matrix4x4 view, float toySize, float baseHeight)
    {
        gl.Viewport(0, 0, (uint)size, (uint)size);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, heights.Framebuffer);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        heightShader.Use();
        heightShader.Set("view", view);
        heightShader.Set("toToyUnits", 1 / toySize);
        heightShader.Set("baseHeight", baseHeight);
    }

    /// <summary>
    /// Blurs the ambient occlusion map along both axes. Call this after all objects that cast ambient occlusion have been drawn.
    /// </summary>
    public void Blur(Matrix4x4 view)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        blurShader.Use();
        blurShader.Set("heightMap", 0);
        var scale = ShadowProjection.GetScale(view);
        var radiiAtFullScale = blurRadii * size / 2;
        float texelSize = 1f / size;
        BlurPass(heights, partlyBlurred, texelStep: new(texelSize, 0), radiiAtFullScale * scale.X);
        BlurPass(partlyBlurred, blurred, texelStep: new(0, texelSize), radiiAtFullScale * scale.Y);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
    }

    public void Bind(int unit) => blurred.Bind(unit);

    public void Dispose()
    {
        heights.Dispose();
        partlyBlurred.Dispose();
        blurred.Dispose();
        triangle.Dispose();
    }

    void BlurPass(HeightMap source, HeightMap target, Vector2 texelStep, Vector2 radiiInTexels)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        source.Bind(0);
        blurShader.Set("texelStep", texelStep);
        blurShader.Set("radii", radiiInTexels);
        triangle.Draw();
    }
}
