namespace Mobbi.HomeDecorating;

/// <summary>A brick of the colour wall, which takes one of its colours after the other.</summary>
public sealed class HomeDecoratingColorBrick : Component
{
    const float PaintSeconds = .25f;
    const float FadePerSecond = 7;

    /// <summary>None of them is pure white, or no flash would be seen.</summary>
    public Tint[] colors = [];

    public KiroPlasticMaterial colorMaterial = null!;

    int colorIdx;
    Coroutine? painting;
    Coroutine? flashing;

    public Tint Colour => colors[colorIdx];

    /// <summary>On its way to the next colour, it takes no other.</summary>
    public bool IsPainting => painting is { IsRunning: true };

    /// <summary>False if it is still busy with the last one.</summary>
    public bool SetColor()
    {
        if (IsPainting) return false;
        flashing?.Stop();
        colorIdx = (colorIdx + 1) % colors.Length;
        var from = colorMaterial.Color;
        painting = Over(PaintSeconds, progress => colorMaterial.Color = Tint.Lerp(from, Colour, progress));
        return true;
    }

    /// <summary>Flashes up in white.</summary>
    public void InviteToPlayColorWall()
    {
        if (!IsPainting) Restart(ref flashing, Flash());
    }

    protected override void OnStarted() => colorMaterial.Color = Colour;

    /// <summary>Whatever it was about to become, it is.</summary>
    protected override void OnDisabled() => colorMaterial.Color = Colour;

    IEnumerator<Wait> Flash()
    {
        const float Seconds = 1;
        colorMaterial.Color = Tint.White;
        yield return Over(Seconds,
            _ => colorMaterial.Color = Tint.Lerp(colorMaterial.Color, Colour, MathF.Min(1, FadePerSecond * Time.Delta)));
        colorMaterial.Color = Colour;
    }
}
