namespace Mobbi.SchoolDays;

/// <summary>Keeps the empty yard company, and flies off when the children come.</summary>
public sealed class Bird_BELL : AbstractTappable
{
    const float LandingTime = .4f;

    public Transform initialPosition = null!;
    public Transform landPosition = null!;
    public Animator animator = null!;
    public float flyingDuration = 4;
    public float rotationDuration = .5f;

    Coroutine? flight;

    public void EnterScene()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_correct, Transform);
        Restart(ref flight, FlyTo(landPosition));
    }

    public void LeaveScene()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_incorrect, Transform);
        Restart(ref flight, FlyTo(initialPosition));
    }

    protected override void OnStarted() => Transform.Position = landPosition.Position;

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.sd_birdsong_correct, Transform);
        animator.SetTrigger("TapReact");
    }

    IEnumerator<Wait> FlyTo(Transform target)
    {
        Tweening.Kill(Transform);
        animator.SetBool("Flying", true);
        animator.SetTrigger("Bounce");
        yield return Wait.For(Transform.RotateTo(Angle.LookRotation(target.Position - Transform.Position), rotationDuration));
        var way = Transform.MoveTo(target.Position, flyingDuration);
        yield return Wait.Seconds(flyingDuration - LandingTime);
        Transform.RotateTo(MobbiTottle.FacingCamera, rotationDuration);
        yield return Wait.For(way);
        animator.SetBool("Flying", false);
    }
}
