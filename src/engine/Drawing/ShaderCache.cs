using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Cache of shader programs, which are compiled on first use, or in advance with <see cref="CompileNext"/>.</summary>
sealed class ShaderCache(GL gl) : IDisposable
{
    readonly Dictionary<(string Vertex, string Fragment, string Defines), ShaderProgram> programs = [];
    readonly Queue<ShaderProgram> uncompiled = [];

    /// <summary>Returns the program for the given vertex and fragment shader files.</summary>
    /// <param name="defines">Preprocessor directives for both shaders.</param>
    public ShaderProgram Get(string vertex, string fragment, string defines = "")
    {
        if (programs.TryGetValue((vertex, fragment, defines), out var program)) return program;
        program = new(gl, vertex, fragment, defines);
        programs[(vertex, fragment, defines)] = program;
        uncompiled.Enqueue(program);
        return program;
    }

    /// <summary>Compiles the next program that has not been compiled yet.</summary>
    /// <returns>False if all programs were already compiled.</returns>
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
