namespace Mobbi.SchoolDays;

/// <summary>Bird that sits on the swing while the yard is empty, and flies away when the kids arrive.</summary>
public sealed class Bird_BELL : AbstractTappable
{
    /// <summary>Time before landing when the bird turns to face the camera, in seconds.</summary>
    const float LandingTime = .4f;

    /// <summary>Off-screen position of the bird while the kids are in the yard.</summary>
    public Transform initialPosition = null!;

    /// <summary>Landing position of the bird while the yard is empty.</summary>
    public Transform landPosition = null!;
    public Animator animator = null!;
    public float flyingDuration = 4;
    public float rotationDuration = .5f;

    Coroutine? flight;

    protected override void OnStarted() => Transform.Position = landPosition.Position;

    public void EnterScene()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_correct, Transform);
        Restart(ref flight, FlyTo(landPosition));
    }

    IEnumerator<Wait> FlyTo(Transform target)
    {
        Tweening.Kill(Transform);
        animator.SetBool("Flying", true);
        animator.SetTrigger("Bounce");
        yield return Wait.For(Transform.RotateTo(Angle.LookRotation(target.Position - Transform.Position), rotationDuration));
        var movement = Transform.MoveTo(target.Position, flyingDuration);
        yield return Wait.Seconds(flyingDuration - LandingTime);
        Transform.RotateTo(MobbiTottle.FacingCamera, rotationDuration);
        yield return Wait.For(movement);
        animator.SetBool("Flying", false);
    }

    public void LeaveScene()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_incorrect, Transform);
        Restart(ref flight, FlyTo(initialPosition));
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_correct, Transform);
        animator.SetTrigger("TapReact");
    }
}
