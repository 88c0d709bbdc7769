namespace Mobbi.WorldAnimals;

/// <summary>
/// Giraffe calf, which walks to its mother and kisses her when the two are close together. Distances are measured along the x axis, because
/// the player drags both in the same plane.
/// </summary>
public sealed class GiraffeCalf : Giraffe
{
    /// <summary>Maximum distance from the kissing position for a tapped calf to walk to its mother, in units.</summary>
    const float TapDistance = 1.5f;

    /// <summary>
    /// Maximum distance from the kissing position for the calf to walk to its mother after either of them has been dragged, in units.
    /// </summary>
    const float DropDistance = 1;

    public GiraffeAdult adultGiraffe = null!;

    /// <summary>Forward offset of the calf's head during a kiss, in units.</summary>
    public float headFwdOffset = .55f;

    /// <summary>Forward offset of the mother's head during a kiss, in units.</summary>
    public float adultHeadFwdOffset = 1.25f;

    readonly KissWalk kissWalk;
    Coroutine? goKissMom;

    public GiraffeCalf() => kissWalk = new(this);

    internal Vector3 AdultHeadPosition => adultGiraffe.Transform.Position + adultGiraffe.Transform.Forward * adultHeadFwdOffset;

    /// <summary>Direction along the x axis in which the mother looks.</summary>
    internal Vector3 AdultDirection => adultGiraffe.Transform.Forward.X >= 0 ? Vector3.UnitX : -Vector3.UnitX;

    /// <summary>Whether the calf can walk to its mother for a kiss after the player has dropped one of them.</summary>
    internal bool CanKiss => CanWalk() && SnapPeg is null && IsAdultFree && DistanceToKissPose < DropDistance;

    /// <summary>Whether the calf is in front of its mother, with enough space between their heads for a kiss.</summary>
    internal bool HasSpaceForKiss => IsInFrontOfAdult && CanEasilyWalkToKissPose(float.PositiveInfinity, canTurn: true);

    bool IsInFrontOfAdult => Vector3.Dot(Transform.Position - AdultHeadPosition, AdultDirection) > 0;

    bool IsAdultFree => adultGiraffe.Seat is null && adultGiraffe.IsIdle();

    /// <summary>Distance between the calf and its kissing position, in units.</summary>
    float DistanceToKissPose => MathF.Abs(MathF.Abs(Transform.Position.X - AdultHeadPosition.X) - headFwdOffset);

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (!IsIdle() || IsKissing) return;
        if (SnapPeg is not null) animator.SetTrigger("TapReact");
        else if (IsAdultFree && DistanceToKissPose < TapDistance) GoKissMom();
        else Jump(jumpDistance, jumpAirTime);
    }

    /// <summary>Makes the calf walk to its mother and kiss her.</summary>
    public void GoKissMom() => Restart(ref goKissMom, WalkAndKiss());

    IEnumerator<Wait> WalkAndKiss()
    {
        yield return Wait.For(kissWalk.Run());
        kissActivityController!.GiraffesKissKiss();
    }

    /// <summary>Whether the calf can reach its kissing position.</summary>
    /// <param name="canTurn">Whether the calf may turn around.</param>
    /// <param name="maxDistance">Maximum distance that the calf may walk, in units.</param>
    public bool CanEasilyWalkToKissPose(float maxDistance, bool canTurn)
    {
        float x = Transform.Position.X;
        float adultHeadX = AdultHeadPosition.X;
        bool isFacingAdult = Transform.Forward.X * (adultHeadX - x) >= 0;
        if (!canTurn && !isFacingAdult) return false;
        float distanceFromLeft = -(x + headFwdOffset - adultHeadX);
        float distanceFromRight = x - headFwdOffset - adultHeadX;
        // Negative between the two possible kissing positions, where the heads would overlap.
        float gap = MathF.Max(distanceFromLeft, distanceFromRight);
        return gap > 0 && gap <= maxDistance;
    }

    public void StopGoKissMomCoroutine()
    {
        if (goKissMom is not { IsRunning: true }) return;
        goKissMom.Stop();
        CurrentWalkSpeed = 0;
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopGoKissMomCoroutine();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        StopGoKissMomCoroutine();
        SavannaActivityController.Instance?.MakeOthersWatch(this);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);
        if (CanKiss) GoKissMom();
    }

    public override void ToIdle()
    {
        base.ToIdle();
        StopGoKissMomCoroutine();
    }
}
