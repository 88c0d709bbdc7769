namespace Mobbi.NumberTrain;

/// <summary>Here the child builds on the train. As long as little stands there, a rider shows how that goes.</summary>
public sealed class BuildingStation : TrainStation
{
    /// <summary>With this many bricks, the train's own among them, nobody needs to be shown anything.</summary>
    const int TutorialBrickLimit = 5;

    /// <summary>All of the train is seen as for a row of this many.</summary>
    const int ViewRowLength = 6;

    /// <summary>Seconds for which a rider must have nothing to do.</summary>
    const float Idle = .5f;

    static readonly WorldSingleton<BuildingStation> instances = new();

    /// <summary>The button of the menu from which the rider takes his brick.</summary>
    public BrickUIElement tutorialBrickUIElement = null!;

    Coroutine? tutorial;

    public static BuildingStation Instance => instances.Current!;

    public bool TutorialShown { get; private set; }

    /// <summary>The child has built something.</summary>
    public void KiroBrickAnchored() => TutorialShown = true;

    public override void ResetStation()
    {
        base.ResetStation();
        TutorialShown = false;
    }

    public override void ResetTrain()
    {
        if (Train.IsCatOnBrickOnTrain<KiroBrick>()) Train.trainCat?.JumpOffTrain();
        base.ResetTrain();
        Building.AnchorTrain();
        foreach (var kid in Train.trainKids)
            if (!kid.IsConnectedToTrain()) kid.Hide();
        if (Train.trainCat.OrNull() is { } cat && !cat.IsConnectedToTrain()) cat.AppearAtStation(this);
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
        if (Train.IsCatOnBrickOnTrain<KiroBrick>()) Train.trainCat?.JumpOffTrain();
        base.TrainDeparted();
        Building.ForcePointerUpForAll();
        tutorial?.Stop();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    IEnumerator<Wait> ShowTutorialWhenAppropriate()
    {
        float[] idle = new float[Train.trainKids.Length];
        while (true)
        {
            for (int i = 0; i < idle.Length; i++)
            {
                var kid = Train.trainKids[i];
                bool hasTime = kid is { IsVisible: true, SnapPeg: null, IsInAir: false, IsDragged: false, IsBusy: false } && kid.IsIdle();
                idle[i] = hasTime ? idle[i] + Time.Delta : 0;
                if (idle[i] <= Idle) continue;
                kid.Tasks.TutorialBrickBuilding(tutorialBrickUIElement);
                yield break;
            }
            yield return Wait.Frame;
        }
    }
}
