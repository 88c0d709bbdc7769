using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Shadow map: the depth of a scene as seen from the sun. The graphics hardware compares depths and filters the results when shaders sample
/// it.
/// </summary>
sealed class ShadowMap : IDisposable
{
    readonly GL gl;
    readonly uint framebuffer;
    readonly uint texture;

    public int Size { get; }

    public ShadowMap(GL gl, int size)
    {
        this.gl = gl;
        Size = size;
        texture = TextureMemory.Allocate(gl, size, size, InternalFormat.DepthComponent24, PixelFormat.DepthComponent,
            PixelType.UnsignedInt);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffers([DrawBufferMode.None]);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(texture);
    }

    /// <summary>Begins the shadow pass. After this call, draw all objects that cast shadows.</summary>
    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>
    /// Returns the orthographic projection in the direction of a light that fits the given bounds as tightly as possible.
    /// </summary>
    /// <param name="toLight">Unit vector towards the light.</param>
    /// <param name="size">Width of the map, in texels. The projection moves only by whole texels, since shadows would otherwise flicker
    /// while the camera moves.</param>
    /// <param name="minTexelSize">Minimum width of a texel, in units. Smaller texels would cause visible lines in soft shadows.</param>
    public static Matrix4x4 ProjectionFor(Bounds bounds, Vector3 toLight, int size, float minTexelSize = .04f)
    {
        var up = MathF.Abs(toLight.Y) > .99f ? Vector3.UnitZ : Vector3.UnitY;
        var lightView = Matrix4x4.CreateLookAtLeftHanded(toLight, Vector3.Zero, up);
        var lit = Bounds.Empty;
        for (int i = 0; i < 8; i++)
        {
            // Each bit of the index selects the minimum or the maximum of one axis.
            Vector3 fraction = new(i & 1, i >> 1 & 1, i >> 2);
            lit = lit.Including(Vector3.Transform(bounds.Min + (bounds.Max - bounds.Min) * fraction, lightView));
        }
        Vector3 extent = Vector3.Max(lit.Max - lit.Min, new(size * minTexelSize, size * minTexelSize, 0));
        Vector3 centre = lit.Centre;
        var projection = lightView * Matrix4x4.CreateTranslation(-centre) * Matrix4x4.CreateScale(2 / extent.X, 2 / extent.Y, 2 / extent.Z);
        return projection with { M41 = RoundToTexel(projection.M41), M42 = RoundToTexel(projection.M42) };

        float RoundToTexel(float clipPosition) => MathF.Round(clipPosition * size / 2) * 2 / size;
    }
}
