using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Now and then a dog comes that cannot bear a clean engine. It runs in, shakes its mud off beside that, and is off again.
/// </summary>
public sealed class DogSpawnTimer_TWSH : Component
{
    const float timeOutPeriod = 10;
    const float dogSpawnChance = .15f;
    const float MudPerDog = .5f;

    public SceneController_TWSH wash = null!;

    public DogTottle_TSG dogTottle = null!;

    /// <summary>Of the first only height and depth count: the dog comes in from the edge of the picture.⧉3</summary>
    public Transform dogSpawnPosition = null!;
    public Transform dogShakePosition = null!;
    public Transform dogExitPosition = null!;

    DelayedCall? timer;

    public event Action? OnTimerComplete;

    TrainMudController_TWSH Engine => wash.MudControllers[0];

    /// <summary>Starts, or starts again with a whole period.</summary>
    public void ResetTimer()
    {
        timer?.Cancel();
        timer = CallEvery(timeOutPeriod, () => OnTimerComplete?.Invoke());
    }

    /// <summary>Also sends a dog away that is here.</summary>
    public void Stop()
    {
        timer?.Cancel();
        dogTottle.StopTask();
    }

    /// <summary>It comes only to a clean engine, and not always.</summary>
    public void TryStartDogShake()
    {
        if (!wash.IsActiveScene || !Engine.IsClean || dogTottle.Object.IsActive || !Chance.Happens(dogSpawnChance)) return;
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
            // Also if the train leaves first, or it could never come again.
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
