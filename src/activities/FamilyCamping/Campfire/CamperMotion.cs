namespace Mobbi.FamilyCamping;

/// <summary>Walking and turning of a family member at the campfire.</summary>
sealed class CamperMotion(AC_MobbiHuman camper)
{
    bool isWalking;

    public bool IsWalking => isWalking;

    /// <inheritdoc cref="AC_MobbiHuman.WalkTo"/>
    public void WalkTo(Vector3 destination, float stoppingDistance, Action? callback, Action? alwaysDo)
    {
        Stop();
        camper.Get<Walker>()?.StoppingDistance = stoppingDistance;
        bool hasArrived = false;
        isWalking = true;
        camper.Motions.GoTo(destination, () => hasArrived = true, () =>
        {
            isWalking = false;
            if (hasArrived) callback?.Invoke();
            alwaysDo?.Invoke();
        });
    }

    /// <inheritdoc cref="AC_MobbiHuman.StopAgent"/>
    public void Stop()
    {
        if (!camper.Motions.IsHopping) camper.Motions.Stop();
    }

    /// <inheritdoc cref="AC_MobbiHuman.TurnTo"/>
    public void TurnTo(Transform target, float duration, Action? callback)
    {
        if (isWalking || camper.Seat is not null)
        {
            callback?.Invoke();
            return;
        }
        TurnStyle style = new(MinAngle: 30, Duration: duration, Hops: false) { Ease = Easing.Quadratic.Out };
        camper.Motions.TurnTo(target.Position, callback, style: style);
    }
}
