using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws what a brush has collected, and shaders that cover a whole picture.</summary>
sealed unsafe class SpriteBatchRenderer(GL gl, ShaderCache store, TextureCache textures) : IDisposable
{
    readonly Dictionary<(Shader, bool IsWhole), ShaderProgram?> shaders = [];
    readonly ShaderProgram plain = store.Get("ink.vert", "ink.frag");
    uint array;
    uint corners;
    uint indices;
    uint emptyVertexArray;
    ShaderProgram? at;
    int textureUnit;

    public void Upload(SpriteBatch batch)
    {
        if (array == 0) SetUpVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, batch.Corners, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, batch.Indices, BufferUsageARB.StreamDraw);
    }

    /// <summary>Draws one run of the brush that was sent last.</summary>
    /// <param name="cut">Where there is less of the picture than this, nothing is drawn.</param>
    public void Draw(SpriteBatch batch, int run, Matrix4x4 view, float cut = 0)
    {
        var what = batch.DrawCalls[run];
        int end = run + 1 < batch.DrawCalls.Count ? batch.DrawCalls[run + 1].First : batch.Indices.Length;
        if (end == what.First) return;
        at = what.Material?.Shader is { } shader ? ProgramFor(shader, isWhole: false) ?? plain : plain;
        at.Use();
        at.Set("view", view);
        at.Set("cut", cut);
        textureUnit = 2;
        textures.Bind(what.Texture, textureUnit);
        at.Set("_MainTex", textureUnit++);
        if (what.Material is { } material)
        {
            SetUniforms(PaintMaterial.Global, 1);
            SetUniforms(material.Properties, 1);
            if (what.Owner?.OwnProperties is { } own) SetUniforms(own, 1);
        }
        gl.BindVertexArray(array);
        gl.DrawElements(PrimitiveType.Triangles, (uint)(end - what.First), DrawElementsType.UnsignedInt,
            (void*)(what.First * sizeof(uint)));
    }

    /// <summary>Paints a material with a look over everything.</summary>
    public void DrawOverlay(PaintMaterial material, float aspect)
    {
        if (material.Shader is not { } shader) return;
        if (emptyVertexArray == 0) emptyVertexArray = gl.GenVertexArray();
        at = ProgramFor(shader, isWhole: true);
        if (at is null) return;
        at.Use();
        textureUnit = 2;
        textures.Bind(null, textureUnit);
        at.Set("_MainTex", textureUnit++);
        SetUniforms(PaintMaterial.Global, aspect);
        SetUniforms(material.Properties, aspect);
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        foreach (var program in shaders.Values) program?.Dispose();
        gl.DeleteVertexArrays([array, emptyVertexArray]);
        gl.DeleteBuffers([corners, indices]);
    }

    void SetUniforms(MaterialProperties properties, float aspect)
    {
        at!.Set("time", (float)(Time.Now % 3600));
        at.Set("aspect", aspect);
        properties.ForEach(this, static (inks, name, value, thing) =>
        {
            if (thing is Texture texture)
            {
                inks.Textures.Bind(texture.Source, inks.textureUnit);
                inks.at!.Set(name, inks.textureUnit++);
            }
            else if (thing is Matrix4x4 matrix) inks.at!.Set(name, matrix);
            else inks.at!.SetVector(name, value);
        });
    }

    TextureCache Textures => textures;

    // A faulty shader is reported once, and what wears it is painted plainly.
    ShaderProgram? ProgramFor(Shader shader, bool isWhole)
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

    void SetUpVertexArray()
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
