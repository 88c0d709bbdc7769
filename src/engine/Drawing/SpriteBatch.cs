using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Batches the triangles of flat renderers in drawing order. Consecutive renderers with the same texture and material take a single draw
/// call.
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

    /// <summary>Axes of the camera that the triangles face.</summary>
    public CameraAxes Camera { get; private set; }

    /// <summary>
    /// Whether all triangles that are added from now on are nearer than the focus range of the camera. Depth of field does not blur them.
    /// </summary>
    public bool IsNear { get; set; }

    /// <summary>Clears the batch and prepares it for a camera.</summary>
    public void Begin(Camera camera)
    {
        vertices.Clear();
        indices.Clear();
        drawCalls.Clear();
        Camera = new(camera);
    }

    /// <summary>Sets the texture and the material for all triangles that are added from now on.</summary>
    /// <param name="isRound">Whether the triangles are shaded like a tube.</param>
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

    /// <summary>
    /// Reserves a place in the drawing order for a transparent model or user interface, which is drawn between the sprites.
    /// </summary>
    /// <param name="transparentIndex">Index of the item in the camera's list of transparent items.</param>
    public void ReserveTransparentDraw(int transparentIndex) =>
        drawCalls.Add(new(indices.Count, Texture: null, Material: null, Owner: null, MaskMode.None, IsNear: false, transparentIndex));

    /// <summary>Adds a vertex and returns its index.</summary>
    /// <param name="textureCoordinate">From the upper left of the texture.</param>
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
    /// Adds two triangles between two edges of a strip. Each edge connects the vertex with the given index to the next vertex.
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
    /// <param name="area">Area of the texture that is shown on the quad.</param>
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
