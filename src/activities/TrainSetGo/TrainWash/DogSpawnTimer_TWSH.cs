using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Sends a muddy dog to a clean engine now and then. The dog runs in, shakes its mud onto the engine and runs away.</summary>
public sealed class DogSpawnTimer_TWSH : Component
{
    const float timeOutPeriod = 10;
    const float dogSpawnChance = .15f;
    const float MudPerDog = .5f;

    public SceneController_TWSH wash = null!;

    public DogTottle_TSG dogTottle = null!;

    /// <summary>Height and depth at which the dog comes in from the edge of the screen. The x position is ignored.</summary>
    public Transform dogSpawnPosition = null!;

    /// <summary>Position where the dog shakes itself.</summary>
    public Transform dogShakePosition = null!;

    /// <summary>Position to which the dog runs away.</summary>
    public Transform dogExitPosition = null!;

    DelayedCall? timer;

    /// <summary>Raised after each period of the timer.</summary>
    public event Action? OnTimerComplete;

    TrainMudController_TWSH Engine => wash.MudControllers[0];

    /// <summary>Starts the timer, or restarts it with a full period.</summary>
    public void ResetTimer()
    {
        timer?.Cancel();
        timer = CallEvery(timeOutPeriod, () => OnTimerComplete?.Invoke());
    }

    /// <summary>Stops the timer, and removes the dog if it is here.</summary>
    public void Stop()
    {
        timer?.Cancel();
        dogTottle.StopTask();
    }

    /// <summary>Sends the dog with a certain probability, if the engine is clean.</summary>
    public void TryStartDogShake()
    {
        if (!wash.IsActiveScene || !Engine.IsClean || dogTottle.Object.IsActive) return;
        if (!Chance.Happens(dogSpawnChance)) return;
        dogTottle.ResetDirt();
        dogTottle.IsTouchable = false;
        dogTottle.Transform.Position = Camera.For(this).RightEdge(dogSpawnPosition.Position, beyond: 1.5f);
        dogTottle.Object.IsActive = true;
        dogTottle.Do(Visit);
    }

    protected override void OnStarted()
    {
        dogTottle.Object.IsActive = false;
        OnTimerComplete += TryStartDogShake;
    }

    IEnumerator<Wait> Visit(FigureTask task)
    {
        try
        {
            yield return task.Idle();
            PlaySoundOnTransform(SFX.tsg_whitepug_messer, Transform);
            yield return task.Seek(dogShakePosition, 1, doRun: true);
            yield return task.TurnTo(Camera.Main!.Transform);
            if (wash.workerTottle.IsIdle) wash.workerTottle.Do(DogShakeTottleReaction);
            Engine.IncreaseDirtAmount(MudPerDog);
            PlaySoundOnTransform(SFX.tsg_dog_shake, dogTottle.Transform);
            dogTottle.Shake(null);
            yield return task.Seek(dogExitPosition, 1, doRun: true);
        }
        finally
        {
            // Also when the train leaves before the dog. An active dog could never come again.
            dogTottle.TrySetState(new IdleState());
            dogTottle.Object.IsActive = false;
        }
    }

    IEnumerator<Wait> DogShakeTottleReaction(FigureTask task)
    {
        yield return task.TurnTo(dogShakePosition);
        task.Figure.Freak();
        wash.MakeOthersFret();
        yield return task.Seek(wash.brush.Transform, 1.5f, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }
}
