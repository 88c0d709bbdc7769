using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Batches flat things: collects their triangles in the order in which they are drawn. What looks alike becomes one call.
/// </summary>
sealed class SpriteBatch
{
    /// <summary>A corner: 28 bytes, as the ink shader reads them.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public readonly record struct Corner(Vector3 Position, Vector2 TextureCoordinate, uint Colour, uint Shading);

    /// <summary>Triangles that are drawn with one call.</summary>
    /// <param name="IsNear">See <see cref="SpriteBatch.IsNear"/>.</param>
    /// <param name="TransparentIndex">Or the number of a clear toy whose turn it is.</param>
    public readonly record struct DrawCall(int First, Texture? Texture, PaintMaterial? Material, Renderer? Owner, MaskMode MaskMode,
        bool IsNear, int? TransparentIndex = null);

    readonly List<Corner> corners = [];
    readonly List<uint> indices = [];
    readonly List<DrawCall> drawCalls = [];
    Vector3 cameraPosition;
    Vector3 forward;
    bool isFlat;
    bool isWhole;
    uint shading;
    Vector4 window;

    public ReadOnlySpan<Corner> Corners => CollectionsMarshal.AsSpan(corners);

    public ReadOnlySpan<uint> Indices => CollectionsMarshal.AsSpan(indices);

    public IReadOnlyList<DrawCall> DrawCalls => drawCalls;

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>What follows is nearer than what the lens keeps sharp.</summary>
    public bool IsNear { get; set; }

    public void Begin(Camera camera)
    {
        corners.Clear();
        indices.Clear();
        drawCalls.Clear();
        var target = camera.Transform;
        (cameraPosition, forward, Right, Up, isFlat) =
            (target.Position, target.Forward, target.Right, target.Up, camera.OrthographicSize is not null);
    }

    /// <summary>From the eye to a place.</summary>
    public Vector3 DirectionTo(Vector3 position) => isFlat ? forward : position - cameraPosition;

    /// <summary>Takes a picture and a manner; what follows is drawn with them.</summary>
    public void SetTexture(Renderer renderer, Texture? texture, bool isRound = false)
    {
        var material = renderer.SharedMaterial?.Shader is null ? null : renderer.SharedMaterial;
        var owner = material is null ? null : renderer;
        var source = texture?.Source;
        window = texture?.SourceArea ?? new(0, 0, 1, 1);
        // What was rendered lies the other way up.
        if (source?.RenderTexture is not null) window = new(window.X, 1 - window.Y, window.Z, -window.W);
        isWhole = window == new Vector4(0, 0, 1, 1);
        var coating = renderer.Surface.InstanceMaterial;
        float full = renderer.Surface.HasInstanceMaterial ? coating.Saturation : 1;
        shading = (uint)(Math.Clamp(full, 0, 2) * 127.5f) | (isRound ? 0xFF00u : 0);
        if (drawCalls.Count > 0 && drawCalls[^1] is { TransparentIndex: null } last && last.Texture == source && last.Material == material
            && last.Owner == owner
            && last.MaskMode == renderer.MaskMode && last.IsNear == IsNear) return;
        drawCalls.Add(new(indices.Count, source, material, owner, renderer.MaskMode, IsNear));
    }

    /// <summary>Leaves a place for something that is drawn in another way.</summary>
    public void Pause(int stroke) => drawCalls.Add(new(indices.Count, null, null, null, MaskMode.None, false, stroke));

    /// <param name="point">In the picture, from its upper left.</param>
    public int Add(Vector3 position, Vector2 point, Tint colour)
    {
        if (!isWhole) point = new(window.X + point.X * window.Z, window.Y + point.Y * window.W);
        corners.Add(new(position, point, colour.Packed, shading));
        return corners.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add((uint)a);
        indices.Add((uint)b);
        indices.Add((uint)c);
    }

    /// <summary>Joins two edges of a ribbon, each of two corners that were added one after the other.</summary>
    public void AddStrip(int from, int to)
    {
        AddTriangle(from, from + 1, to);
        AddTriangle(from + 1, to + 1, to);
    }

    /// <summary>A picture from its lower left corner.</summary>
    /// <param name="part">The part of it that shows: upper left corner and size.</param>
    public void AddQuad(Vector3 corner, Vector3 right, Vector3 up, Tint colour, Vector4 part)
    {
        int first = Add(corner, new(part.X, part.Y + part.W), colour);
        Add(corner + up, new(part.X, part.Y), colour);
        Add(corner + right, new(part.X + part.Z, part.Y + part.W), colour);
        Add(corner + right + up, new(part.X + part.Z, part.Y), colour);
        AddStrip(first, first + 2);
    }
}
