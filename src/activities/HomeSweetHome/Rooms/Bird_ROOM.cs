namespace Mobbi.HomeSweetHome;

/// <summary>Bird that flies between the terrace and the roof of the house.</summary>
public sealed class Bird_ROOM : AbstractTappable
{
    /// <summary>Height of the flight arc above a straight line, in units. Keeps the bird clear of the chimney.</summary>
    const float ArcHeight = 1.9f;

    /// <summary>Depth of the flight arc, in units. Leads the bird around the back of the house, not through the roof.</summary>
    const float ArcDepth = 1.5f;

    /// <summary>Perch on the terrace.</summary>
    public Transform gardenTransform = null!;

    /// <summary>Perch on the roof.</summary>
    public Transform rooftopTransform = null!;

    /// <summary>Initial position of the bird, off-screen in the sky.</summary>
    public Transform skyTransform = null!;

    public Animator animator = null!;
    public float chanceToFlyWhenTap = .25f;
    public float flyingDuration = 4;
    public float rotationDuration = .5f;

    Coroutine? flight;

    public enum HousePosition { Roof, Garden, Sky }

    /// <summary>Current perch of the bird or, during a flight, its destination.</summary>
    public HousePosition CurrentPosition { get; private set; } = HousePosition.Sky;

    public bool IsFlying => flight is { IsRunning: true };

    /// <summary>Whether the cat can hunt the bird, which must be perched on the roof.</summary>
    public bool CanBeChasedByCat => CurrentPosition is HousePosition.Roof && !IsFlying;

    public void GoToGarden()
    {
        Sound.PlayIfIdle(SFX.hh_birdsong_correct, Transform);
        FlyTo(HousePosition.Garden, gardenTransform, onComplete: null);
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
        bool canFlyAway = !IsFlying && CurrentPosition is not HousePosition.Sky;
        if (!canFlyAway || !GameRandom.Happens(chanceToFlyWhenTap)) animator.SetTrigger("TapReact");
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
        var start = Transform.Position;
        var target = perch.Position;
        animator.SetTrigger("Bounce");
        animator.SetBool("IsFlying", true);
        yield return Face((target - start).With(y: 0));
        yield return Over(flyingDuration, progress =>
        {
            float eased = Easing.Quadratic.InOut(progress);
            float arc = MathF.Sin(eased * MathF.PI);
            Transform.Position = Blend.Lerp(start, target, eased) + new Vector3(0, ArcHeight * arc, ArcDepth * arc);
        });
        animator.SetBool("IsFlying", false);
        yield return Face(-Vector3.UnitZ);
        onComplete?.Invoke();
    }

    /// <summary>Turns the bird to face a direction. Returns a wait for the end of the turn.</summary>
    Wait Face(Vector3 direction)
    {
        var start = Transform.Rotation;
        var end = Angle.LookRotation(direction);
        return Over(rotationDuration, progress => Transform.Rotation = Blend.Lerp(start, end, progress));
    }
}
