using Mobbi.Paths;

namespace Mobbi.MarketFair;

/// <summary>The tractor. It drives to the child, waits, and drives on to the end of its way.</summary>
public sealed class VehiclePathFollower_STAT : PathFollowerController
{
    // From its middle to the front of its bonnet.
    const float OffscreenMargin = 3;

    /// <summary>The nearest first.</summary>
    public List<TrailerRotation_STAT> trailers = [];

    public ParticleSystem SmokeParticles = null!;

    public Animator animator = null!;

    Coroutine? arrival;

    /// <summary>It is out of sight.</summary>
    public event Action<VehiclePathFollower_STAT>? OnComplete;

    /// <summary>Drives in, from just outside the picture, so that nobody waits before an empty lane.</summary>
    /// <param name="duration">Seconds that the whole way would take.</param>
    /// <param name="reachPoint">The share of the way where it stops.</param>
    public void FollowTrack(float duration, float reachPoint, Action onComplete)
    {
        progress = 0;
        doFollowPath = false;
        StartEngine(SFX.mf_mobbi_truck_engine_rev);
        Sound.PlayIfIdle(SFX.mf_mobbi_truck_engine_loop, Transform);
        var start = path.GetPoint(0);
        var stop = path.GetPoint(reachPoint);
        float edge = Camera.For(this).LeftEdge(start, beyond: OffscreenMargin).X;
        float from = reachPoint * Math.Clamp((edge - start.X) / (stop.X - start.X), 0, 1);
        Over(ref arrival, duration * (reachPoint - from), t => SetProgress(float.Lerp(from, reachPoint, t)), () =>
        {
            foreach (var trailer in trailers) trailer.StopRotationUpdate();
            Sound.Stop(SFX.mf_mobbi_truck_engine_loop, Transform);
            Sound.Stop(SFX.mf_mobbi_truck_engine_rev, Transform);
            Sound.PlayIfIdle(SFX.mf_mobbi_truck_beep, Transform);
            animator.SetBool("IsEngineRunning", false);
            onComplete();
        });
    }

    /// <summary>Drives on.</summary>
    public void FollowTrackToEnd(float reachPoint)
    {
        StartEngine(SFX.mf_mobbi_truck_engine_start);
        progress = reachPoint;
        doFollowPath = true;
    }

    public void SetVisible(bool value) => Object.IsActive = value;

    protected override void OnCreated()
    {
        doFollowPath = false;
        this.Require<MobbiTouchInput>().OnPlainTouch += HandleTouch;
    }

    protected override void OnPathEnd()
    {
        doFollowPath = false;
        OnComplete?.Invoke(this);
    }

    void StartEngine(string sound)
    {
        animator.SetBool("IsEngineRunning", true);
        Sound.PlayIfIdle(sound, Transform);
        foreach (var trailer in trailers) trailer.StartRotationUpdate();
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        SmokeParticles.Stop();
        SmokeParticles.Play();
        Sound.PlayIfIdle(SFX.mf_mobbi_truck_on_tap, Transform);
    }
}
