namespace Mobbi;

/// <summary>A painted sun that rides along with the camera; its rays move for as long as its sound lasts.</summary>
public class SpriteSun2022_2 : AbstractSkyTouchable
{
    static readonly int sunAnimatingId = Animator.Hash("IsAnimating");

    /// <summary>Moves while "IsAnimating" is set.</summary>
    public Animator raysAnimator = null!;

    public AudioVarriables audioVarriables;

    CameraFollower ride = null!;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? SunClip);

    public override void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType == MobbiTouchInputType.Tap) StartAnimation();
    }

    /// <summary>Nothing happens while it still moves.</summary>
    public void StartAnimation()
    {
        if (raysAnimator.GetBool(sunAnimatingId)) return;
        raysAnimator.SetBool(sunAnimatingId, true);
        audioVarriables.ASource.OrNull()?.PlayOneShot(audioVarriables.SunClip);
        After((float)(audioVarriables.SunClip?.Seconds ?? 0), Rest);
    }

    protected override void OnStarted() => ride = new(Transform, Transform.Position.Y);

    protected override void OnLateUpdate() => ride.Follow();

    protected override void Rest() => raysAnimator.OrNull()?.SetBool(sunAnimatingId, false);
}
