using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>Lets the campers out of the car, one per touch on the car.</summary>
sealed class CarExit(StopForTheNightSceneController camp)
{
    /// <summary>Duration of a camper's jump out of the car, in seconds.</summary>
    const float JumpTime = .5f;

    Transform ViewCamera => Camera.GetCameraOf(camp).Transform;

    /// <summary>Makes the next camper get out of the car. Called when the player touches the car.</summary>
    public void HandleCarTouch(ITouchable touchable)
    {
        if (!camp.car.HasEnteredScene) return;
        if (camp.dulva.IsInCar) camp.dulva.StartTask(GetDulvaOut);
        else if (camp.lorvo.IsInCar) camp.lorvo.StartTask(BringGuitar);
    }

    IEnumerator<Wait> GetDulvaOut(FigureTask task)
    {
        yield return task.HopTo(() => camp.dulvaReachPoint, JumpTime);
        EnableCamper(camp.dulva);
        yield return task.TurnTo(ViewCamera);
    }

    /// <summary>Coroutine that makes the camper Lorvo carry the guitar to its place. Afterwards, the campers can play it.</summary>
    IEnumerator<Wait> BringGuitar(FigureTask task)
    {
        var lorvo = camp.lorvo;
        var guitar = camp.guitar;
        guitar.IsTouchable = false;
        lorvo.IsTouchable = false;
        try
        {
            yield return task.HopTo(() => camp.lorvoReachPoint, JumpTime);
            camp.PlaySoundOnTransform(SFX.or_uke_on_touch, guitar.Transform);
            guitar.Detach();
            guitar.AttachToPoint(lorvo.GetHoldPoint(guitar));
            yield return Wait.Seconds(1);
            yield return task.Seek(guitar.GroundAttachPoint.Transform, stoppingDistance: .7f);
        }
        finally
        {
            guitar.IsTouchable = true;
            lorvo.IsTouchable = true;
            // Puts down the guitar even if the task was interrupted, unless the player has left the camp.
            bool canPlay = camp.IsAlive() && !lorvo.IsInCar && camp.IsActiveScene;
            if (canPlay) PutGuitarDown();
        }
        yield return task.TurnTo(ViewCamera);
        camp.ResetTimeout();
    }

    void PutGuitarDown()
    {
        var guitar = camp.guitar;
        guitar.Detach();
        guitar.GroundAttachPoint.Attach(guitar);
        guitar.Object.GetOrAdd<Guitar>();
        EnableCamper(camp.lorvo);
    }

    // Makes a camper who has left the car respond to touches, and able to hold props.
    void EnableCamper(StopForTheNightTottle camper)
    {
        camper.Require<MobbiTouchInput>().IsEnabled = true;
        foreach (var item in camp.items.Append(camp.guitar))
        {
            bool canBeHeld = item.PropName is not (SFTNPropName.Bed or SFTNPropName.Stool);
            if (canBeHeld) item.AddAttachPoint(camper.GetHoldPoint(item));
        }
    }
}
