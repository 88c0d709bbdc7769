using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Shader program with a vertex and a fragment shader, which is compiled on first use. Uniforms are set by name.</summary>
/// <param name="vertex">File name of the vertex shader.</param>
/// <param name="fragment">File name of the fragment shader.</param>
/// <param name="defines">Preprocessor directives for both shaders, for example for the quality level.</param>
/// <param name="appendedCode">Code that is appended to the fragment shader.</param>
sealed class ShaderProgram(GL gl, string vertex, string fragment, string defines = "", string appendedCode = "") : IDisposable
{
    // Period after which the shaders' time restarts, in seconds, since large numbers are imprecise.
    const double TimePeriod = 3600;

    readonly Dictionary<string, int> locations = [];
    readonly Dictionary<string, UniformType> types = [];
    readonly Dictionary<string, ShaderProgram> variants = [];
    uint id;

    /// <summary>Compiles and links the program, unless it is already compiled.</summary>
    /// <returns>False if the program was already compiled.</returns>
    /// <exception cref="InvalidOperationException">The shaders do not compile or link. The message contains the error log.</exception>
    public bool Compile()
    {
        if (id != 0) return false;
        id = ShaderCompiler.Compile(gl, vertex, fragment, defines, appendedCode);
        int count = gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string name = gl.GetActiveUniform(id, i, out _, out UniformType type);
            types[name] = type;
        }
        return true;
    }

    public void Dispose()
    {
        foreach (var variant in variants.Values) variant.Dispose();
        gl.DeleteProgram(id);
    }

    /// <summary>
    /// Returns a variant of the program with an additional preprocessor define, or this program if <paramref name="isEnabled"/> is false.
    /// Used for rare effects, because in software rendering even an unused branch costs time for every pixel.
    /// </summary>
    public ShaderProgram GetVariant(string name, bool isEnabled)
    {
        if (!isEnabled) return this;
        if (variants.TryGetValue(name, out var variant)) return variant;
        variant = new(gl, vertex, fragment, $"{defines}\n#define {name}", appendedCode);
        variants[name] = variant;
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

    /// <summary>Sets the uniform <c>time</c> to the current time, in seconds. It restarts every hour, to remain precise.</summary>
    public void SetTime() => Set("time", (float)(Time.Now % TimePeriod));

    /// <summary>Sets a scalar or vector uniform. Components that its type does not have are ignored.</summary>
    public void SetVector(string name, Vector4 value)
    {
        if (LocationOf(name) < 0) return;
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
        if (locations.TryGetValue(name, out int location)) return location;
        location = gl.GetUniformLocation(id, name);
        locations[name] = location;
        return location;
    }
}
