using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Task for the passenger at the railway station: fetches a new luggage tower and puts it down on the platform.</summary>
sealed class TowerDelivery(PropTowerController tower, LuggageTower luggage, LuggageSway sway)
{
    // Height and duration of the arc in which the tower moves from the passenger's arms to the ground.
    const float DropHeight = 2;
    const float DropSeconds = .4f;

    const float ArrivalDistance = .5f;

    // Duration of the strained expression on the face of the passenger who carries the tower, in seconds.
    const float StrainedSeconds = 4;

    // Delay before the passenger sets off, in seconds.
    const float StartDelay = .5f;

    TSG_Tottle Passenger => tower.passenger;

    /// <summary>Coroutine that makes the passenger bring a luggage tower and then turn to the player.</summary>
    public IEnumerator<Wait> SpawnPropTowerSequence(FigureTask task)
    {
        if (tower.propPrefabs.Count == 0)
        {
            Log.Error("No prop prefabs assigned.");
            yield break;
        }
        tower.HandleTowerStarted();
        try
        {
            Passenger.IsTouchable = false;
            yield return Wait.Seconds(StartDelay);
            if (Passenger.IsAttached) yield return Passenger.JumpToPlatform(task);
            // The end of the jump makes the passenger touchable again.
            Passenger.IsTouchable = false;
            yield return task.Seek(tower.spawnPoint, ArrivalDistance);
            LiftTower();
            yield return task.Seek(tower.tottleTargetPoint, ArrivalDistance);
            yield return Wait.For(LowerToGround(luggage.Pieces[0]));
            tower.HandleTowerDropped();
            StartSwaying();
        }
        finally
        {
            Passenger.IsTouchable = true;
            Passenger.IsDraggable = true;
        }
        Passenger.Require<FigureSounds>().PlayUtterance("relief");
        Passenger.TurnTo(Camera.GetCameraOf(tower).Transform);
    }

    // Puts a new luggage tower into the arms of the passenger.
    void LiftTower()
    {
        tower.station.newspaper.TakeFrom(Passenger);
        luggage.BuildOn(Passenger.LuggageHoldPoint!);
        PlaySoundOnTransform(SFX.tsg_conductor_whistle, Passenger.Transform);
        Passenger.PushExpression(HumanExpression.ScaredNervous, StrainedSeconds, overwritePreviousExpressions: true);
    }

    Tweener LowerToGround(WobblingTowerProp lowest)
    {
        lowest.Detach();
        lowest.Transform.RotateLocalTo(new Vector3(0, PropTowerController.GroundYaw, 0), DropSeconds);
        PlaySoundOnTransform(SFX.rem_brick_drop, lowest.Transform);
        tower.worker.Greet();
        return lowest.Transform.JumpTo(tower.dropPoint.Position, DropHeight, DropSeconds);
    }

    void StartSwaying()
    {
        foreach (var piece in luggage.Pieces)
        {
            piece.IsTouchable = true;
            piece.RunCoroutine(sway.WobblePropCoroutine(piece));
        }
    }
}
