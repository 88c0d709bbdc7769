namespace Mobbi;

/// <summary>
/// Skybox with a vertical two-colour gradient. Positions in the gradient range from 0 (top) to 2 (bottom), with the horizon at 1.
/// </summary>
public class GradientSkyboxMaterial : Component
{
    /// <summary>Minimum distance between the start and the end of the gradient, on its scale from 0 (top) to 2 (bottom).</summary>
    const float MinGap = .001f;

    /// <summary>Lowest position in the gradient.</summary>
    const float MaxPosition = 2;

    ShaderMaterial? skyMat;
    Vector2 endAndStartPositions = new(.9f, 1.1f);

    public RgbaColour TopColor
    {
        get;
        set
        {
            field = value;
            UpdateIfCreated();
        }
    } = RgbaColour.Black;

    public RgbaColour BottomColor
    {
        get;
        set
        {
            field = value;
            UpdateIfCreated();
        }
    } = RgbaColour.White;

    /// <summary>
    /// Upper end of the gradient, from 0 (top) to 2 (bottom). The sky above it has the top colour. Always less than
    /// <see cref="BottomColorStartPosition"/>.
    /// </summary>
    public float TopColorEndPosition
    {
        get => endAndStartPositions.X;
        set
        {
            float position = Math.Clamp(value, 0, MaxPosition);
            endAndStartPositions.X = position < BottomColorStartPosition ? position : BottomColorStartPosition - MinGap;
            UpdateIfCreated();
        }
    }

    /// <summary>
    /// Lower end of the gradient, from 0 (top) to 2 (bottom). The sky below it has the bottom colour. Always greater than
    /// <see cref="TopColorEndPosition"/>.
    /// </summary>
    public float BottomColorStartPosition
    {
        get => endAndStartPositions.Y;
        set
        {
            float position = Math.Clamp(value, 0, MaxPosition);
            endAndStartPositions.Y = position > TopColorEndPosition ? position : TopColorEndPosition + MinGap;
            UpdateIfCreated();
        }
    }

    /// <summary>Material of the skybox. Created and assigned to the camera on first access.</summary>
    public ShaderMaterial SkyMaterial => skyMat ??= CreateSkyMaterial();

    protected override void OnCreated() => UpdatAlleMaterialProperties();

    /// <summary>Applies the colours and positions of the gradient to the skybox material.</summary>
    public void UpdatAlleMaterialProperties()
    {
        var properties = SkyMaterial.Properties;
        properties.Set(SkyProperties.TopColour, TopColor);
        properties.Set(SkyProperties.BottomColour, BottomColor);
        properties.Set(SkyProperties.EndTop, TopColorEndPosition);
        properties.Set(SkyProperties.StartBottom, BottomColorStartPosition);
    }

    // Creates the material of the gradient sky, and makes the camera on the same object draw it.
    ShaderMaterial CreateSkyMaterial()
    {
        var material = new ShaderMaterial();
        if (this.Get<Camera>() is not { } camera) return material;
        camera.Sky = material;
        camera.Background = null;
        camera.DrawsSky = true;
        return material;
    }

    public void SetColors(RgbaColour topColor, RgbaColour bottomColor)
    {
        TopColor = topColor;
        BottomColor = bottomColor;
    }

    public void SetPositions(float topColorEndPosition, float bottomColorStartPosition)
    {
        bool isOrdered = bottomColorStartPosition > topColorEndPosition;
        float bottomStart = isOrdered ? bottomColorStartPosition : topColorEndPosition + MinGap;
        endAndStartPositions = Vector2.Clamp(new(topColorEndPosition, bottomStart), Vector2.Zero, new(MaxPosition));
        UpdateIfCreated();
    }

    // Values that are set before the component is created are applied in OnCreated.
    void UpdateIfCreated()
    {
        if (IsCreated) UpdatAlleMaterialProperties();
    }
}
