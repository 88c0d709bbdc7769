using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>A pair of shaders whose values are set by name. It is compiled when it is first used.</summary>
/// <param name="defines">Lines put before both texts, for what differs between machines.</param>
/// <param name="addition">Goes behind the fragment shader's text.</param>
sealed class ShaderProgram(GL gl, string vertex, string fragment, string defines = "", string addition = "") : IDisposable
{
    const string DesktopHeader = "#version 330 core";
    const string MobileHeader = "#version 300 es\nprecision highp float; precision highp int; precision highp sampler2DShadow;";

    readonly Dictionary<string, int> locations = [];
    readonly Dictionary<string, UniformType> types = [];
    readonly Dictionary<string, ShaderProgram> variants = [];
    uint id;

    /// <returns>False if that has been done before.</returns>
    /// <exception cref="InvalidOperationException">A text has a fault; the message tells its place.</exception>
    public bool Compile()
    {
        if (id != 0) return false;
        uint made = gl.CreateProgram();
        Attach(made, ShaderType.VertexShader, vertex);
        Attach(made, ShaderType.FragmentShader, fragment, addition);
        gl.LinkProgram(made);
        if (gl.GetProgram(made, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException(gl.GetProgramInfoLog(made));
        int count = gl.GetProgram(made, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++) types[gl.GetActiveUniform(made, i, out _, out UniformType type)] = type;
        id = made;
        return true;
    }

    public void Dispose()
    {
        foreach (var variant in variants.Values) variant.Dispose();
        gl.DeleteProgram(id);
    }

    /// <summary>
    /// The same with one more name defined, if that is wanted. Without a graphics card, every pixel pays for a branch that it does not
    /// take, so what few scenes show is left out of all others.
    /// </summary>
    public ShaderProgram With(string name, bool isWanted)
    {
        if (!isWanted) return this;
        if (!variants.TryGetValue(name, out var variant))
            variants[name] = variant = new(gl, vertex, fragment, $"{defines}\n#define {name}", addition);
        return variant;
    }

    public void Use()
    {
        Compile();
        gl.UseProgram(id);
    }

    public void Set(string name, float value) => gl.Uniform1(LocationOf(name), value);

    public void Set(string name, int value) => gl.Uniform1(LocationOf(name), value);

    public void Set(string name, Vector2 value) => gl.Uniform2(LocationOf(name), value);

    public void Set(string name, Vector3 value) => gl.Uniform3(LocationOf(name), value);

    public void Set(string name, Vector4 value) => gl.Uniform4(LocationOf(name), value);

    public unsafe void Set(string name, Matrix4x4 value) => gl.UniformMatrix4(LocationOf(name), 1, false, (float*)&value);

    /// <summary>Sets as many parts of a value as the shader asks for.</summary>
    public void SetVector(string name, Vector4 value)
    {
        if (LocationOf(name) is < 0) return;
        switch (types.GetValueOrDefault(name))
        {
            case UniformType.Float: Set(name, value.X); break;
            case UniformType.Int: Set(name, (int)value.X); break;
            case UniformType.FloatVec2: Set(name, new Vector2(value.X, value.Y)); break;
            case UniformType.FloatVec3: Set(name, new Vector3(value.X, value.Y, value.Z)); break;
            case UniformType.FloatVec4: Set(name, value); break;
        }
    }

    int LocationOf(string name)
    {
        if (!locations.TryGetValue(name, out int place)) locations[name] = place = gl.GetUniformLocation(id, name);
        return place;
    }

    void Attach(uint program, ShaderType type, string name, string addition = "")
    {
        string header = gl.GetStringS(StringName.Version).StartsWith("OpenGL ES", StringComparison.Ordinal) ? MobileHeader : DesktopHeader;
        using var text = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)!);
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, $"{header}\n{defines}\n#line 1\n{text.ReadToEnd()}\n{addition}");
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{name}: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);
    }
}
