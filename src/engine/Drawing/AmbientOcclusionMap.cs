using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Ambient occlusion: the heights of a stage seen from straight above, blurred twice, together with their squares. From the two a shader
/// tells which share of its surroundings stands higher than a spot: soft shade in corners and under trees for a single read.
/// </summary>
sealed class AmbientOcclusionMap : IDisposable
{
    // How far a thing darkens its neighbourhood, in units: close by, and all around.
    static readonly Vector2 spread = new(.3f, 1.2f);

    /// <summary>Blurred as it is, closer steps than this, in units, would only cost reads.</summary>
    public const float MinStep = .1f;

    readonly GL gl;
    readonly ShaderProgram heights;
    readonly ShaderProgram blur;
    readonly (uint Frame, uint Texture) raw;
    readonly (uint Frame, uint Texture) half;
    readonly (uint Frame, uint Texture) done;
    readonly uint emptyVertexArray;
    readonly int size;
    uint depths;

    public AmbientOcclusionMap(GL gl, ShaderCache shaders, int size)
    {
        this.gl = gl;
        this.size = size;
        heights = shaders.Get("height.vert", "height.frag");
        blur = shaders.Get("screen.vert", "blur.frag");
        (raw, half, done) = (CreateTarget(depth: true), CreateTarget(depth: false), CreateTarget(depth: false));
        emptyVertexArray = gl.GenVertexArray();
    }

    /// <summary>After this, draw all that darkens its surroundings.</summary>
    /// <param name="view">Looks down at the stage; see <see cref="ShadowMap.ProjectionFor"/>.</param>
    /// <param name="floor">Heights count from here: the map has few digits.</param>
    public void Begin(Matrix4x4 view, float toySize, float floor)
    {
        gl.Viewport(0, 0, (uint)size, (uint)size);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, raw.Frame);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        heights.Use();
        heights.Set("view", view);
        heights.Set("toyUnits", 1 / toySize);
        heights.Set("shadeFloor", floor);
    }

    /// <summary>Call it when all of that is drawn.</summary>
    public void Blur(Matrix4x4 view)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        blur.Use();
        blur.Set("heights", 0);
        BlurPass(raw.Texture, half.Frame, new(1f / size, 0), spread * size / 2 * new Vector3(view.M11, view.M21, view.M31).Length());
        BlurPass(half.Texture, done.Frame, new(0, 1f / size), spread * size / 2 * new Vector3(view.M12, view.M22, view.M32).Length());
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffers([raw.Frame, half.Frame, done.Frame]);
        gl.DeleteTextures([raw.Texture, half.Texture, done.Texture]);
        gl.DeleteRenderbuffer(depths);
        gl.DeleteVertexArray(emptyVertexArray);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, done.Texture);
    }

    void BlurPass(uint from, uint to, Vector2 along, Vector2 steps)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, to);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, from);
        blur.Set("along", along);
        blur.Set("spread", steps);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    unsafe (uint, uint) CreateTarget(bool depth)
    {
        uint texture = gl.GenTexture();
        uint frame = gl.GenFramebuffer();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, (uint)size, (uint)size, 0, PixelFormat.Rgba, PixelType.Float,
            null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        if (depth)
        {
            uint buffer = depths = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)size, (uint)size);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment,
                RenderbufferTarget.Renderbuffer, buffer);
        }
        return (frame, texture);
    }
}
