using Mobbi.Paths;

namespace Mobbi.MarketFair;

/// <summary>Tractor that drives onto the screen, waits to be loaded, and then drives to the end of its path.</summary>
public sealed class VehiclePathFollower_STAT : PathFollowerController
{
    // Distance from the centre of the tractor to its front, in units.
    const float FrontOffset = 3;

    /// <summary>Trailers, from front to back.</summary>
    public List<TrailerRotation_STAT> trailers = [];

    public ParticleSystem SmokeParticles = null!;

    public Animator animator = null!;

    Coroutine? arrival;

    /// <summary>Raised when the tractor has reached the off-screen end of its path.</summary>
    public event Action<VehiclePathFollower_STAT>? OnComplete;

    /// <summary>Drives the tractor to a stop along its path. It starts just off-screen, to avoid a wait for the player.</summary>
    /// <param name="duration">Duration of a non-stop ride along the whole path, in seconds.</param>
    /// <param name="reachPoint">Position of the stop on the path, from 0 (start) to 1 (end).</param>
    /// <param name="onComplete">Called when the tractor has stopped.</param>
    public void FollowTrack(float duration, float reachPoint, Action onComplete)
    {
        progress = 0;
        doFollowPath = false;
        StartEngine(SFX.mf_mobbi_truck_engine_rev);
        Sound.PlayIfIdle(SFX.mf_mobbi_truck_engine_loop, Transform);
        float startPoint = GetFirstVisiblePoint(reachPoint);
        float seconds = duration * (reachPoint - startPoint);
        // The tractor must be there before it turns to the next point of the path. Otherwise, it would face backward for a moment.
        SetPosition(path.GetPoint(startPoint));
        Over(ref arrival, seconds, t => SetProgress(float.Lerp(startPoint, reachPoint, t)), onComplete: () =>
        {
            StopEngine();
            onComplete();
        });
    }

    /// <summary>Drives the tractor from its stop to the end of the path.</summary>
    /// <param name="reachPoint">Position of the stop on the path, from 0 (start) to 1 (end).</param>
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
        this.Require<MobbiTouchInput>().OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnPathEnd()
    {
        doFollowPath = false;
        OnComplete?.Invoke(this);
    }

    // Returns the progress on the path at which the front of the tractor appears at the left edge of the view.
    float GetFirstVisiblePoint(float reachPoint)
    {
        var start = path.GetPoint(0);
        var stop = path.GetPoint(reachPoint);
        float edge = Camera.GetCameraOf(this).GetLeftEdge(start, distance: FrontOffset).X;
        return reachPoint * Math.Clamp((edge - start.X) / (stop.X - start.X), 0, 1);
    }

    void StartEngine(string sound)
    {
        animator.SetBool("IsEngineRunning", true);
        Sound.PlayIfIdle(sound, Transform);
        foreach (var trailer in trailers) trailer.StartRotationUpdate();
    }

    void StopEngine()
    {
        foreach (var trailer in trailers) trailer.StopRotationUpdate();
        Sound.Stop(SFX.mf_mobbi_truck_engine_loop, Transform);
        Sound.Stop(SFX.mf_mobbi_truck_engine_rev, Transform);
        Sound.PlayIfIdle(SFX.mf_mobbi_truck_beep, Transform);
        animator.SetBool("IsEngineRunning", false);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        SmokeParticles.Stop();
        SmokeParticles.Play();
        Sound.PlayIfIdle(SFX.mf_mobbi_truck_on_tap, Transform);
    }
}
