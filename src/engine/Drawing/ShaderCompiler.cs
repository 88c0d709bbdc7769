using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Compiles the engine's embedded shaders, for OpenGL on computers and OpenGL ES on tablets.</summary>
static class ShaderCompiler
{
    const string DesktopHeader = "#version 330 core";
    const string MobileHeader = "#version 300 es\nprecision highp float; precision highp int; precision highp sampler2DShadow;";

    /// <summary>Compiles and links a shader program, and returns its OpenGL ID.</summary>
    /// <param name="vertex">File name of the vertex shader.</param>
    /// <param name="fragment">File name of the fragment shader.</param>
    /// <param name="defines">Preprocessor directives for both shaders.</param>
    /// <param name="appendedCode">Code that is appended to the fragment shader.</param>
    /// <exception cref="InvalidOperationException">The shaders do not compile or link. The message contains the error log.</exception>
    public static uint Compile(GL gl, string vertex, string fragment, string defines, string appendedCode)
    {
        uint program = gl.CreateProgram();
        Attach(gl, program, ShaderType.VertexShader, vertex, defines);
        Attach(gl, program, ShaderType.FragmentShader, fragment, defines, appendedCode);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException(gl.GetProgramInfoLog(program));
        return program;
    }

    static void Attach(GL gl, uint program, ShaderType type, string file, string defines, string appendedCode = "")
    {
        bool isMobile = gl.GetStringS(StringName.Version).StartsWith("OpenGL ES", StringComparison.Ordinal);
        string header = isMobile ? MobileHeader : DesktopHeader;
        using var code = new StreamReader(typeof(ShaderCompiler).Assembly.GetManifestResourceStream(file)!);
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, $"{header}\n{defines}\n#line 1\n{code.ReadToEnd()}\n{appendedCode}");
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{file}: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);
    }
}
