namespace Toybox;

/// <summary>Sets the uniforms of a shader program from textures and material properties.</summary>
sealed class UniformWriter(TextureCache textures)
{
    ShaderProgram program = null!;
    int nextTextureUnit;

    /// <summary>Activates a shader program, to which all subsequent calls apply.</summary>
    public void Begin(ShaderProgram newProgram)
    {
        program = newProgram;
        nextTextureUnit = TextureCache.FirstUnit;
        program.Use();
    }

    /// <summary>Sets the main texture (<c>_MainTex</c>) of a shader for flat renderers or overlays. Null binds a white texture.</summary>
    public void SetMainTexture(Texture? texture) => SetTexture("_MainTex", texture);

    /// <summary>
    /// Sets the uniforms for a material with a custom shader: time, aspect ratio, global properties and the material's own properties.
    /// </summary>
    /// <param name="aspect">Aspect ratio (width / height) of the drawn area.</param>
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
