namespace Mobbi.RescueAdventure;

/// <summary>
/// Moves the fire engine on the screen. In a dash, it moves ahead with its siren on, and then returns to its normal position.
/// </summary>
/// <param name="onArrival">Called when the fire engine has moved ahead, and again when it is back at its normal position.</param>
sealed class ScreenDash(FireTruck truck, Action onArrival)
{
    /// <summary>Time between a tap on the siren and the start of the return from the dash, in seconds.</summary>
    public const float SirenDashSeconds = 4.25f;

    /// <summary>Time between a tap on the fire engine and the start of the return from the dash, in seconds.</summary>
    const float TapDashSeconds = 2.25f;

    /// <summary>Travel time per unit of distance for slow movements on the screen, in seconds.</summary>
    const float SlowSecondsPerUnit = 1.5f;

    /// <summary>Travel time per unit of distance for fast movements on the screen, in seconds.</summary>
    const float FastSecondsPerUnit = .15f;

    Coroutine? moving;
    Coroutine? dashing;

    /// <summary>Whether a dash is in progress. It ends when the fire engine starts to return.</summary>
    public bool IsRunning => dashing is { IsRunning: true };

    public void Enter(Action onComplete) => GoTo(truck.vehicleArrivePoint, FastSecondsPerUnit, onComplete);

    public void ReturnHome() => GoTo(truck.vehicleArrivePoint, SlowSecondsPerUnit, onArrival);

    /// <summary>Makes the fire engine dash slightly ahead. Has no effect during another dash, or while the siren sounds.</summary>
    public void DashAhead() => Start(truck.tapDrivePos, SlowSecondsPerUnit, TapDashSeconds);

    /// <summary>Makes the fire engine dash far ahead. Has no effect during another dash, or while the siren sounds.</summary>
    /// <param name="onReturn">Called when the fire engine starts to return.</param>
    public void DashFarAhead(Action onReturn) => Start(truck.sirenPos, FastSecondsPerUnit, SirenDashSeconds, onReturn);

    /// <summary>Cancels the dash. The current movement is still completed.</summary>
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
