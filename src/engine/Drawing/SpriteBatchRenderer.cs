using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Renders the triangles of a <see cref="SpriteBatch"/>, and overlays that cover the whole viewport.</summary>
sealed unsafe class SpriteBatchRenderer(GL gl, ShaderCache shaderCache, TextureCache textures) : IDisposable
{
    const string MainTexture = "_MainTex";

    // Programs of custom shaders. Null if a shader does not compile.
    readonly Dictionary<(Shader, bool IsOverlay), ShaderProgram?> customPrograms = [];
    readonly ShaderProgram standardProgram = shaderCache.Get("sprite.vert", "sprite.frag");
    readonly UniformWriter uniforms = new(textures);
    uint vertexArray;
    uint vertexBuffer;
    uint indexBuffer;
    uint emptyVertexArray;

    /// <summary>Uploads the triangles of a batch. Must be called before <see cref="Draw"/>.</summary>
    public void Upload(SpriteBatch batch)
    {
        if (vertexArray == 0) SetUpVertexArray();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, batch.Vertices, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, batch.Indices, BufferUsageARB.StreamDraw);
    }

    /// <summary>Executes one draw call of the most recently uploaded batch.</summary>
    /// <param name="minAlpha">Pixels with a lower alpha are not drawn.</param>
    public void Draw(SpriteBatch batch, int callIndex, Matrix4x4 view, float minAlpha = 0)
    {
        var call = batch.DrawCalls[callIndex];
        int end = callIndex + 1 < batch.DrawCalls.Count ? batch.DrawCalls[callIndex + 1].First : batch.Indices.Length;
        if (end == call.First) return;
        var customProgram = call.Material?.Shader is { } shader ? GetOrCompileProgram(shader, isOverlay: false) : null;
        var program = customProgram ?? standardProgram;
        uniforms.Begin(program);
        program.Set("view", view);
        program.Set("minAlpha", minAlpha);
        uniforms.SetTexture(MainTexture, call.Texture);
        if (call.Material is { } material)
        {
            SetMaterial(program, material, aspect: 1);
            if (call.Owner?.PropertiesOrNull is { } ownProperties) uniforms.SetProperties(ownProperties);
        }
        gl.BindVertexArray(vertexArray);
        gl.DrawElements(PrimitiveType.Triangles, (uint)(end - call.First), DrawElementsType.UnsignedInt,
            (void*)(call.First * sizeof(uint)));
    }

    /// <summary>Draws a material over the whole viewport. Has no effect if the material has no custom shader.</summary>
    public void DrawOverlay(ShaderMaterial material, float aspect)
    {
        if (material.Shader is not { } shader || GetOrCompileProgram(shader, isOverlay: true) is not { } program) return;
        uniforms.Begin(program);
        uniforms.SetTexture(MainTexture, texture: null);
        SetMaterial(program, material, aspect);
        if (emptyVertexArray == 0) emptyVertexArray = gl.GenVertexArray();
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        foreach (var program in customPrograms.Values) program?.Dispose();
        gl.DeleteVertexArrays([vertexArray, emptyVertexArray]);
        gl.DeleteBuffers([vertexBuffer, indexBuffer]);
    }

    void SetMaterial(ShaderProgram program, ShaderMaterial material, float aspect)
    {
        program.SetTime();
        program.Set("aspect", aspect);
        uniforms.SetProperties(ShaderMaterial.Global);
        uniforms.SetProperties(material.Properties);
    }

    // Returns the program of a custom shader, or null if it does not compile. An error is logged only once.
    ShaderProgram? GetOrCompileProgram(Shader shader, bool isOverlay)
    {
        if (customPrograms.TryGetValue((shader, isOverlay), out var program)) return program;
        try
        {
            program = isOverlay
                ? new(gl, "screen.vert", "overlay.frag", defines: "", shader.Code)
                : new(gl, "sprite.vert", "sprite.frag", defines: "#define CUSTOM_PAINT", shader.Code);
            program.Compile();
        }
        catch (InvalidOperationException error)
        {
            program = null;
            Log.Exception(error, shader.Name);
        }
        customPrograms[(shader, isOverlay)] = program;
        return program;
    }

    void SetUpVertexArray()
    {
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        // Vertex attributes: position, texture coordinate, colour and shading.
        Attribute(0, componentCount: 3, VertexAttribPointerType.Float, 0);
        Attribute(1, componentCount: 2, VertexAttribPointerType.Float, 12);
        Attribute(2, componentCount: 4, VertexAttribPointerType.UnsignedByte, 20);
        Attribute(3, componentCount: 4, VertexAttribPointerType.UnsignedByte, 24);

        void Attribute(uint index, int componentCount, VertexAttribPointerType type, int offset)
        {
            gl.EnableVertexAttribArray(index);
            bool isNormalized = type == VertexAttribPointerType.UnsignedByte;
            gl.VertexAttribPointer(index, componentCount, type, isNormalized, (uint)sizeof(SpriteBatch.SpriteVertex), (void*)offset);
        }
    }
}
