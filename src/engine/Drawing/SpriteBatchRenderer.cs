using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws what a brush has collected, and shaders that cover a whole picture.</summary>
sealed unsafe class SpriteBatchRenderer(GL gl, ShaderCache store, TextureCache textures) : IDisposable
{
    readonly Dictionary<(Shader, bool IsWhole), ShaderProgram?> shaders = [];
    readonly ShaderProgram plain = store.Get("ink.vert", "ink.frag");
    uint array, corners, indices, noVertices;
    ShaderProgram? at;
    int unit;

    public void Upload(SpriteBatch batch)
    {
        if (array == 0) Arrange();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, batch.Corners, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, batch.Indices, BufferUsageARB.StreamDraw);
    }

    /// <summary>Draws one run of the brush that was sent last.</summary>
    /// <param name="cut">Where there is less of the picture than this, nothing is drawn.</param>
    public void Draw(SpriteBatch batch, int run, Matrix4x4 view, float cut = 0)
    {
        var what = batch.Runs[run];
        int end = run + 1 < batch.Runs.Count ? batch.Runs[run + 1].First : batch.Indices.Length;
        if (end == what.First) return;
        at = what.Material?.Shader is { } shader ? ProgramOf(shader, isWhole: false) ?? plain : plain;
        at.Use();
        at.Set("view", view);
        at.Set("cut", cut);
        unit = 2;
        textures.Bind(what.Picture, unit);
        at.Set("_MainTex", unit++);
        if (what.Material is { } material)
        {
            Fill(PaintMaterial.Global, 1);
            Fill(material.Properties, 1);
            if (what.Owner?.OwnValues is { } own) Fill(own, 1);
        }
        gl.BindVertexArray(array);
        gl.DrawElements(PrimitiveType.Triangles, (uint)(end - what.First), DrawElementsType.UnsignedInt,
            (void*)(what.First * sizeof(uint)));
    }

    /// <summary>Paints a material with a look over everything.</summary>
    public void DrawOverlay(PaintMaterial material, float aspect)
    {
        if (material.Shader is not { } shader) return;
        if (noVertices == 0) noVertices = gl.GenVertexArray();
        at = ProgramOf(shader, isWhole: true);
        if (at is null) return;
        at.Use();
        unit = 2;
        textures.Bind(null, unit);
        at.Set("_MainTex", unit++);
        Fill(PaintMaterial.Global, aspect);
        Fill(material.Properties, aspect);
        gl.BindVertexArray(noVertices);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        foreach (var program in shaders.Values) program?.Dispose();
        gl.DeleteVertexArrays([array, noVertices]);
        gl.DeleteBuffers([corners, indices]);
    }

    void Fill(MaterialProperties properties, float aspect)
    {
        at!.Set("time", (float)(Time.Now % 3600));
        at.Set("aspect", aspect);
        properties.Visit(this, static (inks, name, value, thing) =>
        {
            if (thing is Texture texture)
            {
                inks.Textures.Bind(texture.Source, inks.unit);
                inks.at!.Set(name, inks.unit++);
            }
            else if (thing is Matrix4x4 matrix) inks.at!.Set(name, matrix);
            else inks.at!.Fit(name, value);
        });
    }

    TextureCache Textures => textures;

    // A faulty shader is reported once, and what wears it is painted plainly.
    ShaderProgram? ProgramOf(Shader shader, bool isWhole)
    {
        if (shaders.TryGetValue((shader, isWhole), out var program)) return program;
        try
        {
            program = isWhole ? new(gl, "screen.vert", "overlay.frag", "", shader.Code)
                : new(gl, "ink.vert", "ink.frag", "#define LOOK", shader.Code);
            program.Compile();
        }
        catch (InvalidOperationException error)
        {
            program = null;
            Log.Exception(error, shader.Name);
        }
        return shaders[(shader, isWhole)] = program;
    }

    void Arrange()
    {
        (array, corners, indices) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        Attribute(0, 3, VertexAttribPointerType.Float, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, 20);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, 24);

        void Attribute(uint index, int values, VertexAttribPointerType type, int offset)
        {
            gl.EnableVertexAttribArray(index);
            gl.VertexAttribPointer(index, values, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(SpriteBatch.Corner),
                (void*)offset);
        }
    }
}
