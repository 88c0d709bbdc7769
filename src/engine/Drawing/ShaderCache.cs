using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>The shaders that a renderer always has. Each is compiled when it is first used, or ahead of that.</summary>
sealed class ShaderCache(GL gl) : IDisposable
{
    readonly Dictionary<(string Vertex, string Fragment, string Defines), ShaderProgram> programs = [];
    readonly Queue<ShaderProgram> uncompiled = [];

    /// <inheritdoc cref="ShaderProgram"/>
    public ShaderProgram Get(string vertex, string fragment, string defines = "")
    {
        if (programs.TryGetValue((vertex, fragment, defines), out var program)) return program;
        uncompiled.Enqueue(program = programs[(vertex, fragment, defines)] = new(gl, vertex, fragment, defines));
        return program;
    }

    /// <returns>False if all are ready.</returns>
    public bool CompileNext()
    {
        while (uncompiled.TryDequeue(out var program))
            if (program.Compile()) return true;
        return false;
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
    }
}
