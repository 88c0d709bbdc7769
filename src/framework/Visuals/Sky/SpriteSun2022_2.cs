namespace Mobbi;

/// <summary>Sprite-based sun that follows the camera. When tapped, it plays a sound, and its rays are animated for as long.</summary>
public class SpriteSun2022_2 : AbstractSkyTouchable
{
    static readonly int sunAnimatingId = Animator.Hash("IsAnimating");

    /// <summary>Animator of the sun's rays, with the boolean parameter "IsAnimating".</summary>
    public Animator raysAnimator = null!;

    public AudioVarriables audioVarriables;

    CameraFollower cameraFollower = null!;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? SunClip);

    protected override void OnStarted() => cameraFollower = new(Transform, Transform.Position.Y);

    protected override void OnLateUpdate() => cameraFollower.Follow();

    public override void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType == MobbiTouchInputType.Tap) StartAnimation();
    }

    /// <summary>Animates the rays and plays the sound of the sun. Has no effect while the animation is already playing.</summary>
    public void StartAnimation()
    {
        if (raysAnimator.GetBool(sunAnimatingId)) return;
        raysAnimator.SetBool(sunAnimatingId, true);
        audioVarriables.ASource.AliveOrNull()?.PlayOneShot(audioVarriables.SunClip);
        After((float)(audioVarriables.SunClip?.Seconds ?? 0), ResetState);
    }

    protected override void ResetState() => raysAnimator.AliveOrNull()?.SetBool(sunAnimatingId, false);
}
