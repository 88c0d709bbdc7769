namespace Mobbi.AmusementPark;

/// <summary>Clicks of the teacup ride's gear, which sound at regular angles while the turntable rotates.</summary>
sealed class GearClicks(SoundSource source, SoundClip clip)
{
    // Rotation of the turntable between two clicks, in degrees.
    const float DegreesPerClick = 25;

    float clickCounter;

    /// <summary>Handler for <see cref="RotatingTouchable.OnRotate"/>.</summary>
    public void HandleLargeGearRotation(AbstractTouchable gear, float degrees)
    {
        clickCounter += MathF.Abs(degrees);
        if (clickCounter < DegreesPerClick) return;
        clickCounter = 0;
        if (SpinningTeacupsSceneController.Instance.IsActiveScene) source.PlayOneShot(clip);
    }
}
