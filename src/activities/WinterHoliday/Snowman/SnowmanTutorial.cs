namespace Mobbi.WinterHoliday;

/// <summary>
/// Tutorial in which a child shows how to build a snowman. A snowball falls out of the menu. The child catches it, puts it on the
/// building and returns. During the tutorial, the child cannot be dragged and the vacuum cleaner does not work.
/// </summary>
sealed class SnowmanTutorial(SnowbuildingKid kid)
{
    /// <summary>Interval between attempts to start the tutorial while the child is busy, in seconds.</summary>
    const float RetryInterval = 2;

    /// <summary>Delay after the player has left before the snowman tutorial can start again, in seconds.</summary>
    const float RestartDelay = 6;

    /// <summary>Maximum number of bricks on the building with which the snowman tutorial can start again.</summary>
    const int MaxBricksForRestart = 3;

    Coroutine? restartTimeout;
    Coroutine? retry;

    // Snowball that the child carries to the snowman, or null.
    CarriedSnowball? carriedSnowball;

    /// <summary>Whether the snowman tutorial is complete or not necessary.</summary>
    public bool IsComplete { get; set; } = true;

    /// <summary>Whether the child is showing the tutorial.</summary>
    public bool IsUnderWay => !IsComplete && carriedSnowball is { IsPending: true };

    static BrickBuilding Building => BrickBuilding.Instance;

    bool IsMenuVisible => kid.brickUIElement.Require<UiRect>().IsFullyVisible(Camera.GetCameraOf(kid));

    /// <summary>Keeps the snowball in the child's hands. Called in each frame.</summary>
    public void MoveSnowballWithHands() => carriedSnowball?.MoveWithHands();

    /// <summary>Starts the tutorial as soon as the child is ready. Called when the player arrives.</summary>
    public void Start()
    {
        restartTimeout?.Stop();
        if (IsComplete || IsUnderWay) return;
        if (Building.InvitationToPlayComplete || !IsMenuVisible) Complete();
        else if (kid.IsReady) kid.StartTask(BringSnowball);
        else kid.After(ref retry, RetryInterval, Start);
    }

    IEnumerator<Wait> BringSnowball(CharacterTask task)
    {
        const float DropDelay = .8f;
        const float CatchPause = .45f;
        const float PutDownPause = 1;
        var home = kid.Transform.Position;
        yield return Wait.Seconds(DropDelay);
        if (kid.brickUIElement.ItemDrop() is not { } snowball)
        {
            Complete();
            yield break;
        }
        var carried = new CarriedSnowball(kid, snowball);
        carriedSnowball = carried;
        yield return Wait.For(carried.Fetch(home));
        yield return Wait.Seconds(CatchPause);
        yield return Wait.For(carried.CarryToBuilding(home));
        Complete();
        yield return Wait.Seconds(PutDownPause);
        yield return task.GoTo(home, speed: 1);
        kid.PlayOnce(kid.jumpClip);
        kid.TurnToCamera();
    }

    void Complete()
    {
        Building.InvitationToPlayComplete = true;
        IsComplete = true;
    }

    /// <summary>
    /// Ends the tutorial and drops the snowball. The tutorial can start again when the player returns. Called when the player leaves.
    /// </summary>
    public void Interrupt()
    {
        retry?.Stop();
        carriedSnowball?.Drop();
        carriedSnowball = null;
        if (!IsComplete) Building.InvitationToPlayComplete = false;
        kid.After(ref restartTimeout, RestartDelay, AllowRestartIfAbandoned);
    }

    /// <summary>Lets the tutorial start again if the player has not returned and there are few bricks.</summary>
    void AllowRestartIfAbandoned()
    {
        // A child on top of the building cannot come down for the tutorial.
        bool isOnBuilding = kid.SnapPeg is not null;
        if (SnowbuildingKid.IsActiveScene || isOnBuilding || Building.AnchoredKiroBricks.Count > MaxBricksForRestart) return;
        Building.InvitationToPlayComplete = false;
        IsComplete = false;
    }
}
