namespace Mobbi;

/// <summary>
/// Paints the sky behind a camera in two colours: one holds from straight above down to a height, the other from a lower height down to the
/// ground. Heights run from 0 above over 1 at the horizon to 2 below.
/// </summary>
public class GradientSkyboxMaterial : Component
{
    const float MinGap = .001f;

    PaintMaterial? skyMat;
    Tint topColor = Tint.Black;
    Tint bottomColor = Tint.White;
    Vector2 endAndStartPositions = new(.9f, 1.1f);

    public Tint TopColor
    {
        get => topColor;
        set => SetProperty(SkyProperties.TopColour, topColor = value);
    }

    public Tint BottomColor
    {
        get => bottomColor;
        set => SetProperty(SkyProperties.BottomColour, bottomColor = value);
    }

    /// <summary>Always above the height where the other colour begins.</summary>
    public float TopColorEndPosition
    {
        get => endAndStartPositions.X;
        set
        {
            value = Math.Clamp(value, 0, 2);
            float low = endAndStartPositions.Y;
            SetProperty(SkyProperties.EndTop, endAndStartPositions.X = value < low ? value : low - MinGap);
        }
    }

    /// <summary>Always below the height where the other colour ends.</summary>
    public float BottomColorStartPosition
    {
        get => endAndStartPositions.Y;
        set
        {
            value = Math.Clamp(value, 0, 2);
            float height = endAndStartPositions.X;
            SetProperty(SkyProperties.StartBottom, endAndStartPositions.Y = value > height ? value : height + MinGap);
        }
    }

    /// <summary>Made when it is first asked for. From then on the camera shows it.</summary>
    public PaintMaterial SkyMaterial
    {
        get
        {
            if (skyMat is not null) return skyMat;
            skyMat = new();
            if (this.Get<Camera>() is not { } camera) return skyMat;
            camera.Sky = skyMat;
            camera.Background = null;
            camera.DrawsSky = true;
            return skyMat;
        }
    }

    public void SetColors(Tint topColor, Tint bottomColor)
    {
        TopColor = topColor;
        BottomColor = bottomColor;
    }

    public void SetPositions(float topColorEndPosition, float bottomColorStartPosition)
    {
        if (bottomColorStartPosition <= topColorEndPosition) bottomColorStartPosition = topColorEndPosition + MinGap;
        endAndStartPositions = Vector2.Clamp(new(topColorEndPosition, bottomColorStartPosition), Vector2.Zero, new(2));
        UpdatAlleMaterialProperties();
    }

    public void UpdatAlleMaterialProperties()
    {
        var properties = SkyMaterial.Properties;
        properties.Set(SkyProperties.TopColour, topColor);
        properties.Set(SkyProperties.BottomColour, bottomColor);
        properties.Set(SkyProperties.EndTop, endAndStartPositions.X);
        properties.Set(SkyProperties.StartBottom, endAndStartPositions.Y);
    }

    protected override void OnCreated() => UpdatAlleMaterialProperties();

    // What is set earlier is written at the start.
    void SetProperty(PropertyId id, Tint value)
    {
        if (IsCreated) SkyMaterial.Properties.Set(id, value);
    }

    void SetProperty(PropertyId id, float value)
    {
        if (IsCreated) SkyMaterial.Properties.Set(id, value);
    }
}
