using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>Base class for fishing rods. Moves the hook and draws the line. Derived classes provide the state of the angler.</summary>
/// <example section="Characters" seen="FamilyCamping/Campfire">
/// Derive from it. Parts: `FishingTackle`, `CastHook`, `FishingFloat`, `FishingClips`
/// </example>
public abstract class FishingRodController : Component
{
    const float HookEaseSeconds = 1;

    /// <summary>Horizontal distance from the angler to the hook while waiting for a bite, in units.</summary>
    const float HookDistance = 3;

    /// <summary>Depth of the hook below the angler's feet while waiting for a bite, in units.</summary>
    const float HookDepth = 1;

    const float SinkSeconds = 3;
    const float PullSeconds = 1;

    /// <summary>Length of line hanging from the rod tip while the hook is out of the water, in units.</summary>
    const float LineLengthAtRest = .5f;

    public Transform hookTransform = null!;
    public Transform animatedHookRefTransform = null!;
    public Transform lineEndHook = null!;
    public Transform lineEndRod = null!;
    public LineRenderer lineRenderer = null!;

    Coroutine? struggle;
    float smoothHookPosWeight;
    float hookPosWeightVelocity;
    Vector3 hookVelocity;

    /// <summary>Whether the angler is casting. During a cast, the hook follows <see cref="animatedHookRefTransform"/>.</summary>
    public abstract bool IsCasting { get; }

    /// <summary>Progress of the current cast, from 0 to 1.</summary>
    public abstract float CastProgress { get; }

    /// <summary>Whether the hook is in the water, waiting for a bite.</summary>
    public abstract bool IsFishing { get; }

    public abstract bool HasBite { get; }

    /// <summary>Transform of the angler. Its forward axis must point towards the water.</summary>
    public abstract Transform Angler { get; }

    /// <summary>World position of the hook while it hangs from the rod tip, out of the water.</summary>
    internal Vector3 HookPositionAtRest => lineEndRod.Position.Add(y: -LineLengthAtRest);

    /// <summary>Makes the next bite a fish: the hook darts about in random directions.</summary>
    public void BiteFish()
    {
        float timeUntilTurn = PickTurnInterval();
        Restart(ref struggle, Struggle(DartAbout));

        Vector3 DartAbout(Vector3 target)
        {
            timeUntilTurn -= Time.Delta;
            if (timeUntilTurn < 0)
            {
                timeUntilTurn = PickTurnInterval();
                target = KeepBeforeAngler(PickPointInWater() + GameRandom.Range(-2.5f, 2.5f) * Angler.Right);
            }
            return target;
        }

        static float PickTurnInterval() => GameRandom.Range(.3f, .6f);
    }

    /// <summary>Makes the next bite a piece of junk: the hook hangs heavily and trembles.</summary>
    public void BiteJunk()
    {
        Restart(ref struggle, Struggle(Tremble));

        // Returns a new random target in each frame, so that the hook trembles. The hook is still while a dialog pauses the game.
        Vector3 Tremble(Vector3 target) => Time.Delta > 0 ? KeepBeforeAngler(PickPointInWater()) : target;
    }

    /// <summary>Restarts the hook's easing, so that it accelerates gently towards its next target.</summary>
    public void EasePositionOfHook()
    {
        hookPosWeightVelocity = 0;
        smoothHookPosWeight = 0;
    }

    public void SmoothUpdateUnderwaterHookPos(Vector3 target, float seconds) =>
        hookTransform.Position = Smooth.Damp(hookTransform.Position, target, ref hookVelocity, seconds);

    /// <summary>Turns the angler towards the hook. Called every frame during a bite.</summary>
    protected abstract void TurnAnglerToHook(Quaternion toHook, ref float turnVelocity);

    protected override void OnStarted() => lineRenderer.AttachEnds(lineEndRod, lineEndHook);

    protected override void OnLateUpdate()
    {
        smoothHookPosWeight = Smooth.Damp(smoothHookPosWeight, 1, ref hookPosWeightVelocity, HookEaseSeconds);
        if (IsCasting) EaseHookTo(animatedHookRefTransform.Position);
        else if (IsFishing) SmoothUpdateUnderwaterHookPos(GetRestingPointInWater(), SinkSeconds);
        else if (!HasBite) EaseHookTo(HookPositionAtRest);
    }

    void EaseHookTo(Vector3 position) => hookTransform.Position = Blend.Lerp(hookTransform.Position, position, smoothHookPosWeight);

    /// <summary>Coroutine that waits for a bite, then pulls the hook towards a moving target until the bite ends.</summary>
    /// <param name="moveTarget">Returns the next target position, given the current one. Called every frame.</param>
    IEnumerator<Wait> Struggle(Func<Vector3, Vector3> moveTarget)
    {
        var target = hookTransform.Position;
        float turnVelocity = 0;
        while (!HasBite) yield return Wait.NextFrame;
        while (HasBite)
        {
            target = moveTarget(target);
            PullHook(target, ref turnVelocity);
            yield return Wait.NextFrame;
        }
    }

    Vector3 GetRestingPointInWater() => Angler.Position + HookDistance * Angler.Forward - HookDepth * Vector3.UnitY;

    /// <summary>Returns a random underwater position in front of the angler.</summary>
    Vector3 PickPointInWater() => Angler.Position + GameRandom.Range(2, 3f) * Angler.Forward - 2 * Vector3.UnitY;

    /// <summary>Moves a position behind the angler to the front, to keep the hook between the angler and the camera.</summary>
    Vector3 KeepBeforeAngler(Vector3 point) => point.Z > Angler.Position.Z ? point with { Z = Angler.Position.Z - 2 } : point;

    void PullHook(Vector3 target, ref float turnVelocity)
    {
        SmoothUpdateUnderwaterHookPos(target, PullSeconds);
        TurnAnglerToHook(Angle.LookRotation((hookTransform.Position - Transform.Position).With(y: 0)), ref turnVelocity);
    }
}
