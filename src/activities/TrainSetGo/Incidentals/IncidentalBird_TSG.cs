using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Sits beside the line until the train or a finger startles it, and comes back when all is quiet.</summary>
public class IncidentalBird_TSG : FlyingTottle
{
    const float AwaySeconds = 10;
    const float ScatterRange = 4;

    // It flies nearly straight up and down, and leans only a little that way: else it would come home on its head.
    const float PitchFactor = .07f;

    /// <summary>How high it rises.</summary>
    public float flyAwayDistance = 15;

    /// <summary>Seconds for the way there, and for the way back.</summary>
    public float flyAwaySpeed = 2;

    public string flyAwaySfx = "";

    Vector3 startPosition;

    /// <summary>From taking off until it sits in its place again.</summary>
    public bool IsFlying { get; private set; }

    public void FlyAway()
    {
        if (IsFlying) return;
        IsFlying = true;
        Fly(Transform.Position
            + new Vector3(Chance.Range(-ScatterRange, ScatterRange), flyAwayDistance, Chance.Range(-ScatterRange, ScatterRange)), null);
        if (flyAwaySfx != "") Sound.Restart(flyAwaySfx, Transform);
        this.CallAfter(AwaySeconds, FlyToStart);
    }

    public void Fly(Vector3 target, Action? doOnComplete)
    {
        TrySetState(new FlyingState_TSG());
        Tweening.Kill(Transform);
        if (target != Transform.Position) Transform.Rotation =
            Angle.LookRotation((target - Transform.Position) * new Vector3(1, PitchFactor, 1));
        Transform.MoveTo(target, flyAwaySpeed).Eased(Ease.Linear).WhenDone(() =>
        {
            doOnComplete?.Invoke();
            Transform.Rotation = Angle.Euler(0, Transform.Angles.Y, 0);
        });
    }

    public void FlyToStart()
    {
        TrySetState(new IdleState());
        WhenIdle(() => Fly(startPosition, () =>
        {
            TrySetState(new IdleState());
            IsFlying = false;
        }));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        startPosition = Transform.Position;
    }

    protected override void HandleTap()
    {
        if (IsFlying) return;
        IsTapHandled = true;
        FlyAway();
    }
}
