namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for the behaviour that all passengers of the submarine share: reactions, the jump onto a seat, and swimming in the sea.
/// </summary>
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

    /// <summary>Whether the passenger is jumping into the submarine. The player cannot drag it during that time.</summary>
    public bool IsHopping { get; private set; }

    /// <summary>Whether the passenger has been in the water and has not shaken itself dry yet.</summary>
    public bool IsWet { get; set; }

    public bool IsInSubmarine => passenger.SnapPeg is SubmarineSnapPeg;

    /// <summary>Whether the passenger is calm enough to look around. False while the submarine moves with the passenger on board.</summary>
    public bool IsCalm => !IsInSubmarine || Submarine.CurrentSpeed <= .01f;

    static SubmarineController Submarine => SubmarineController.Instance;

    public void PlayHappyReaction() => PlayReaction("Happy", happyClip);

    /// <summary>Plays an unhappy reaction, except the first time. Called when the player puts the passenger on the pier.</summary>
    public void HandleReleasedOnPier()
    {
        if (releasedOnPierCounter > 0) PlayReaction("Unhappy", unhappyClip);
        releasedOnPierCounter++;
    }

    /// <summary>
    /// Whether the player released the passenger close enough to a target for a jump into the submarine, as seen on the screen. False if
    /// there is no free seat.
    /// </summary>
    /// <param name="within">Maximum horizontal distance from the target, in units.</param>
    public bool IsDroppedNearTarget(Transform? target, float within)
    {
        if (target is null || Submarine.GetClosestAvailabePeg(target.Position) is null) return false;
        const float MaxHeight = 2;
        var camera = Camera.GetCameraOf(this);
        var ray = camera.RayThrough(camera.ToScreen(Transform.Position).AsVector2());
        var pointBesideTarget = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.CreateThrough(target.Position), ray);
        var offset = pointBesideTarget - target.Position;
        return offset.Y < MaxHeight && MathF.Abs(offset.X) < within;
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

    void PlayReaction(string trigger, SoundClip clip) => CallAfter(.1f, () =>
    {
        passenger.animator.SetTrigger(trigger);
        PlayClip(clip);
    });

    // Makes the passenger jump onto the nearest free seat of the submarine, and then move forward to the first free seat.
    IEnumerator<Wait> HopToSeat(BaseSnapPeg landing)
    {
        var seat = FindFrontSeat(landing);
        PrepareHop(landing, seat);
        yield return JumpTo(landing.Transform);

        seat.Attach(passenger);
        Transform.Parent = seat.Transform;
        if (landing != seat) landing.Detach(passenger);
        Submarine.PunchDown();

        var landingPosition = Transform.LocalPosition;
        passenger.CurrentWalkSpeed = passenger.walkMaxSpeed;
        yield return Over(.5f * landing.Transform.DistanceTo(seat.Transform),
            progress => Transform.LocalPosition = landingPosition * (1 - progress));
        passenger.CurrentWalkSpeed = 0;
        seat.AnimalDragAttached(passenger);
        seat.AnimalAttachedReleased(passenger);
        IsHopping = false;
    }

    // Reserves the seats for the passenger, and starts the jump.
    void PrepareHop(BaseSnapPeg landing, BaseSnapPeg seat)
    {
        IsHopping = true;
        passenger.LeaveSeat();
        passenger.IsInAir = false;
        landing.ReserveFor(passenger);
        seat.ReserveFor(passenger);
        PlayClip(hopClip);
        passenger.animator.SetTrigger("Jump");
        Submarine.lid.OpenLidForJumpInCharacter();
    }

    void PlayClip(SoundClip? clip) => passenger.aSource!.PlayOneShot(clip);

    // Returns the front-most free seat that a passenger can reach from the given seat without passing another passenger.
    static BaseSnapPeg FindFrontSeat(BaseSnapPeg landing)
    {
        var seats = Submarine.snapPegs;
        int index = Array.IndexOf(seats, landing);
        while (index > 0 && seats[index - 1].AttachedItem is null) index--;
        return seats[index];
    }

    Wait JumpTo(Transform target)
    {
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        float horizontalDistance = ((target.Position - start) with { Y = 0 }).Length();
        float maxHeight = Math.Clamp(.67f * horizontalDistance, 1, 2);
        float duration = Math.Clamp(.15f * Transform.DistanceTo(target) + horizontalDistance, .15f, .67f);
        return Over(duration, progress =>
        {
            float height = maxHeight * Easing.Quadratic.Out(1 - MathF.Abs(2 * progress - 1));
            var position = Vector3.Lerp(start, target.Position, progress).Add(y: height);
            Transform.SetPose(position, Blend.Lerp(rotation, target.Rotation, progress));
        });
    }
}
