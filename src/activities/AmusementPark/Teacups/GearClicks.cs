namespace Mobbi.AmusementPark;

/// <summary>Plays click sounds as the teacup ride's gear turns, at regular angles.</summary>
sealed class GearClicks(SoundSource source, SoundClip clip)
{
    // Rotation of the turntable between two clicks, in degrees.
    const float DegreesPerClick = 25;

    float clickCounter;

    /// <summary>Plays a click whenever the gear has turned far enough. Handles <see cref="RotatingTouchable.OnRotate"/>.</summary>
    public void HandleLargeGearRotation(AbstractTouchable gear, float degrees)
    {
        clickCounter += MathF.Abs(degrees);
        if (clickCounter < DegreesPerClick) return;
        clickCounter = 0;
        if (SpinningTeacupsSceneController.Instance.IsActiveScene) source.PlayOneShot(clip);
    }
}
