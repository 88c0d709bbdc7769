namespace Mobbi.FamilyCamping;

/// <summary>Keeps the hook where the fisherman wants it, lets it dart about while a fish struggles, and draws the line.</summary>
public sealed class AC_FishingRod : Component
{
    const float SmoothHookSmoothTime = 1;

    public Transform hookTransform = null!, animatedHookRefTransform = null!, lineEndHook = null!, lineEndRod = null!;
    public LineRenderer lineRenderer = null!;
    public AC_Fisherman fisherman = null!;

    Routine? struggle;
    float smoothHookPosWeight, hookPosWeightVelocity;
    Vector3 hookVelocity;

    /// <summary>Lets the hook struggle for as long as the next bite lasts.</summary>
    public void BiteFish()
    {
        Restart(ref struggle, Struggle());
    }

    /// <summary>The hook eases anew from where it is to its place.</summary>
    public void EasePositionOfHook() => smoothHookPosWeight = hookPosWeightVelocity = 0;

    public void SmoothUpdateUnderwaterHookPos(Vector3 target, float seconds) =>
        hookTransform.Position = Smooth.Damp(hookTransform.Position, target, ref hookVelocity, seconds);

    protected override void OnLateUpdate()
    {
        smoothHookPosWeight = Smooth.Damp(smoothHookPosWeight, 1, ref hookPosWeightVelocity, SmoothHookSmoothTime);
        var man = fisherman.Transform;
        if (fisherman.CastingOff) EaseHookTo(animatedHookRefTransform.Position);
        else if (fisherman.Fishing) SmoothUpdateUnderwaterHookPos(man.Position + 3 * man.Forward - Vector3.UnitY, 3);
        else if (!fisherman.HasBite) EaseHookTo(lineEndRod.Position.Add(y: -.5f));
        lineRenderer[0] = lineEndRod.Position;
        lineRenderer[1] = lineEndHook.Position;
    }

    void EaseHookTo(Vector3 place) => hookTransform.Position = Blend.Between(hookTransform.Position, place, smoothHookPosWeight);

    IEnumerator<Wait> Struggle()
    {
        var (man, fish) = (fisherman.Transform, hookTransform.Position);
        float untilDart = Chance.Between(.3f, .6f), turnVelocity = 0;
        while (!fisherman.HasBite) yield return Wait.Frame;
        while (fisherman.HasBite)
        {
            if ((untilDart -= Time.Delta) < 0)
            {
                untilDart = Chance.Between(.3f, .6f);
                fish = man.Position + Chance.Between(2, 3f) * man.Forward + Chance.Between(-2.5f, 2.5f) * man.Right - 2 * Vector3.UnitY;
                if (fish.Z > man.Position.Z) fish.Z = man.Position.Z - 2;
            }
            SmoothUpdateUnderwaterHookPos(fish, 1);
            var toHook = Angle.LookAlong((hookTransform.Position - Transform.Position).With(y: 0));
            // However long he is left to struggle, he does not turn to the shore.
            toHook = man.Parent!.Rotation.Toward(toHook, 25);
            man.Rotation = GeometryClasses.SmoothDampRotation(man.Rotation, toHook, ref turnVelocity, 1);
            yield return Wait.Frame;
        }
    }
}
