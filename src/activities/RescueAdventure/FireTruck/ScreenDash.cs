namespace Mobbi.RescueAdventure;

/// <summary>
/// Movement of the fire engine across the screen. Now and then, it dashes ahead with its siren on, and returns to its normal position.
/// </summary>
/// <param name="onArrival">Called when the fire engine has dashed ahead, and when it is back at its normal position.</param>
sealed class ScreenDash(FireTruck truck, Action onArrival)
{
    /// <summary>Duration of a dash after a tap on the siren, until the fire engine begins to return, in seconds.</summary>
    public const float SirenDashSeconds = 4.25f;

    /// <summary>Duration of a dash after a tap on the fire engine, until it begins to return, in seconds.</summary>
    const float TapDashSeconds = 2.25f;

    /// <summary>Time per unit of distance when the fire engine moves slowly across the screen, in seconds.</summary>
    const float SlowSecondsPerUnit = 1.5f;

    /// <summary>Time per unit of distance when the fire engine moves quickly across the screen, in seconds.</summary>
    const float FastSecondsPerUnit = .15f;

    Coroutine? moving;
    Coroutine? dashing;

    /// <summary>Whether the fire engine has dashed ahead and has not returned yet.</summary>
    public bool IsRunning => dashing is { IsRunning: true };

    public void Enter(Action onComplete) => GoTo(truck.vehicleArrivePoint, FastSecondsPerUnit, onComplete);

    public void ReturnHome() => GoTo(truck.vehicleArrivePoint, SlowSecondsPerUnit, onArrival);

    /// <summary>Makes the fire engine dash a little ahead. Does nothing if it is already ahead or its siren is on.</summary>
    public void DashAhead() => Start(truck.tapDrivePos, SlowSecondsPerUnit, TapDashSeconds);

    /// <summary>Makes the fire engine dash far ahead. Does nothing if it is already ahead or its siren is on.</summary>
    /// <param name="onReturn">Called when the fire engine begins to return.</param>
    public void DashFarAhead(Action onReturn) => Start(truck.sirenPos, FastSecondsPerUnit, SirenDashSeconds, onReturn);

    /// <summary>Cancels the dash. The fire engine still completes its current movement.</summary>
    public void Cancel() => dashing?.Stop();

    public void StopMoving() => moving?.Stop();

    void Start(Transform target, float secondsPerUnit, float seconds, Action? onReturn = null)
    {
        if (!IsRunning && !truck.siren.IsSounding) truck.Restart(ref dashing, GoAndReturn(target, secondsPerUnit, seconds, onReturn));
    }

    IEnumerator<Wait> GoAndReturn(Transform target, float secondsPerUnit, float seconds, Action? onReturn)
    {
        truck.animator.SetTrigger("siren");
        truck.siren.TurnOnSiren();
        GoTo(target, secondsPerUnit, onArrival);
        yield return Wait.Seconds(seconds);
        onReturn?.Invoke();
        ReturnHome();
    }

    void GoTo(Transform target, float secondsPerUnit, Action onComplete)
    {
        var startPosition = truck.Transform.Position;
        truck.Over(ref moving, secondsPerUnit * Vector3.Distance(startPosition, target.Position),
            progress => truck.Transform.Position = Vector3.Lerp(startPosition, target.Position, progress), onComplete);
    }
}
