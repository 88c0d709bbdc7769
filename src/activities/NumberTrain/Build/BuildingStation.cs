namespace Mobbi.NumberTrain;

/// <summary>
/// Component for the station at which the player builds on the train. While there are few bricks on the train, a rider demonstrates how to
/// build.
/// </summary>
public sealed class BuildingStation : TrainStation
{
    /// <summary>
    /// Number of bricks on the train at or above which riders do not demonstrate how to build. Includes the bricks of the train itself.
    /// </summary>
    const int TutorialBrickLimit = 5;

    /// <summary>Row length for <see cref="TrainStation.AdjustCamera"/> at which the camera shows the whole train, in bricks.</summary>
    const int ViewRowLength = 6;

    /// <summary>Time that a rider must have been idle before the demonstration, in seconds.</summary>
    const float RequiredIdleSeconds = .5f;

    static readonly WorldSingleton<BuildingStation> instances = new();

    /// <summary>Button of the brick menu from which the rider takes a brick.</summary>
    public BrickUIElement tutorialBrickUIElement = null!;

    /// <summary>Coroutine that waits for an idle rider to demonstrate how to build, or null.</summary>
    Coroutine? tutorial;

    public static BuildingStation Instance => instances.Current!;

    /// <summary>Whether the player has attached a brick, so that the demonstration is no longer needed.</summary>
    public bool TutorialShown { get; private set; }

    protected override bool KeepsBuiltBricks => true;

    /// <summary>Ends the demonstration of how to build. Called when the player has attached a brick to the train.</summary>
    public void KiroBrickAnchored() => TutorialShown = true;

    public override void ResetStation()
    {
        base.ResetStation();
        TutorialShown = false;
    }

    public override void ResetTrain()
    {
        MakeCatLeaveBricks();
        base.ResetTrain();
        Building.AnchorTrain();
        foreach (var kid in Train.trainKids)
        {
            if (!kid.IsConnectedToTrain()) kid.Hide();
        }
        if (Train.trainCat.AliveOrNull() is { } cat && !cat.IsConnectedToTrain()) cat.AppearAtStation(this);
        for (int i = 0; i < Train.carriages.Length; i++) Train.carriages[i].SetColours(i);
    }

    public override void TrainArrived()
    {
        base.TrainArrived();
        AdjustCamera(ViewRowLength);
        Building.UpdateAllWorldOutilnes();
        Building.UpdateHumanPegsAvailability();
        if (Building.AnchoredKiroBricks.Count >= TutorialBrickLimit) TutorialShown = true;
        else if (!TutorialShown) Restart(ref tutorial, ShowTutorialWhenAppropriate());
    }

    public override void TrainDeparted()
    {
        MakeCatLeaveBricks();
        base.TrainDeparted();
        Building.ForcePointerUpForAll();
        tutorial?.Stop();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    static void MakeCatLeaveBricks()
    {
        if (Train.IsCatOnBrickOnTrain<KiroBrick>()) Train.trainCat?.JumpOffTrain();
    }

    // Coroutine that makes the first rider who has been idle for a moment demonstrate how to build.
    IEnumerator<Wait> ShowTutorialWhenAppropriate()
    {
        float[] idleSeconds = new float[Train.trainKids.Length];
        while (true)
        {
            for (int i = 0; i < idleSeconds.Length; i++)
            {
                var kid = Train.trainKids[i];
                idleSeconds[i] = IsFree(kid) ? idleSeconds[i] + Time.Delta : 0;
                if (idleSeconds[i] <= RequiredIdleSeconds) continue;
                kid.BuildingDemonstration.Start(tutorialBrickUIElement);
                yield break;
            }
            yield return Wait.NextFrame;
        }
    }

    static bool IsFree(TrainKid kid) =>
        kid is { IsVisible: true, SnapPeg: null, IsInAir: false, IsDragged: false, IsBusy: false } && kid.IsIdle();
}
