using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Batches flat things: collects their triangles in the order in which they are drawn. What looks alike becomes one call.
/// </summary>
sealed class SpriteBatch
{
    /// <summary>A corner: 28 bytes, as the ink shader reads them.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public readonly record struct Corner(Vector3 At, Vector2 Spot, uint Colour, uint Manner);

    /// <summary>Triangles that are drawn with one call.</summary>
    /// <param name="IsNear">See <see cref="SpriteBatch.IsNear"/>.</param>
    /// <param name="Stroke">Or the number of a clear toy whose turn it is.</param>
    public readonly record struct DrawCall(int First, Texture? Picture, PaintMaterial? Material, Renderer? Owner, MaskMode Masking,
        bool IsNear, int? Stroke = null);

    readonly List<Corner> corners = [];
    readonly List<uint> indices = [];
    readonly List<DrawCall> runs = [];
    Vector3 eye, forward;
    bool isFlat, isWhole;
    uint manner;
    Vector4 window;

    public ReadOnlySpan<Corner> Corners => CollectionsMarshal.AsSpan(corners);

    public ReadOnlySpan<uint> Indices => CollectionsMarshal.AsSpan(indices);

    public IReadOnlyList<DrawCall> Runs => runs;

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>What follows is nearer than what the lens keeps sharp.</summary>
    public bool IsNear { get; set; }

    public void Begin(Camera camera)
    {
        corners.Clear();
        indices.Clear();
        runs.Clear();
        var target = camera.Transform;
        (eye, forward, Right, Up, isFlat) = (target.Position, target.Forward, target.Right, target.Up, camera.OrthographicSize is not null);
    }

    /// <summary>From the eye to a place.</summary>
    public Vector3 WayTo(Vector3 position) => isFlat ? forward : position - eye;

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
        var coating = renderer.Surface.Coating;
        float full = renderer.Surface.IsCoated ? coating.Colourfulness : 1;
        manner = (uint)(Math.Clamp(full, 0, 2) * 127.5f) | (isRound ? 0xFF00u : 0);
        if (runs.Count > 0 && runs[^1] is { Stroke: null } last && last.Picture == source && last.Material == material
            && last.Owner == owner
            && last.Masking == renderer.MaskMode && last.IsNear == IsNear) return;
        runs.Add(new(indices.Count, source, material, owner, renderer.MaskMode, IsNear));
    }

    /// <summary>Leaves a place for something that is drawn in another way.</summary>
    public void Pause(int stroke) => runs.Add(new(indices.Count, null, null, null, MaskMode.None, false, stroke));

    /// <param name="point">In the picture, from its upper left.</param>
    public int Add(Vector3 position, Vector2 point, Tint colour)
    {
        if (!isWhole) point = new(window.X + point.X * window.Z, window.Y + point.Y * window.W);
        corners.Add(new(position, point, colour.Packed, manner));
        return corners.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        indices.Add((uint)a);
        indices.Add((uint)b);
        indices.Add((uint)c);
    }

    /// <summary>Joins two edges of a ribbon, each of two corners that were added one after the other.</summary>
    public void Strip(int from, int to)
    {
        Triangle(from, from + 1, to);
        Triangle(from + 1, to + 1, to);
    }

    /// <summary>A picture from its lower left corner.</summary>
    /// <param name="part">The part of it that shows: upper left corner and size.</param>
    public void Quad(Vector3 corner, Vector3 right, Vector3 up, Tint colour, Vector4 part)
    {
        int first = Add(corner, new(part.X, part.Y + part.W), colour);
        Add(corner + up, new(part.X, part.Y), colour);
        Add(corner + right, new(part.X + part.Z, part.Y + part.W), colour);
        Add(corner + right + up, new(part.X + part.Z, part.Y), colour);
        Strip(first, first + 2);
    }
}
