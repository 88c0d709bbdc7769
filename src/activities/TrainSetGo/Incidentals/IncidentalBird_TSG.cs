using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Bird beside the track. Flies away when the train approaches or the player taps it, and returns ten seconds later.</summary>
public class IncidentalBird_TSG : FlyingTottle
{
    const float AwaySeconds = 10;
    const float ScatterRange = 4;

    // Multiplier of the vertical part of the flight direction when the bird turns. Without it, the bird would land head first.
    const float PitchFactor = .07f;

    /// <summary>Height that the bird climbs when it flies away, in units.</summary>
    public float flyAwayDistance = 15;

    /// <summary>Duration of the flight in each direction, in seconds.</summary>
    public float flyAwaySpeed = 2;

    public string flyAwaySfx = "";

    Vector3 startPosition;

    /// <summary>Whether the bird has flown away and not landed again yet.</summary>
    public bool IsFlying { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        startPosition = Transform.Position;
    }

    public void FlyAway()
    {
        if (IsFlying) return;
        IsFlying = true;
        Vector3 offset = new(GameRandom.Range(-ScatterRange, ScatterRange), flyAwayDistance, GameRandom.Range(-ScatterRange, ScatterRange));
        Fly(Transform.Position + offset, doOnComplete: null);
        if (flyAwaySfx != "") Sound.Restart(flyAwaySfx, Transform);
        this.CallAfter(AwaySeconds, FlyToStart);
    }

    public void Fly(Vector3 target, Action? doOnComplete)
    {
        TrySetState(new FlyingState_TSG());
        Tweening.Kill(Transform);
        if (target != Transform.Position)
        {
            var direction = (target - Transform.Position) * new Vector3(1, PitchFactor, 1);
            Transform.Rotation = Angle.LookRotation(direction);
        }
        Transform.MoveTo(target, flyAwaySpeed).WithEase(Ease.Linear).WhenDone(() =>
        {
            doOnComplete?.Invoke();
            Transform.Rotation = Angle.Euler(0, Transform.EulerAngles.Y, 0);
        });
    }

    public void FlyToStart()
    {
        TrySetState(new IdleState());
        WhenIdle(() => Fly(startPosition, doOnComplete: Land));
    }

    void Land()
    {
        TrySetState(new IdleState());
        IsFlying = false;
    }

    protected override void HandleTap()
    {
        if (IsFlying) return;
        IsTapHandled = true;
        FlyAway();
    }
}
