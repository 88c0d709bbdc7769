namespace Mobbi.WinterHoliday;

/// <summary>Departure of a kid who has received a present from Santa.</summary>
sealed class GrottoDeparture(QueueingHuman kid)
{
    /// <summary>Z coordinate of the exit point for departing kids, towards the camera and out of view.</summary>
    const float ExitZ = -12;

    /// <summary>Horizontal distance from the queue to the exit point on its left, in units. Every second kid leaves that way.</summary>
    const float ExitOffsetX = 6;

    // Walking speed until the child stops to show its present, in units per second.
    const float WalkSpeed = 3;

    // Walking speed after the child has shown its present, in units per second.
    const float ExitSpeed = 2;

    // Offset from the left edge of the screen to the point at which the child is removed.
    static readonly Vector3 exitOffset = new(-2, 0, -10);

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>
    /// Task coroutine in which the kid shows the present to the player, makes room for the next kid and walks off-screen.
    /// </summary>
    public IEnumerator<Wait> Leave(CharacterTask task)
    {
        Grotto.SwitchExit();
        bool leavesOnLeft = Grotto.IsExitOnLeft;
        yield return Wait.For(kid.WaitUntilLifted());
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        yield return task.GoTo(FindStopOnExitPath(leavesOnLeft), speed: WalkSpeed);
        Queue.RemoveQueueingHuman(kid);
        yield return Wait.For(kid.TurnWithSteps(-Vector3.UnitZ, kid.walkMaxSpeed));
        kid.SetTriggerBriefly("CatReunite", resetAfter: .3f);
        kid.PlayOnce(GameRandom.Pick(kid.happyClips));
        yield return Wait.Seconds(.5f);
        while (!kid.animator.IsInState(GrottoPerson.HoldingState)) yield return Wait.NextFrame;
        if (Queue.QueueingHumans.Count < Queue.maxQueueLength) Grotto.SpawnNewKid();
        kid.Motions.GoTo(Animal.ScreenLeftPosition(kid.Transform) + exitOffset, speed: ExitSpeed);
        while (kid.IsVisible && kid.Motions.IsMoving) yield return Wait.NextFrame;
        kid.Object.Destroy();
    }

    // Returns the point on the way out at which the child stops to show its present to the player.
    Vector3 FindStopOnExitPath(bool leavesOnLeft)
    {
        Vector3 from = kid.Transform.Position;
        Vector3 queue = Queue.Transform.Position;
        Vector3 exit = new(leavesOnLeft ? queue.X - ExitOffsetX : queue.X, 0, ExitZ);
        float stopProgress = Math.Clamp((from.Z - kid.zPos) / (from.Z - ExitZ), 0, 1);
        return Vector3.Lerp(from, exit, stopProgress);
    }
}
