using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Batches the triangles of flat renderers in drawing order. Consecutive renderers with the same texture and material take a single draw
/// call.
/// </summary>
sealed class SpriteBatch
{
    /// <summary>Vertex in the format of sprite.vert. Its 28 bytes are uploaded to the GPU unchanged.</summary>
    /// <param name="Shading">Saturation and roundness; see <see cref="StartDrawCall"/>.</param>
    [StructLayout(LayoutKind.Sequential)]
    public readonly record struct SpriteVertex(Vector3 Position, Vector2 TextureCoordinate, uint Colour, uint Shading);

    /// <summary>
    /// Draw call for a range of triangles with the same texture and material, or placeholder for another transparent object in the drawing
    /// order.
    /// </summary>
    /// <param name="First">Index in <see cref="Indices"/> at which the range begins.</param>
    /// <param name="Owner">Renderer whose own properties are passed to the material's shader, or null.</param>
    /// <param name="IsNear">Whether the triangles are nearer than the focus range of the camera, so that depth of field does not blur
    /// them.</param>
    /// <param name="TransparentIndex">For a placeholder, the index of the transparent model or user interface that is drawn at this point.
    /// Otherwise null.</param>
    public readonly record struct DrawCall(int First, Texture? Texture, ShaderMaterial? Material, Renderer? Owner, MaskMode MaskMode,
        bool IsNear, int? TransparentIndex = null);

    readonly List<SpriteVertex> vertices = [];
    readonly List<uint> indices = [];
    readonly List<DrawCall> drawCalls = [];
    Vector3 cameraPosition;
    Vector3 cameraForward;
    bool isOrthographic;
    uint shading;
    TextureArea textureArea;

    public ReadOnlySpan<SpriteVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<uint> Indices => CollectionsMarshal.AsSpan(indices);

    public IReadOnlyList<DrawCall> DrawCalls => drawCalls;

    /// <summary>Unit vector to the camera's right, in world space.</summary>
    public Vector3 Right { get; private set; }

    /// <summary>Unit vector upward from the camera, in world space.</summary>
    public Vector3 Up { get; private set; }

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
        var transform = camera.Transform;
        cameraPosition = transform.Position;
        cameraForward = transform.Forward;
        Right = transform.Right;
        Up = transform.Up;
        isOrthographic = camera.OrthographicSize is not null;
    }

    /// <summary>Returns the direction from the camera to a position. It is not normalised.</summary>
    public Vector3 DirectionTo(Vector3 position) => isOrthographic ? cameraForward : position - cameraPosition;

    /// <summary>Sets the texture and the material for all triangles that are added from now on.</summary>
    /// <param name="isRound">Whether the triangles are shaded like a tube.</param>
    public void StartDrawCall(Renderer renderer, Texture? texture, bool isRound = false)
    {
        var material = renderer.SharedMaterial?.Shader is null ? null : renderer.SharedMaterial;
        // With a custom shader, each renderer can have its own properties, so it needs a separate draw call.
        var owner = material is null ? null : renderer;
        textureArea = GetStoredArea(texture);
        shading = PackShading(renderer.Surface, isRound);
        var call = new DrawCall(indices.Count, texture?.Source, material, owner, renderer.MaskMode, IsNear);
        bool continuesLastCall = drawCalls.Count > 0 && drawCalls[^1] with { First = call.First } == call;
        if (!continuesLastCall) drawCalls.Add(call);
    }

    static TextureArea GetStoredArea(Texture? texture)
    {
        if (texture is null) return TextureArea.Whole;
        // Render textures are stored upside down.
        var area = texture.SourceArea;
        return texture.Source.RenderTexture is null ? area : area with { Top = 1 - area.Top, Height = -area.Height };
    }

    // Packs the values for the shader: half the saturation in the lowest byte, and the roundness in the next.
    static uint PackShading(in Surface surface, bool isRound)
    {
        float saturation = surface.HasInstanceMaterial ? surface.InstanceMaterial.Saturation : 1;
        return (uint)(Math.Clamp(saturation, 0, 2) * 127.5f) | (isRound ? 0xFF00u : 0);
    }

    /// <summary>Adds a placeholder for a transparent model or user interface to the drawing order.</summary>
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
}
