namespace Mobbi;

/// <summary>Makes a printed face blink at random intervals, by switching between its textures with open and with closed eyes.</summary>
sealed class BlinkingEyes(AbstractHumanFace face)
{
    // Range of the interval between two blinks, in seconds.
    const float MinInterval = 2;
    const float MaxInterval = 4;

    // How long the eyes are closed during a blink, in seconds.
    const float blinkDelay = .15f;

    Coroutine? blinking;
    bool areClosed;

    public void StartBlinking() => face.Restart(ref blinking, RandomIntervals.Repeat(MinInterval, MaxInterval, Blink));

    /// <summary>Blinks once, independently of the random interval.</summary>
    public void Blink()
    {
        SetClosed(true);
        face.After(blinkDelay, () => SetClosed(false));
    }

    /// <summary>Stops blinking and opens the eyes.</summary>
    public void StopBlinking()
    {
        blinking?.Stop();
        if (areClosed) SetClosed(false);
    }

    void SetClosed(bool value)
    {
        areClosed = value;
        face.faceRenderer.Material.Properties.Set(Surface.Decal, areClosed ? face.eyesClosedTexture : face.eyesOpenTexture);
    }
}
