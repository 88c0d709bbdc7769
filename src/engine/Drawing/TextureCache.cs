using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Keeps sheets and pictures on the graphics side. They are drawn when they are first shown.</summary>
/// <param name="cell">Width of one picture of a sheet in pixels.</param>
sealed class TextureCache(GL gl, int cell)
{
    const int MaxUnusedFrames = 1800;

    sealed class Stored(IShared of)
    {
        public IShared Source => of;
        public uint Texture;
        public int Version;
        public int LastUsed;
    }

    readonly Dictionary<IShared, Stored> storedTextures = new(ReferenceEqualityComparer.Instance);
    readonly List<Stored> unused = [];
    uint whiteTexture;
    int frame;

    /// <summary>What a render texture shows, if its camera has drawn already.</summary>
    public Func<RenderTexture, uint>? RenderTargetProvider { get; set; }

    public void RemoveUnused()
    {
        if (++frame % MaxUnusedFrames != 0) return;
        foreach (var stored in storedTextures.Values)
            if (frame - stored.LastUsed > MaxUnusedFrames) unused.Add(stored);
        Delete();
    }

    public void Clear()
    {
        unused.AddRange(storedTextures.Values);
        Delete();
    }

    /// <summary>
    /// Has a sheet or a whole picture ready that will soon be shown. A sheet is drawn meanwhile, and taken on a later call.
    /// </summary>
    public void Preload(IShared print)
    {
        if (storedTextures.TryGetValue(print, out var stored)) stored.LastUsed = frame;
        else if (print is Texture { IsPending: false } || print is SpriteSheet spriteSheet && spriteSheet.IsReady(cell)) Bind(print, 2);
    }

    /// <param name="print">A sheet, a whole picture, or none for plain white.</param>
    public void Bind(IShared? print, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (print is null)
        {
            if (whiteTexture == 0) whiteTexture = Upload(1, 1, [255, 255, 255, 255]);
            gl.BindTexture(TextureTarget.Texture2D, whiteTexture);
            return;
        }
        if (print is Texture { RenderTexture: { } canvas })
        {
            uint rendered = RenderTargetProvider?.Invoke(canvas) ?? 0;
            if (rendered == 0) Bind(null, unit);
            else gl.BindTexture(TextureTarget.Texture2D, rendered);
            return;
        }
        if (!storedTextures.TryGetValue(print, out var stored)) storedTextures[print] = stored = new(print) { Version = -1 };
        stored.LastUsed = frame;
        int version = print is Texture live ? live.Version : 0;
        if (stored.Version == version)
        {
            gl.BindTexture(TextureTarget.Texture2D, stored.Texture);
            return;
        }
        if (stored.Texture != 0) gl.DeleteTexture(stored.Texture);
        (stored.Version, stored.Texture) = (version, print is Texture texture ? Upload(texture) : Upload((SpriteSheet)print));
    }

    void Delete()
    {
        foreach (var stored in unused)
        {
            gl.DeleteTexture(stored.Texture);
            storedTextures.Remove(stored.Source);
        }
        unused.Clear();
    }

    uint Upload(Texture image)
    {
        var bitmap = image.Bitmap;
        uint texture = Upload(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
        image.OnUploaded();
        var wrap = image.IsTiled ? GLEnum.Repeat : GLEnum.ClampToEdge;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        if (image.IsPointFiltered) gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Nearest);
        return texture;
    }

    uint Upload(SpriteSheet spriteSheet)
    {
        using var bitmap = spriteSheet.Take(cell);
        return Upload(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
    }

    uint Upload(int width, int height, ReadOnlySpan<byte> pixels)
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        Mipmaps.Send(gl, width, height, pixels);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return texture;
    }
}
