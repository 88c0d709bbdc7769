namespace Mobbi.WinterHoliday;

/// <summary>
/// Tutorial in which a kid shows how to build a snowman. The kid catches a snowball that falls out of the menu, puts it on the building and
/// returns. Meanwhile, the kid cannot be dragged and the vacuum cleaner does not work.
/// </summary>
sealed class SnowmanTutorial(SnowbuildingKid kid)
{
    /// <summary>Interval between attempts to start the tutorial while the kid is busy, in seconds.</summary>
    const float RetryInterval = 2;

    /// <summary>Delay before the snowman tutorial can restart after the player has left, in seconds.</summary>
    const float RestartDelay = 6;

    /// <summary>Maximum number of bricks on the building for the snowman tutorial to restart.</summary>
    const int MaxBricksForRestart = 3;

    Coroutine? restartTimeout;
    Coroutine? retry;

    // Snowball that the child carries to the snowman, or null.
    CarriedSnowball? carriedSnowball;

    // Latest snowball that has fallen out of the menu for the tutorial, or null.
    KiroBrick? tutorialSnowball;

    // Position of the child before the tutorial, to which it returns afterwards.
    Vector3 home;

    /// <summary>Whether the snowman tutorial is complete or not needed.</summary>
    public bool IsComplete { get; set; } = true;

    /// <summary>Whether the kid is currently showing the tutorial.</summary>
    public bool IsUnderWay => !IsComplete && carriedSnowball is { IsPending: true };

    static BrickBuilding Building => BrickBuilding.Instance;

    bool IsMenuVisible => kid.brickUIElement.Require<UiRect>().IsFullyVisible(Camera.GetCameraOf(kid));

    /// <summary>Keeps the snowball in the kid's hands. Called every frame.</summary>
    public void MoveSnowballWithHands() => carriedSnowball?.MoveWithHands();

    /// <summary>Starts the tutorial as soon as the kid is ready. Called when the player arrives.</summary>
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
        yield return Wait.Seconds(DropDelay);
        // If the player left during the tutorial, the child picks up the snowball from the last visit, unless it has rolled out of view.
        bool isLeftOver = tutorialSnowball.AliveOrNull() is { IsClicked: false, IsDragged: false };
        if (!isLeftOver) home = kid.Transform.Position;
        bool isInView = isLeftOver && Camera.GetCameraOf(kid).IsInView(tutorialSnowball!.Transform.Position);
        if (!isInView) tutorialSnowball = kid.brickUIElement.ItemDrop();
        if (tutorialSnowball is not { } snowball)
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
    /// Ends the tutorial and drops the snowball when the player leaves. The tutorial can start again when the player returns.
    /// </summary>
    public void Interrupt()
    {
        retry?.Stop();
        carriedSnowball?.Drop();
        carriedSnowball = null;
        if (!IsComplete) Building.InvitationToPlayComplete = false;
        kid.After(ref restartTimeout, RestartDelay, AllowRestartIfAbandoned);
    }

    /// <summary>Allows the tutorial to restart if the player has not returned and there are few bricks on the building.</summary>
    void AllowRestartIfAbandoned()
    {
        // A child on top of the building cannot come down for the tutorial.
        bool isOnBuilding = kid.SnapPeg is not null;
        if (SnowbuildingKid.IsActiveScene || isOnBuilding || Building.AnchoredKiroBricks.Count > MaxBricksForRestart) return;
        Building.InvitationToPlayComplete = false;
        IsComplete = false;
    }
}
