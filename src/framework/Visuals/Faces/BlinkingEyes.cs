namespace Mobbi;

/// <summary>Makes a face blink at random intervals.</summary>
sealed class BlinkingEyes(AbstractHumanFace face)
{
    // Duration of a blink, in seconds.
    const float BlinkSeconds = .15f;

    // Minimum and maximum interval between two blinks, in seconds.
    const float MinInterval = 2;
    const float MaxInterval = 4;

    Coroutine? blinking;
    bool areClosed;

    public void StartBlinking() => face.Restart(ref blinking, RandomIntervals.Repeat(MinInterval, MaxInterval, face.BlinkEyes));

    /// <summary>Blinks once: closes the eyes briefly.</summary>
    public void Blink()
    {
        SetClosed(true);
        face.After(BlinkSeconds, () => SetClosed(false));
    }

    /// <summary>Stops the blinking and opens the eyes.</summary>
    public void StopBlinking()
    {
        blinking?.Stop();
        if (areClosed) SetClosed(false);
    }

    void SetClosed(bool value)
    {
        areClosed = value;
        face.faceRenderer.Material.Properties.Set(Surface.Decal, value ? face.eyesClosedTexture : face.eyesOpenTexture);
    }
}
