namespace Mobbi.DoctorDoctor;

/// <summary>Teddy bear that the patient catches at the end of the check-up and takes home.</summary>
sealed class TeddyBearGift(CheckupSceneController room)
{
    /// <summary>Coroutine that drops a teddy bear into the patient's arms, and then sends the family home.</summary>
    public IEnumerator<Wait> GiveAndLeave(CheckupTottle child, CheckupParent parent)
    {
        yield return Wait.Until(() => child.IsIdle);
        var inFrontOfChild = child.Transform.Position.Add(z: -.75f);
        var dropPosition = Camera.GetCameraOf(room).GetTopEdge(inFrontOfChild, distance: 1);
        var catchPosition = inFrontOfChild with { Y = child.teddyBearHoldPoint.Transform.Position.Y };
        var bear = CreateTeddyBear(dropPosition);
        child.CatchState();
        yield return Wait.Over(.6f, t => bear.Transform.Position = Blend.Lerp(dropPosition, catchPosition, t));
        child.CatchTeddyBear(bear);
        child.WhenIdle(() =>
        {
            child.ExitScene(room.screenRightPosition);
            parent.ExitScene();
        });
        yield return Wait.Seconds(2.5f);
    }

    BaseProp CreateTeddyBear(Vector3 position)
    {
        var rotation = Angle.Euler(new Vector3(28.5f, 4.2f, -18.8f));
        var bear = room.teddyBear.Object.Copy(position: position, rotation: rotation, isActive: true).Require<BaseProp>();
        bear.IsTouchable = false;
        return bear;
    }
}
