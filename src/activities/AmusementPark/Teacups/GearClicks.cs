namespace Mobbi.AmusementPark;

/// <summary>Clicks of the teacup ride's gear, which sound at regular angles while the turntable rotates.</summary>
sealed class GearClicks(SoundSource source, SoundClip clip)
{
    // Rotation of the turntable between two clicks, in degrees.
    const float DegreesPerClick = 25;

    float degreesSinceClick;

    /// <summary>Handler for <see cref="RotatingTouchable.OnRotate"/>.</summary>
    public void HandleRotation(AbstractTouchable gear, float degrees)
    {
        degreesSinceClick += MathF.Abs(degrees);
        if (degreesSinceClick < DegreesPerClick) return;
        degreesSinceClick = 0;
        if (SpinningTeacupsSceneController.Instance.IsActiveScene) source.PlayOneShot(clip);
    }
}
