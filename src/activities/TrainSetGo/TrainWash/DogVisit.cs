using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A muddy dog runs in, shakes itself beside the clean engine, and is off again.</summary>
sealed class DogVisit(SceneController_TWSH wash)
{
    const float dogSpawnChance = .15f, DogsMud = .5f;

    DogTottle_TSG Dog => wash.dogTottle;

    TrainMudController_TWSH Engine => wash.MudControllers[0];

    /// <summary>Now and then it comes, if the engine is clean. While the battery is charged, one thing is enough.</summary>
    public void TryStart()
    {
        if (!Engine.IsClean || Dog.Object.IsActive || wash.chargeStation.IsCharging || !Chance.Happens(dogSpawnChance)) return;
        Dog.ResetDirt();
        Dog.IsTouchable = false;
        Dog.Transform.Position = Camera.Of(wash).RightEdge(wash.dogSpawnPosition.Position, beyond: 1.5f);
        Dog.Object.IsActive = true;
        Dog.Do(Visit);
    }

    IEnumerator<Wait> Visit(Errand errand)
    {
        try
        {
            yield return errand.Idle();
            PlaySoundOnTransform(SFX.tsg_whitepug_messer, wash.Transform);
            yield return errand.Seek(wash.dogShakePosition, 1, doRun: true);
            yield return errand.TurnTo(Camera.Main!.Transform);
            if (wash.workerTottle.IsIdle) wash.workerTottle.Do(DogShakeTottleReaction);
            Engine.IncreaseDirtAmount(DogsMud);
            PlaySoundOnTransform(SFX.tsg_dog_shake, Dog.Transform);
            Dog.Shake(null);
            yield return errand.Seek(wash.dogExitPosition, 1, doRun: true);
        }
        finally
        {
            // Also if the train leaves first, or it could never come again.
            Dog.TrySetState(new IdleState());
            Dog.Object.IsActive = false;
        }
    }

    IEnumerator<Wait> DogShakeTottleReaction(Errand errand)
    {
        yield return errand.TurnTo(wash.dogShakePosition);
        errand.Figure.Freak();
        foreach (var tottle in wash.Present)
            if (tottle != errand.Figure) tottle.Fret();
        yield return errand.Seek(wash.brush.Transform, 1.5f, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(errand));
    }
}
