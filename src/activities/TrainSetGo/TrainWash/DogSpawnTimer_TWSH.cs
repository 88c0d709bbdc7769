using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Occasionally sends a muddy dog to a clean engine. The dog runs in, shakes its mud onto the engine and runs away.</summary>
public sealed class DogSpawnTimer_TWSH : Component
{
    const float timeOutPeriod = 10;
    const float dogSpawnChance = .15f;
    const float MudPerDog = .5f;

    public SceneController_TWSH wash = null!;

    public DogTottle_TSG dogTottle = null!;

    /// <summary>Marker for the y and z coordinates where the dog appears. It always enters from the right edge of the screen.</summary>
    public Transform dogSpawnPosition = null!;

    /// <summary>Spot where the dog shakes off its mud.</summary>
    public Transform dogShakePosition = null!;

    /// <summary>Off-screen spot that the dog runs away to.</summary>
    public Transform dogExitPosition = null!;

    DelayedCall? timer;

    /// <summary>Raised each time that the timer elapses, whether or not a dog comes.</summary>
    public event Action? OnTimerComplete;

    TrainMudController_TWSH EngineMud => wash.MudControllers[0];

    protected override void OnStarted() => dogTottle.Object.IsActive = false;

    /// <summary>Starts or restarts the repeating timer that can send the dog.</summary>
    public void ResetTimer()
    {
        timer?.Cancel();
        timer = CallEvery(timeOutPeriod, CompleteTimer);
    }

    void CompleteTimer()
    {
        TryStartDogShake();
        OnTimerComplete?.Invoke();
    }

    /// <summary>Stops the timer, and removes the dog if it is already there.</summary>
    public void Stop()
    {
        timer?.Cancel();
        dogTottle.StopTask();
    }

    /// <summary>Sends the dog with a certain probability. Has no effect if the engine is muddy or the dog is already there.</summary>
    public void TryStartDogShake()
    {
        if (!wash.IsActiveScene || !EngineMud.IsClean || dogTottle.Object.IsActive) return;
        if (!GameRandom.Happens(dogSpawnChance)) return;
        dogTottle.ResetDirt();
        dogTottle.IsTouchable = false;
        dogTottle.Transform.Position = Camera.GetCameraOf(this).GetRightEdge(dogSpawnPosition.Position, distance: 1.5f);
        dogTottle.Object.IsActive = true;
        dogTottle.StartTask(RunVisit);
    }

    IEnumerator<Wait> RunVisit(FigureTask task)
    {
        try
        {
            yield return task.WaitUntilReady();
            PlaySoundOnTransform(SFX.tsg_whitepug_messer, Transform);
            yield return task.Seek(dogShakePosition, stoppingDistance: 1, doRun: true);
            yield return task.TurnTo(Camera.Main!.Transform);
            if (wash.workerTottle.IsIdle) wash.workerTottle.StartTask(DogShakeTottleReaction);
            EngineMud.IncreaseDirtAmount(MudPerDog);
            PlaySoundOnTransform(SFX.tsg_dog_shake, dogTottle.Transform);
            dogTottle.Shake(null);
            yield return task.Seek(dogExitPosition, stoppingDistance: 1, doRun: true);
        }
        finally
        {
            // Deactivates the dog. Also runs if the train leaves before the dog, because a dog that stays active could never be sent again.
            dogTottle.TrySetState(new IdleState());
            dogTottle.Object.IsActive = false;
        }
    }

    IEnumerator<Wait> DogShakeTottleReaction(FigureTask task)
    {
        yield return task.TurnTo(dogShakePosition);
        task.Figure.Freak();
        wash.MakeOthersFret();
        yield return task.Seek(wash.brush.Transform, stoppingDistance: 1.5f, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }
}
