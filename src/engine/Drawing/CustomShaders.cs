using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Cache of compiled shader programs for materials with custom shaders. The custom code is appended to a fragment shader, which calls it.
/// </summary>
/// <param name="vertex">File name of the vertex shader.</param>
/// <param name="fragment">File name of the fragment shader.</param>
/// <param name="defines">Preprocessor directives for both shaders.</param>
sealed class CustomShaders(GL gl, string vertex, string fragment, string defines = "") : IDisposable
{
    // The value is null if a shader does not compile.
    readonly Dictionary<Shader, ShaderProgram?> programs = [];

    /// <summary>
    /// Returns the compiled program of a custom shader, or null if the shader is null or fails to compile. A compile error is logged only
    /// once.
    /// </summary>
    public ShaderProgram? Find(Shader? shader)
    {
        if (shader is null) return null;
        if (programs.TryGetValue(shader, out var program)) return program;
        program = Compile(shader);
        programs[shader] = program;
        return program;
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program?.Dispose();
    }

    ShaderProgram? Compile(Shader shader)
    {
        try
        {
            var program = new ShaderProgram(gl, vertex, fragment, defines, shader.Code);
            program.Compile();
            return program;
        }
        catch (InvalidOperationException error)
        {
            Log.Exception(error, shader.Name);
            return null;
        }
    }
}
