namespace Mobbi.WorldAnimals;

/// <summary>The calf. Near its mother, it walks up to her for a kiss. Lengths are along x: both are carried in one plane.</summary>
public sealed class GiraffeCalf : Giraffe
{
    /// <summary>From its pose for a kiss: so near a tap sends it there, and so near it goes when it is put down.⧉2</summary>
    const float TapDistance = 1.5f;
    const float DropDistance = 1;

    /// <summary>Degrees a second.</summary>
    const float TurnSpeed = 300;

    const float ArrivalDistance = .1f;

    Coroutine? goKissMom;

    public GiraffeAdult adultGiraffe = null!;

    /// <summary>How far the heads reach ahead.⧉2</summary>
    public float headFwdOffset = .55f;
    public float adultHeadFwdOffset = 1.25f;

    Vector3 MotherHeadPosition => adultGiraffe.Transform.Position + adultGiraffe.Transform.Forward * adultHeadFwdOffset;

    /// <summary>Whether it goes for a kiss as soon as one of the two is put down.</summary>
    internal bool CanKiss => CanWalk() && SnapPeg is null && IsMotherFree && DistanceToKissPose < DropDistance;

    bool IsMotherFree => adultGiraffe.Seat is null && adultGiraffe.IsIdle();

    /// <summary>How far it is from where it would kiss.</summary>
    float DistanceToKissPose => MathF.Abs(MathF.Abs(Transform.Position.X - MotherHeadPosition.X) - headFwdOffset);

    public void GoKissMom() => Restart(ref goKissMom, WalkToMother());

    public void StopGoKissMomCoroutine()
    {
        if (goKissMom is not { IsRunning: true }) return;
        goKissMom.Stop();
        CurrentWalkSpeed = 0;
    }

    /// <summary>Whether it has room before its mother's head, and not too far to go.</summary>
    public bool CanEasilyWalkToKissPose(float maxDistance, bool canTurn)
    {
        float x = Transform.Position.X;
        float head = MotherHeadPosition.X;
        if (!canTurn && Transform.Forward.X * (head - x) < 0) return false;
        float right = x + headFwdOffset - head;
        float left = x - headFwdOffset - head;
        return MathF.Min(MathF.Abs(right), MathF.Abs(left)) <= maxDistance && right * left > 0;
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopGoKissMomCoroutine();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (!IsIdle()) return;
        if (SnapPeg is not null) animator.SetTrigger("TapReact");
        else if (IsMotherFree && DistanceToKissPose < TapDistance) GoKissMom();
        else Jump(jumpDistance, jumpAirTime);
    }

    public override void ToIdle()
    {
        base.ToIdle();
        StopGoKissMomCoroutine();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        StopGoKissMomCoroutine();
        SavannaActivityController.Instance?.AllWatch(this);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SavannaActivityController.Instance?.AllLookAround(except: this);
        if (IsClumsyTap(eventData)) OnTap(eventData);
        else if (CanKiss) GoKissMom();
    }

    IEnumerator<Wait> WalkToMother()
    {
        var facing = SideRotation(Transform.Forward.X >= 0 ? 1 : -1);
        Transform.Rotation = facing;
        while (!CanEasilyWalkToKissPose(float.PositiveInfinity, canTurn: true))
        {
            Accelerate(acceleration);
            Transform.Position += Vector3.Transform(Vector3.UnitZ, facing) * (currentWalkSpeed * Time.Delta);
            yield return Wait.Frame;
        }

        var head = MotherHeadPosition with { Z = Transform.Position.Z };
        var from = Transform.Rotation;
        var to = Angle.LookRotation((head - Transform.Position) with { Y = 0 });
        yield return Over(Angle.Between(from, to) / TurnSpeed, progress =>
        {
            Transform.Rotation = Blend.Lerp(from, to, progress);
            CurrentWalkSpeed = .67f * walkMaxSpeed;
        });

        var position = (head + (Transform.Position - head).Normalized() * headFwdOffset) with { Y = Transform.Position.Y };
        while (Vector3.Distance(Transform.Position, position) is > ArrivalDistance and var distance)
        {
            Accelerate(ShouldBreak(distance) ? -breakingForce : acceleration);
            Transform.Position = Transform.Position.MoveToward(position, currentWalkSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        CurrentWalkSpeed = 0;
        kissActivityController!.GiraffesKissKiss();
    }

    void Accelerate(float change) => CurrentWalkSpeed = Math.Clamp(currentWalkSpeed + change * Time.Delta, 0, walkMaxSpeed);
}
