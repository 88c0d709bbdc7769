using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Batches the triangles of flat renderers in drawing order. Consecutive renderers with the same texture and material share a draw call.
/// </summary>
sealed class SpriteBatch
{
    readonly List<SpriteVertex> vertices = [];
    readonly List<uint> indices = [];
    readonly List<SpriteDrawCall> drawCalls = [];
    uint shading;
    TextureArea textureArea;

    public ReadOnlySpan<SpriteVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<uint> Indices => CollectionsMarshal.AsSpan(indices);

    public IReadOnlyList<SpriteDrawCall> DrawCalls => drawCalls;

    /// <summary>Axes of the current camera, for triangles that face it.</summary>
    public CameraAxes Camera { get; private set; }

    /// <summary>Whether all subsequent triangles are nearer than the camera's focus range. Depth of field does not blur them.</summary>
    public bool IsNear { get; set; }

    /// <summary>Clears the batch and prepares it for a camera.</summary>
    public void Begin(Camera camera)
    {
        vertices.Clear();
        indices.Clear();
        drawCalls.Clear();
        Camera = new(camera);
    }

    /// <summary>Sets the texture and material for all subsequent triangles.</summary>
    /// <param name="isRound">Whether to shade the triangles like a tube.</param>
    public void StartDrawCall(Renderer renderer, Texture? texture, bool isRound = false)
    {
        var material = renderer.SharedMaterial is { Shader: not null } customMaterial ? customMaterial : null;
        // With a custom shader, each renderer can have its own properties, so it needs a separate draw call.
        var owner = material is null ? null : renderer;
        textureArea = GetStoredArea(texture);
        shading = SpriteVertex.PackShading(renderer.Surface, isRound);
        var call = new SpriteDrawCall(indices.Count, texture?.Source, material, owner, renderer.MaskMode, IsNear);
        bool continuesLastCall = drawCalls.Count > 0 && drawCalls[^1] with { First = call.First } == call;
        if (!continuesLastCall) drawCalls.Add(call);
    }

    /// <summary>Reserves a place in the drawing order, between the sprites, for a transparent model or user interface.</summary>
    /// <param name="transparentIndex">Index of the model or user interface in the camera's <see cref="TransparentQueue"/>.</param>
    public void ReserveTransparentDraw(int transparentIndex) =>
        drawCalls.Add(new(indices.Count, Texture: null, Material: null, Owner: null, MaskMode.None, IsNear: false, transparentIndex));

    /// <summary>Adds a vertex and returns its index.</summary>
    /// <param name="textureCoordinate">Texture coordinate, from (0, 0) in the upper left corner to (1, 1) in the lower right.</param>
    public int Add(Vector3 position, Vector2 textureCoordinate, RgbaColour colour)
    {
        vertices.Add(new(position, textureArea.PointAt(textureCoordinate.X, textureCoordinate.Y), colour.Packed, shading));
        return vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add((uint)a);
        indices.Add((uint)b);
        indices.Add((uint)c);
    }

    /// <summary>
    /// Adds one segment of a strip: two triangles between two edges. Each edge runs from the vertex with the given index to the next
    /// vertex.
    /// </summary>
    public void AddStrip(int from, int to)
    {
        AddTriangle(from, from + 1, to);
        AddTriangle(from + 1, to + 1, to);
    }

    /// <summary>Adds a textured quad to the batch.</summary>
    /// <param name="corner">Position of the lower left corner.</param>
    /// <param name="right">Vector from the lower left to the lower right corner.</param>
    /// <param name="up">Vector from the lower left to the upper left corner.</param>
    /// <param name="area">Area of the texture to show on the quad.</param>
    public void AddQuad(Vector3 corner, Vector3 right, Vector3 up, RgbaColour colour, TextureArea area)
    {
        int first = Add(corner, area.PointAt(0, 1), colour);
        Add(corner + up, area.PointAt(0, 0), colour);
        Add(corner + right, area.PointAt(1, 1), colour);
        Add(corner + right + up, area.PointAt(1, 0), colour);
        AddStrip(first, first + 2);
    }

    // Returns the area of a texture in GPU memory. Flips the area for render textures, because they are stored upside down.
    static TextureArea GetStoredArea(Texture? texture)
    {
        if (texture is null) return TextureArea.Whole;
        var area = texture.SourceArea;
        return texture.Source.RenderTexture is null ? area : area with { Top = 1 - area.Top, Height = -area.Height };
    }
}
