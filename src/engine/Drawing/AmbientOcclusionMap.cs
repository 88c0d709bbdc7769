using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Ambient occlusion map: heights and squared heights of a scene, seen from straight above and blurred with two radii. From their mean and
/// variance, the shader estimates how much of a point's surroundings is higher than the point. This gives soft shade in corners and under
/// trees with a single texture read.
/// </summary>
sealed class AmbientOcclusionMap : IDisposable
{
    // Radii of the two blurs, in units. The small one darkens the close surroundings of objects strongly, the large one a wider area
    // slightly.
    static readonly Vector2 blurRadii = new(.3f, 1.2f);

    /// <summary>Minimum width of a texel, in units. Since the map is blurred, smaller texels would only cost time.</summary>
    public const float MinTexelSize = .1f;

    readonly GL gl;
    readonly ShaderProgram heightShader;
    readonly ShaderProgram blurShader;
    readonly (uint Framebuffer, uint Texture) heightTarget;
    readonly (uint Framebuffer, uint Texture) partlyBlurredTarget;
    readonly (uint Framebuffer, uint Texture) blurredTarget;
    readonly uint emptyVertexArray;
    readonly int size;
    uint depthBuffer;

    public AmbientOcclusionMap(GL gl, ShaderCache shaders, int size)
    {
        this.gl = gl;
        this.size = size;
        heightShader = shaders.Get("height.vert", "height.frag");
        blurShader = shaders.Get("screen.vert", "blur.frag");
        heightTarget = CreateTarget(hasDepth: true);
        partlyBlurredTarget = CreateTarget(hasDepth: false);
        blurredTarget = CreateTarget(hasDepth: false);
        emptyVertexArray = gl.GenVertexArray();
    }

    /// <summary>Starts a new map. Then draw all objects that cast ambient occlusion, and call <see cref="Blur"/>.</summary>
    /// <param name="view">Orthographic projection that looks straight down; see <see cref="ShadowMap.ProjectionFor"/>.</param>
    /// <param name="toySize">See <see cref="Scene.ToyScale"/>.</param>
    /// <param name="baseHeight">Height that is subtracted from all heights, since 16-bit numbers are precise only near 0.</param>
    public void Begin(Matrix4x4 view, float toySize, float baseHeight)
    {
        gl.Viewport(0, 0, (uint)size, (uint)size);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, heightTarget.Framebuffer);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        heightShader.Use();
        heightShader.Set("view", view);
        heightShader.Set("toToyUnits", 1 / toySize);
        heightShader.Set("baseHeight", baseHeight);
    }

    /// <summary>Blurs the map along both axes. Call this after all objects have been drawn.</summary>
    public void Blur(Matrix4x4 view)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        blurShader.Use();
        blurShader.Set("heightMap", 0);
        // Clip space is 2 units wide and high, so these factors convert world units to half the size of the map.
        float clipWidthOfUnit = new Vector3(view.M11, view.M21, view.M31).Length();
        float clipHeightOfUnit = new Vector3(view.M12, view.M22, view.M32).Length();
        BlurPass(heightTarget.Texture, partlyBlurredTarget.Framebuffer, new(1f / size, 0), blurRadii * size / 2 * clipWidthOfUnit);
        BlurPass(partlyBlurredTarget.Texture, blurredTarget.Framebuffer, new(0, 1f / size), blurRadii * size / 2 * clipHeightOfUnit);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffers([heightTarget.Framebuffer, partlyBlurredTarget.Framebuffer, blurredTarget.Framebuffer]);
        gl.DeleteTextures([heightTarget.Texture, partlyBlurredTarget.Texture, blurredTarget.Texture]);
        gl.DeleteRenderbuffer(depthBuffer);
        gl.DeleteVertexArray(emptyVertexArray);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, blurredTarget.Texture);
    }

    void BlurPass(uint sourceTexture, uint targetFramebuffer, Vector2 texelStep, Vector2 radiiInTexels)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, targetFramebuffer);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, sourceTexture);
        blurShader.Set("texelStep", texelStep);
        blurShader.Set("radii", radiiInTexels);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    unsafe (uint Framebuffer, uint Texture) CreateTarget(bool hasDepth)
    {
        uint texture = gl.GenTexture();
        uint framebuffer = gl.GenFramebuffer();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, (uint)size, (uint)size, 0, PixelFormat.Rgba, PixelType.Float,
            null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        if (hasDepth)
        {
            depthBuffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depthBuffer);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)size, (uint)size);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment,
                RenderbufferTarget.Renderbuffer, depthBuffer);
        }
        return (framebuffer, texture);
    }
}
