namespace Mobbi.NumberTrain;

/// <summary>
/// Station where the player builds on the train. As long as there are few bricks on the train, a rider demonstrates how to build.
/// </summary>
public sealed class BuildingStation : TrainStation
{
    /// <summary>Number of bricks on the train, including its own, from which no demonstration is needed.</summary>
    const int TutorialBrickLimit = 5;

    /// <summary>Row length, in bricks, that makes <see cref="TrainStation.AdjustCamera"/> show the whole train.</summary>
    const int ViewRowLength = 6;

    /// <summary>Time that a rider must be idle before demonstrating how to build, in seconds.</summary>
    const float RequiredIdleSeconds = .5f;

    static readonly WorldSingleton<BuildingStation> instances = new();

    /// <summary>Brick menu button that the demonstrating rider takes a brick from.</summary>
    public BrickUIElement tutorialBrickUIElement = null!;

    /// <summary>Coroutine that waits for an idle rider to demonstrate how to build. Null before the first demonstration.</summary>
    Coroutine? tutorial;

    public static BuildingStation Instance => instances.Current!;

    /// <summary>
    /// Whether the demonstration is no longer needed, because there are already enough bricks on the train or the player has attached one.
    /// </summary>
    public bool TutorialShown { get; private set; }

    protected override bool KeepsBuiltBricks => true;

    /// <summary>Marks the demonstration as no longer needed. Called when a brick has been attached to the train.</summary>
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
