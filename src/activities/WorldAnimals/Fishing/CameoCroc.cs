namespace Mobbi.WorldAnimals;

/// <summary>Crocodile that sometimes surfaces near the boat while the diver is under water, and startles the fisherman.</summary>
public sealed class CameoCroc : Crocodile
{
    /// <summary>Minimum distance between the surfacing crocodile and the fisherman, in units.</summary>
    const float MinDistance = 4;

    /// <summary>Maximum distance between the surfacing crocodile and the boat, in units.</summary>
    const float MaxDistance = 5;

    /// <summary>Minimum distance between the surfacing crocodile and the floating log, in units.</summary>
    const float MinLogDistance = 1;

    /// <summary>Increase in the probability of an appearance after each interval without one.</summary>
    const float ChanceIncrease = .05f;

    public TransitionData transitionData = null!;

    /// <summary>Interval between chances for the crocodile to surface, in seconds.</summary>
    public float appearanceTime = 2;

    /// <summary>Probability that the crocodile surfaces after each <see cref="appearanceTime"/>, from 0 to 1.</summary>
    public float chanceOfAppearance = 1;

    public Human fisherman = null!;
    public Diver diver = null!;
    public Transform log = null!;

    Coroutine? divingDelay;
    float originalY;
    float originalChanceOfAppearance;

    public bool IsVisible { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        originalY = Transform.Position.Y;
        originalChanceOfAppearance = chanceOfAppearance;
        CallEvery(appearanceTime, CheckForAppearance);
    }

    public void CheckForAppearance()
    {
        if (IsVisible || !diver.IsUnderWater || !IsThisScene()) return;
        if (GameRandom.NextValue > chanceOfAppearance)
        {
            chanceOfAppearance += ChanceIncrease;
            return;
        }
        chanceOfAppearance = originalChanceOfAppearance;
        MoveNearFisherman();
        ShowCroc();
    }

    void MoveNearFisherman()
    {
        var fishermanPosition = fisherman.Transform.Position;
        var position = BoatAndFisherman.Instance!.Surroundings.PickPosition(IsTooClose, MaxDistance);
        Transform.Position = position with { Y = originalY };
        Transform.Rotation = Angle.LookRotation((fishermanPosition - position) with { Y = 0 });

        bool IsTooClose(Vector3 point) =>
            point.GroundDistanceTo(fishermanPosition) < MinDistance || point.GroundDistanceTo(log.Position) < MinLogDistance;
    }

    public bool IsThisScene() => transitionData.IsActiveScene;

    public void ShowCroc()
    {
        IsVisible = true;
        // Resets the camera, because a button could cover the crocodile while the camera is close to the fisherman.
        CameraEffects.Instance.AliveOrNull()?.ResetCamera(1);
        fisherman.SetTemporaryObjectOfInterest(Transform, timeOut: 3, overrideCurrent: true);
        After(ref divingDelay, GameRandom.Range(10, 20f), DiveAndStartleFisherman);
        AnimatePeekTo(1);
    }

    public override void OnClick() => DiveAndStartleFisherman();

    void DiveAndStartleFisherman()
    {
        SnapAndDive();
        divingDelay?.Stop();
        BoatAndFisherman.Instance?.SurprisedReactionAndResetCatch();
        After(splashDelay, () => IsVisible = false);
    }
}
