namespace Toybox;

/// <summary>Passes textures and the properties of materials to the uniforms of a shader program.</summary>
sealed class UniformWriter(TextureCache textures)
{
    ShaderProgram program = null!;
    int nextTextureUnit;

    /// <summary>Activates a program, to which all following values are passed.</summary>
    public void Begin(ShaderProgram newProgram)
    {
        program = newProgram;
        nextTextureUnit = TextureCache.FirstUnit;
        program.Use();
    }

    /// <summary>Binds a texture to the next free texture unit.</summary>
    public void SetTexture(string name, Texture? texture)
    {
        textures.Bind(texture, nextTextureUnit);
        program.Set(name, nextTextureUnit);
        nextTextureUnit++;
    }

    public void SetProperties(MaterialProperties properties) =>
        properties.ForEach(this, static (writer, name, value, reference) => writer.SetProperty(name, value, reference));

    void SetProperty(string name, Vector4 value, object? reference)
    {
        switch (reference)
        {
            case Texture texture:
                SetTexture(name, texture.Source);
                break;
            case Matrix4x4 matrix:
                program.Set(name, matrix);
                break;
            default:
                program.SetVector(name, value);
                break;
        }
    }
}
