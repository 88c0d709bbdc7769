using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>
/// Keeps the hook where its angler wants it, lets it dart about while something struggles, and draws the line. The play set says what the
/// angler is doing.
/// </summary>
/// <example when="Meets people and animals" seen="FamilyCamping/Campfire">
/// Derive from `FishingRodController`; `FishingTackle.Rod Hook Float`, `CastHook`, `FishingFloat`, `FishingClips`
/// </example>
public abstract class FishingRodController : Component
{
    const float SmoothHookSmoothTime = 1;

    public Transform hookTransform = null!;
    public Transform animatedHookRefTransform = null!;
    public Transform lineEndHook = null!;
    public Transform lineEndRod = null!;
    public LineRenderer lineRenderer = null!;

    Coroutine? struggle;
    float smoothHookPosWeight;
    float hookPosWeightVelocity;
    Vector3 hookVelocity;

    /// <summary>He casts: the hook follows <see cref="animatedHookRefTransform"/>.</summary>
    public abstract bool IsCasting { get; }

    /// <summary>How far he is with that, 0 to 1.</summary>
    public abstract float CastProgress { get; }

    /// <summary>The hook is in the water, and nothing has bitten yet.</summary>
    public abstract bool IsFishing { get; }

    public abstract bool HasBite { get; }

    /// <summary>Whoever or whatever is pulled round by a fish. Its forward leads out to the water.</summary>
    public abstract Transform Angler { get; }

    /// <summary>Lets the hook dart about for as long as the next bite lasts.</summary>
    public void BiteFish() => Restart(ref struggle, Struggle(darts: true));

    /// <summary>The same for what only hangs heavily on the line.</summary>
    public void BiteJunk() => Restart(ref struggle, Struggle(darts: false));

    /// <summary>The hook eases anew from where it is to its place.</summary>
    public void EasePositionOfHook() => smoothHookPosWeight = hookPosWeightVelocity = 0;

    public void SmoothUpdateUnderwaterHookPos(Vector3 target, float seconds) =>
        hookTransform.Position = Smooth.Damp(hookTransform.Position, target, ref hookVelocity, seconds);

    /// <summary>Once a frame while something struggles: turns the angler toward the hook.</summary>
    protected abstract void TurnAngler(Quaternion toHook, ref float turnVelocity);

    protected override void OnStarted() => lineRenderer.AttachEnds(lineEndRod, lineEndHook);

    protected override void OnLateUpdate()
    {
        smoothHookPosWeight = Smooth.Damp(smoothHookPosWeight, 1, ref hookPosWeightVelocity, SmoothHookSmoothTime);
        if (IsCasting) EaseHookTo(animatedHookRefTransform.Position);
        else if (IsFishing) SmoothUpdateUnderwaterHookPos(Angler.Position + 3 * Angler.Forward - Vector3.UnitY, 3);
        else if (!HasBite) EaseHookTo(lineEndRod.Position.Add(y: -.5f));
    }

    void EaseHookTo(Vector3 position) => hookTransform.Position = Blend.Lerp(hookTransform.Position, position, smoothHookPosWeight);

    IEnumerator<Wait> Struggle(bool darts)
    {
        var pull = hookTransform.Position;
        float untilDart = darts ? Chance.Range(.3f, .6f) : 0;
        float turnVelocity = 0;
        while (!HasBite) yield return Wait.Frame;
        while (HasBite)
        {
            if ((untilDart -= Time.Delta) < 0)
            {
                untilDart = darts ? Chance.Range(.3f, .6f) : 0;
                pull = Angler.Position + Chance.Range(2, 3f) * Angler.Forward - 2 * Vector3.UnitY;
                if (darts) pull += Chance.Range(-2.5f, 2.5f) * Angler.Right;
                // It stays on the near side.
                if (pull.Z > Angler.Position.Z) pull.Z = Angler.Position.Z - 2;
            }
            SmoothUpdateUnderwaterHookPos(pull, 1);
            TurnAngler(Angle.LookRotation((hookTransform.Position - Transform.Position).With(y: 0)), ref turnVelocity);
            yield return Wait.Frame;
        }
    }
}
