namespace Mobbi.UnderTheSea;

/// <summary>Behaviour shared by all submarine passengers: reactions, hopping onto a seat, and swimming in the sea.</summary>
public sealed class PassengerBoarding : Component
{
    public SoundClip happyClip = null!;
    public SoundClip ahhClip = null!;
    public SoundClip unhappyClip = null!;
    public SoundClip hopClip = Sound.GetClip("hop");
    public ParticleSystem waterWave = null!;

    Animal passenger = null!;
    int releasedOnPierCounter;
    float turnVelocity;

    /// <summary>Whether the passenger is hopping into the submarine. The player cannot drag it in the meantime.</summary>
    public bool IsHopping { get; private set; }

    /// <summary>Whether the passenger is still wet from being in the water. Cleared when it shakes itself dry.</summary>
    public bool IsWet { get; set; }

    public bool IsInSubmarine => passenger.SnapPeg is SubmarineSnapPeg;

    /// <summary>Whether the passenger is calm enough to look around. False while it is on board the moving submarine.</summary>
    public bool IsCalm => !IsInSubmarine || Submarine.CurrentSpeed <= .01f;

    /// <summary>Whether the passenger is swimming in the sea, and free to make room for others.</summary>
    public bool IsSwimming => passenger.animator.IsInState("Treading") || passenger.animator.IsInState("Swimming");

    static SubmarineController Submarine => SubmarineController.Instance;

    public void PlayHappyReaction() => PlayReaction("Happy", happyClip);

    /// <summary>Plays an unhappy reaction, except the first time. Called when the player drops the passenger on the pier.</summary>
    public void HandleReleasedOnPier()
    {
        if (releasedOnPierCounter > 0) PlayReaction("Unhappy", unhappyClip);
        releasedOnPierCounter++;
    }

    /// <summary>
    /// Makes the passenger hop into the submarine if the player dropped it close enough to a target. Returns whether it hops.
    /// </summary>
    /// <param name="within">Maximum horizontal distance to the target, in units.</param>
    public bool TryHopAfterDrop(Transform? target, float within)
    {
        if (!IsDroppedNearTarget(target, within)) return false;
        HopToSubmarine();
        return true;
    }

    public void HopToSubmarine()
    {
        if (Submarine.GetClosestAvailabePeg(Transform.Position) is { } landing) RunCoroutine(HopToSeat(landing));
        else PlayReaction("Unhappy", unhappyClip);
    }

    public void PlaySplash()
    {
        var splashes = SplashController.Instance!;
        splashes.DoSplash(Transform.Position with { Y = 0 }, Math.Clamp(.25f * passenger.BodyVelocity.Length(), .3f, 1));
        PlayClip(splashes.RandomSplashClip);
    }

    internal void PlayClip(SoundClip? clip) => passenger.aSource!.PlayOneShot(clip);

    protected override void OnCreated() => passenger = this.Require<Animal>();

    protected override void OnUpdate()
    {
        bool isInWater = passenger.SnapPeg is null && !IsHopping && Transform.Position.Y <= passenger.floorLevel;
        IsWet |= isInWater;
        passenger.animator.SetBool("isSwimming", isInWater);
        bool treadsWater = isInWater && passenger.CurrentWalkSpeed == 0;
        waterWave.Rate = treadsWater ? 1.5f : 0;
        if (treadsWater && !passenger.IsDragged) Transform.TurnTowards(Angle.Euler(0, 150, 0), ref turnVelocity, seconds: .4f);
    }

    /// <summary>
    /// Whether the player dropped the passenger close enough to a target to hop into the submarine, judged by the position on the screen.
    /// False if no seat is free.
    /// </summary>
    /// <param name="within">Maximum horizontal distance to the target, in units.</param>
    bool IsDroppedNearTarget(Transform? target, float within)
    {
        if (target is null || Submarine.GetClosestAvailabePeg(target.Position) is null) return false;
        const float MaxHeight = 2;
        var camera = Camera.GetCameraOf(this);
        var ray = camera.RayThrough(camera.ToScreen(Transform.Position).AsVector2());
        var pointBesideTarget = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.CreateThrough(target.Position), ray);
        var offset = pointBesideTarget - target.Position;
        return offset.Y < MaxHeight && MathF.Abs(offset.X) < within;
    }

    void PlayReaction(string trigger, SoundClip clip) => CallAfter(.1f, () =>
    {
        passenger.animator.SetTrigger(trigger);
        PlayClip(clip);
    });

    IEnumerator<Wait> HopToSeat(BaseSnapPeg landing)
    {
        IsHopping = true;
        yield return Wait.For(new SeatHop(this, passenger).HopTo(landing));
        IsHopping = false;
    }
}
