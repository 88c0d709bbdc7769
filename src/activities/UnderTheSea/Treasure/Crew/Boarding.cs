namespace Mobbi.UnderTheSea;

/// <summary>What people and the dog share as passengers: their moods, the hop into the submarine, and paddling beside it.</summary>
public sealed class Boarding : Component
{
    public SoundClip happyClip = null!;
    public SoundClip ahhClip = null!;
    public SoundClip unhappyClip = null!;
    public SoundClip hopClip = Sound.Clip("hop");
    public ParticleSystem waterWave = null!;

    Animal passenger = null!;
    int releasedOnPierCounter;
    float turnVelocity;

    /// <summary>No finger may take it meanwhile.</summary>
    public bool IsHopping { get; private set; }

    /// <summary>It has swum, and has not shaken itself since.</summary>
    public bool IsWet { get; set; }

    public bool IsInSubmarine => passenger.SnapPeg is SubmarineSnapPeg;

    /// <summary>Nobody looks around in a submarine that is under way.</summary>
    public bool IsCalm => !IsInSubmarine || Submarine.CurrentSpeed <= .01f;

    static SubmarineController Submarine => SubmarineController.Instance;

    public void HappyReaction() => React("Happy", happyClip);

    /// <summary>Put back on the pier, it is disappointed.</summary>
    public void ReleasedOnPier()
    {
        if (releasedOnPierCounter++ > 0) React("Unhappy", unhappyClip);
    }

    /// <summary>Whether it is let go near enough to a place to hop there, as the child sees it.</summary>
    public bool IsDroppedNear(Transform? target, float within)
    {
        if (target is null || Submarine.GetClosestAvailabePeg(target.Position) is null) return false;
        var camera = Camera.For(this);
        var ray = camera.RayThrough(camera.ToScreen(Transform.Position).AsVector2());
        var offset = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.Through(target.Position), ray) - target.Position;
        return offset.Y < 2 && MathF.Abs(offset.X) < within;
    }

    public void HopToSubmarine()
    {
        if (Submarine.GetClosestAvailabePeg(Transform.Position) is { } landing) Run(Hop(landing));
        else React("Unhappy", unhappyClip);
    }

    public void Splash()
    {
        var splashes = SplashController.Instance!;
        splashes.DoSplash(Transform.Position with { Y = 0 }, Math.Clamp(.25f * passenger.BodyVelocity.Length(), .3f, 1));
        passenger.aSource!.PlayOneShot(splashes.RandomSplashClip);
    }

    protected override void OnCreated() => passenger = this.Require<Animal>();

    protected override void OnUpdate()
    {
        bool isInWater = passenger.SnapPeg is null && !IsHopping && Transform.Position.Y <= passenger.floorLevel;
        IsWet |= isInWater;
        passenger.animator.SetBool("isSwimming", isInWater);
        bool treadsWater = isInWater && passenger.CurrentWalkSpeed == 0;
        waterWave.Rate = treadsWater ? 1.5f : 0;
        if (treadsWater && !passenger.IsDragged) Transform.Steer(Angle.Euler(0, 150, 0), ref turnVelocity, .4f);
    }

    void React(string trigger, SoundClip clip) => CallAfter(.1f, () =>
    {
        passenger.animator.SetTrigger(trigger);
        passenger.aSource!.PlayOneShot(clip);
    });

    // It lands on the nearest free seat and closes up to those who sit before it.
    IEnumerator<Wait> Hop(BaseSnapPeg landing)
    {
        var seats = Submarine.snapPegs;
        int index = Array.IndexOf(seats, landing);
        while (index > 0 && seats[index - 1].AttachedItem is null) index--;
        var seat = seats[index];
        IsHopping = true;
        passenger.LeaveSeat();
        passenger.IsInAir = false;
        landing.ReserveFor(passenger);
        seat.ReserveFor(passenger);
        passenger.aSource!.PlayOneShot(hopClip);
        passenger.animator.SetTrigger("Jump");
        Submarine.lid.OpenLidForJumpInCharacter();

        var start = Transform.Position;
        var rotation = Transform.Rotation;
        float far = ((landing.Transform.Position - start) with { Y = 0 }).Length();
        float height = Math.Clamp(.67f * far, 1, 2);
        yield return Over(Math.Clamp(.15f * Transform.DistanceTo(landing.Transform) + far, .15f, .67f), progress => Transform.SetPose(
            Vector3.Lerp(start, landing.Transform.Position,
                progress).Add(y: height * Easing.Quadratic.Out(1 - MathF.Abs(2 * progress - 1))),
            Blend.Lerp(rotation, landing.Transform.Rotation, progress)));
        seat.Attach(passenger);
        Transform.Parent = seat.Transform;
        if (landing != seat) landing.Detach(passenger);
        Submarine.PunchDown();

        var landed = Transform.LocalPosition;
        passenger.CurrentWalkSpeed = passenger.walkMaxSpeed;
        yield return Over(.5f * landing.Transform.DistanceTo(seat.Transform),
            progress => Transform.LocalPosition = landed * (1 - progress));
        passenger.CurrentWalkSpeed = 0;
        seat.AnimalDragAttached(passenger);
        seat.AnimalAttachedReleased(passenger);
        IsHopping = false;
    }
}
