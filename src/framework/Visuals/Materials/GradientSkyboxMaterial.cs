namespace Mobbi;

/// <summary>
/// Skybox with a vertical gradient between two colours. Positions in the gradient range from 0 (top) to 2 (bottom), with the horizon at 1.
/// </summary>
public class GradientSkyboxMaterial : Component
{
    /// <summary>Minimum distance between the two ends of the sky gradient, on its scale from 0 (top) to 2 (bottom).</summary>
    const float MinGap = .001f;

    /// <summary>Position of the lower end of the sky gradient's scale.</summary>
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
    /// Position at which the sky gradient starts, from 0 (top) to 2 (bottom). Above it, the sky has the top colour. Always less than <see
    /// cref="BottomColorStartPosition"/>.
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
    /// Position at which the sky gradient ends, from 0 (top) to 2 (bottom). Below it, the sky has the bottom colour. Always greater than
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

    /// <summary>Material of the gradient sky. Created and assigned to the camera on first access.</summary>
    public ShaderMaterial SkyMaterial => skyMat ??= CreateSkyMaterial();

    protected override void OnCreated() => UpdatAlleMaterialProperties();

    /// <summary>Writes the colours and positions of the gradient to the sky material.</summary>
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
