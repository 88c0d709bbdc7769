namespace Mobbi.HomeSweetHome;

/// <summary>A bird that flies to and fro between the terrace and the top of the roof.</summary>
public sealed class Bird_ROOM : AbstractTappable
{
    /// <summary>How far above the straight way it flies: that leads through the chimney.</summary>
    const float ArcHeight = 1.9f;

    public Transform gardenTransform = null!;
    public Transform rooftopTransform = null!;
    public Transform skyTransform = null!;
    public Animator animator = null!;
    public float chanceToFlyWhenTap = .25f;
    public float flyingDuration = 4;
    public float rotationDuration = .5f;

    Coroutine? flight;

    public enum HousePosition { Roof, Garden, Sky }

    /// <summary>Where it is, or is flying to.</summary>
    public HousePosition CurrentPosition { get; private set; } = HousePosition.Sky;

    public bool IsFlying => flight is { IsRunning: true };

    public bool CanBeChasedByCat => CurrentPosition is HousePosition.Roof && !IsFlying;

    public void GoToGarden()
    {
        Sound.PlayIfIdle(SFX.hh_birdsong_correct, Transform);
        FlyTo(HousePosition.Garden, gardenTransform, null);
    }

    public void GoToRooftop(Action? onComplete = null)
    {
        if (CurrentPosition is not HousePosition.Roof && !IsFlying) Sound.PlayIfIdle(SFX.hh_birdsong_incorrect, Transform);
        FlyTo(HousePosition.Roof, rooftopTransform, onComplete);
    }

    protected override void OnStarted()
    {
        Transform.Position = skyTransform.Position;
        animator.SetBool("IsIdle", true);
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.hh_tropicalbird_toucan_call, Transform);
        if (IsFlying || CurrentPosition is HousePosition.Sky || !Chance.Happens(chanceToFlyWhenTap)) animator.SetTrigger("TapReact");
        else if (CurrentPosition is HousePosition.Roof) GoToGarden();
        else GoToRooftop();
    }

    void FlyTo(HousePosition place, Transform perch, Action? onComplete)
    {
        if (CurrentPosition == place || IsFlying) return;
        CurrentPosition = place;
        Restart(ref flight, Fly(perch, onComplete));
    }

    IEnumerator<Wait> Fly(Transform perch, Action? onComplete)
    {
        var from = Transform.Position;
        var to = perch.Position;
        animator.SetTrigger("Bounce");
        animator.SetBool("IsFlying", true);
        yield return Face((to - from).With(y: 0));
        yield return Over(flyingDuration, progress =>
        {
            float way = Easing.Quadratic.InOut(progress);
            Transform.Position = Blend.Lerp(from, to, way).Add(y: ArcHeight * MathF.Sin(way * MathF.PI));
        });
        animator.SetBool("IsFlying", false);
        yield return Face(-Vector3.UnitZ);
        onComplete?.Invoke();
    }

    Wait Face(Vector3 direction)
    {
        var start = Transform.Rotation;
        var end = Angle.LookRotation(direction);
        return Over(rotationDuration, progress => Transform.Rotation = Blend.Lerp(start, end, progress));
    }
}
