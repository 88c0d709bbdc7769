namespace Mobbi.HomeDecorating;

/// <summary>Brick of the paintable wall. Changes to its next colour when painted.</summary>
public sealed class HomeDecoratingColorBrick : Component
{
    const float PaintSeconds = .25f;

    /// <summary>Exponential decay rate of the flash, per second.</summary>
    const float FadePerSecond = 7;

    /// <summary>Colour cycle of the brick. Must not contain pure white, because the brick flashes white.</summary>
    public RgbaColour[] colors = [];

    public KiroPlasticMaterial colorMaterial = null!;

    int colorIdx;
    Coroutine? painting;
    Coroutine? flashing;

    /// <summary>Current colour of the brick. During a colour change, this is already the new colour.</summary>
    public RgbaColour Colour => colors[colorIdx];

    /// <summary>Whether the brick is changing colour. If so, it cannot be painted.</summary>
    public bool IsPainting => painting is { IsRunning: true };

    /// <summary>Starts changing the brick to its next colour. Returns false if it is still changing colour.</summary>
    public bool SetColor()
    {
        if (IsPainting) return false;
        flashing?.Stop();
        colorIdx = (colorIdx + 1) % colors.Length;
        var from = colorMaterial.Color;
        painting = Over(PaintSeconds, progress => colorMaterial.Color = RgbaColour.Lerp(from, Colour, progress));
        return true;
    }

    /// <summary>Makes the brick flash white to prompt the player to paint. Has no effect during a colour change.</summary>
    public void InviteToPlayColorWall()
    {
        if (!IsPainting) Restart(ref flashing, Flash());
    }

    protected override void OnStarted() => colorMaterial.Color = Colour;

    /// <summary>Completes any colour change immediately, because disabling the object stops the coroutine.</summary>
    protected override void OnDisabled() => colorMaterial.Color = Colour;

    IEnumerator<Wait> Flash()
    {
        const float Seconds = 1;
        colorMaterial.Color = RgbaColour.White;
        yield return Over(Seconds, _ =>
        {
            float fraction = MathF.Min(1, FadePerSecond * Time.Delta);
            colorMaterial.Color = RgbaColour.Lerp(colorMaterial.Color, Colour, fraction);
        });
        colorMaterial.Color = Colour;
    }
}
