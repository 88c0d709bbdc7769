namespace Mobbi.HomeDecorating;

/// <summary>Brick of the colour wall. Each touch changes it to its next colour.</summary>
public sealed class HomeDecoratingColorBrick : Component
{
    const float PaintSeconds = .25f;
    const float FadePerSecond = 7;

    /// <summary>Colours in the order in which the brick takes them. None may be pure white, because the brick flashes in white.</summary>
    public Tint[] colors = [];

    public KiroPlasticMaterial colorMaterial = null!;

    int colorIdx;
    Coroutine? painting;
    Coroutine? flashing;

    /// <summary>The current colour, or the colour to which the brick is changing.</summary>
    public Tint Colour => colors[colorIdx];

    /// <summary>Whether the brick is changing its colour. Meanwhile, it cannot be painted again.</summary>
    public bool IsPainting => painting is { IsRunning: true };

    /// <summary>Changes the brick to its next colour. Returns false if it is still changing to the last one.</summary>
    public bool SetColor()
    {
        if (IsPainting) return false;
        flashing?.Stop();
        colorIdx = (colorIdx + 1) % colors.Length;
        var from = colorMaterial.Color;
        painting = Over(PaintSeconds, progress => colorMaterial.Color = Tint.Lerp(from, Colour, progress));
        return true;
    }

    /// <summary>Makes the brick flash in white. Has no effect while it is changing its colour.</summary>
    public void InviteToPlayColorWall()
    {
        if (!IsPainting) Restart(ref flashing, Flash());
    }

    protected override void OnStarted() => colorMaterial.Color = Colour;

    /// <summary>Finishes the current change of colour, because its coroutine has stopped.</summary>
    protected override void OnDisabled() => colorMaterial.Color = Colour;

    IEnumerator<Wait> Flash()
    {
        const float Seconds = 1;
        colorMaterial.Color = Tint.White;
        yield return Over(Seconds, _ =>
        {
            float fraction = MathF.Min(1, FadePerSecond * Time.Delta);
            colorMaterial.Color = Tint.Lerp(colorMaterial.Color, Colour, fraction);
        });
        colorMaterial.Color = Colour;
    }
}
