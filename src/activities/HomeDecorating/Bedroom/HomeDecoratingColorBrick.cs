namespace Mobbi.HomeDecorating;

/// <summary>Component for a brick of the wall that the player paints. The brick changes to its next colour when touched.</summary>
public sealed class HomeDecoratingColorBrick : Component
{
    const float PaintSeconds = .25f;

    /// <summary>Exponential decay rate of a flash, per second.</summary>
    const float FadePerSecond = 7;

    /// <summary>Colours through which the brick cycles. None of them may be pure white, because the brick flashes in white.</summary>
    public RgbaColour[] colors = [];

    public KiroPlasticMaterial colorMaterial = null!;

    int colorIdx;
    Coroutine? painting;
    Coroutine? flashing;

    /// <summary>Current colour of the brick. While the colour is changing, this is already the new one.</summary>
    public RgbaColour Colour => colors[colorIdx];

    /// <summary>Whether the brick is changing its colour. While true, it cannot be painted again.</summary>
    public bool IsPainting => painting is { IsRunning: true };

    /// <summary>Starts to change the brick to its next colour. Returns false if the previous change is still in progress.</summary>
    public bool SetColor()
    {
        if (IsPainting) return false;
        flashing?.Stop();
        colorIdx = (colorIdx + 1) % colors.Length;
        var from = colorMaterial.Color;
        painting = Over(PaintSeconds, progress => colorMaterial.Color = RgbaColour.Lerp(from, Colour, progress));
        return true;
    }

    /// <summary>Makes the brick flash white, to invite the player to paint. Has no effect during a change of colour.</summary>
    public void InviteToPlayColorWall()
    {
        if (!IsPainting) Restart(ref flashing, Flash());
    }

    protected override void OnStarted() => colorMaterial.Color = Colour;

    /// <summary>Jumps to the final colour, because disabling the object stops the coroutine that blends it.</summary>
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
