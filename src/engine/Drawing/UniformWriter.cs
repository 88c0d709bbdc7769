namespace Toybox;

/// <summary>Sets the uniforms of a shader program to textures and material properties.</summary>
sealed class UniformWriter(TextureCache textures)
{
    ShaderProgram program = null!;
    int nextTextureUnit;

    /// <summary>Activates a shader program, whose uniforms are set by all following calls.</summary>
    public void Begin(ShaderProgram newProgram)
    {
        program = newProgram;
        nextTextureUnit = TextureCache.FirstUnit;
        program.Use();
    }

    /// <summary>
    /// Sets the main texture, which all shaders for flat renderers and overlays have. If it is null, a white texture is used.
    /// </summary>
    public void SetMainTexture(Texture? texture) => SetTexture("_MainTex", texture);

    /// <summary>Sets the uniforms for the properties of a material with a custom shader, and those that all custom shaders share.</summary>
    /// <param name="aspect">Aspect ratio (width divided by height) of the drawn area.</param>
    public void SetMaterial(ShaderMaterial material, float aspect)
    {
        program.SetTime();
        program.Set("aspect", aspect);
        SetProperties(ShaderMaterial.Global);
        SetProperties(material.Properties);
    }

    public void SetProperties(MaterialProperties properties) =>
        properties.ForEach(this, static (writer, name, vector, textureOrMatrix) =>
            writer.SetProperty(name, vector, textureOrMatrix));

    void SetProperty(string name, Vector4 vector, object? textureOrMatrix)
    {
        switch (textureOrMatrix)
        {
            case Texture texture:
                SetTexture(name, texture.Source);
                break;
            case Matrix4x4 matrix:
                program.Set(name, matrix);
                break;
            default:
                program.SetVector(name, vector);
                break;
        }
    }

    // Binds a texture to the next free texture unit, and assigns it to a sampler uniform.
    void SetTexture(string name, Texture? texture)
    {
        textures.Bind(texture, nextTextureUnit);
        program.Set(name, nextTextureUnit);
        nextTextureUnit++;
    }
}
