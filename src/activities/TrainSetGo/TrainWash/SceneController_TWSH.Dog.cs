using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// The dog who cannot bear a clean engine.
public partial class SceneController_TWSH
{
    const float dogSpawnChance = .15f, DogsMud = .5f;

    /// <summary>Now and then it comes, if the engine is clean.</summary>
    public void TryStartDogShake()
    {
        if (!MainScene.IsInTrainStation(this) || !mudControllers[0].IsClean || dogTottle.Object.IsActive) return;
        if (!Chance.Happens(dogSpawnChance)) return;
        dogTottle.ResetDirt();
        dogTottle.IsTouchable = false;
        dogTottle.Transform.Position = Camera.Of(this).RightEdge(dogSpawnPosition.Position, beyond: 1.5f);
        dogTottle.Object.IsActive = true;
        dogTottle.Do(Visit);
    }

    IEnumerator<Wait> Visit(Errand errand)
    {
        try
        {
            yield return errand.Idle();
            PlaySoundOnTransform(SFX.tsg_whitepug_messer, Transform);
            yield return errand.Seek(dogShakePosition, 1, doRun: true);
            yield return errand.TurnTo(Viewer);
            if (workerTottle.IsIdle) workerTottle.Do(DogShakeTottleReaction);
            mudControllers[0].IncreaseDirtAmount(DogsMud);
            PlaySoundOnTransform(SFX.tsg_dog_shake, dogTottle.Transform);
            dogTottle.Shake(null);
            yield return errand.Seek(dogExitPosition, 1, doRun: true);
        }
        finally
        {
            // Also if the train leaves first, or it could never come again.
            dogTottle.TrySetState(new IdleState());
            dogTottle.Object.IsActive = false;
        }
    }

    IEnumerator<Wait> DogShakeTottleReaction(Errand errand)
    {
        yield return errand.TurnTo(dogShakePosition);
        workerTottle.Freak();
        FretAllButTheWorker();
        yield return errand.Seek(brush.Transform, 1.5f, doRun: true);
        yield return errand.TurnTo(Viewer);
        workerTottle.WaveAt(Viewer);
    }
}
