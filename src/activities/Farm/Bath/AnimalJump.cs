using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Jump of an animal in the bath scene: a dive into mud or water, or a hop to anywhere else.</summary>
sealed class AnimalJump(SteeredAnimal animal)
{
    Coroutine? jump;

    public bool IsInProgress { get; private set; }

    public void HopTo(Transform point, float heightMultiplier, Action? callback) =>
        animal.Restart(ref jump, JumpToPointRoutine(point, "DoJump2", animal.Hop, heightMultiplier, callback));

    public void DiveTo(Transform point, Action callback) =>
        animal.Restart(ref jump, JumpToPointRoutine(point, "DoJump1", animal.Dive, heightMultiplier: 1.25f, callback));

    public void Stop()
    {
        jump?.Stop();
        IsInProgress = false;
    }

    IEnumerator<Wait> JumpToPointRoutine(Transform point, string trigger, JumpTiming timing, float heightMultiplier, Action? callback)
    {
        IsInProgress = true;
        animal.animator.SetTrigger(trigger);
        yield return Wait.Seconds(timing.TakeOff);

        BathTimeController.Instance.PlaySFX(AudioId.AnimalJump);
        var from = animal.Transform.Position;
        var to = point.Position;
        yield return animal.Over(timing.Flight, t =>
        {
            float height = animal.jumpCurve.Evaluate(t) * heightMultiplier;
            animal.Transform.Position = Vector3.Lerp(from, to, t).Add(y: height);
        });
        IsInProgress = false;
        callback?.Invoke();
    }
}
