using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>A shadow map: how far toys are from a light, seen along its way. Comparing reads come back filtered.</summary>
sealed class ShadowMap : IDisposable
{
    readonly GL gl;
    readonly uint frame;
    readonly uint texture;

    public int Size { get; }

    public unsafe ShadowMap(GL gl, int size)
    {
        this.gl = gl;
        Size = size;
        texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0, PixelFormat.DepthComponent,
            PixelType.UnsignedInt, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffers([DrawBufferMode.None]);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(texture);
    }

    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Looks along a light's way at a box, as tightly as it fits.</summary>
    /// <param name="size">Width of the map: it moves in whole steps of it, or shadows would crawl while the camera slides.</param>
    /// <param name="finest">Units from one step to the next, at least: closer ones would show as lines in soft shadows.</param>
    public static Matrix4x4 ProjectionFor(Bounds box, Vector3 toLight, int size, float finest = .04f)
    {
        var up = MathF.Abs(toLight.Y) > .99f ? Vector3.UnitZ : Vector3.UnitY;
        var look = Matrix4x4.CreateLookAtLeftHanded(toLight, Vector3.Zero, up);
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        for (int i = 0; i < 8; i++)
        {
            Vector3 fraction = new(i & 1, i >> 1 & 1, i >> 2);
            Vector3 corner = Vector3.Transform(box.Min + (box.Max - box.Min) * fraction, look);
            min = Vector3.Min(min, corner);
            max = Vector3.Max(max, corner);
        }
        Vector3 span = Vector3.Max(max - min, new(size * finest, size * finest, 0));
        Vector3 centre = (max + min) / 2;
        var view = look * Matrix4x4.CreateTranslation(-centre) * Matrix4x4.CreateScale(2 / span.X, 2 / span.Y, 2 / span.Z);
        return view with { M41 = MathF.Round(view.M41 * size / 2) * 2 / size, M42 = MathF.Round(view.M42 * size / 2) * 2 / size };
    }
}
