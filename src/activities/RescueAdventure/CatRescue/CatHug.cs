namespace Mobbi.RescueAdventure;

/// <summary>
/// Reunion hug between the kid and the rescued cat. The kid then puts the cat down, and the dog chases it up the tree again.
/// </summary>
sealed class CatHug(CatRescueKid kid, KidMovement movement)
{
    /// <summary>Duration of the hug, in seconds.</summary>
    const float HugTime = 2.8f;

    Coroutine? hug;

    CatRescueCat Cat => kid.cat;

    /// <summary>Makes the kid catch the jumping cat and hug it while the camera zooms in.</summary>
    /// <param name="jumpDuration">Time until the cat lands in the kid's arms, in seconds.</param>
    public void Begin(float jumpDuration)
    {
        if (CatRescueGameController.Instance.IsActiveScene) ZoomIn();
        kid.Restart(ref hug, HugAndPutDown(jumpDuration));
    }

    public void Stop()
    {
        hug?.Stop();
        kid.animator.SetBool("isHugging", false);
    }

    void ZoomIn() => CameraEffects.Instance.AliveOrNull()?.ZoomFocus(kid.cameraZoomPos.Position, distance: 6, duration: 5,
        smoothTime: 2.5f, resetSmoothTime: 1);

    IEnumerator<Wait> HugAndPutDown(float jumpDuration)
    {
        movement.TurnToViewer();
        kid.animator.SetBool("isHugging", true);
        yield return Wait.Seconds(jumpDuration);
        while (Cat.IsMoving) yield return Wait.NextFrame;
        Cat.Transform.Parent = kid.catParent;
        Cat.Transform.SetPose(kid.catParent.Position, kid.catParent.Rotation);
        kid.PlayOnce(kid.reuniteClip);
        kid.ExpressionChange(HumanExpression.InLove, HugTime);
        yield return Wait.Seconds(HugTime);
        CatPutDown();
    }

    void CatPutDown()
    {
        kid.animator.SetBool("isHugging", false);
        Cat.Transform.Parent = null;
        Cat.Transform.SetPose(Cat.Transform.Position with { Y = kid.floorLevel }, Angle.LookRotation(Vector3.UnitX));
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        kid.LookAround();
        kid.dog.ChaseCatUpTheTree(isGreeting: false);
    }
}
