namespace Mobbi.WorldAnimals;

/// <summary>Comes up near the boat now and then while the diver is below, and startles the fisherman.</summary>
public sealed class CameoCroc : Crocodile
{
    /// <summary>Between these distances from the fisherman.⧉2</summary>
    const float MinDistance = 4;
    const float MaxDistance = 5;

    /// <summary>No nearer to the log than this.</summary>
    const float MinLogDistance = 1;

    /// <summary>With each time that it stays below, it is likelier to come.</summary>
    const float ChanceIncrease = .05f;

    Coroutine? boredom;
    float originalY;
    float originalChanceOfAppearance;

    public TransitionData transitionData = null!;

    /// <summary>Seconds from one time that it may come to the next.</summary>
    public float appearanceTime = 2;

    public float chanceOfAppearance = 1;
    public Human fisherman = null!;
    public Diver diver = null!;
    public Transform log = null!;

    public bool IsVisible { get; private set; }

    public bool IsThisScene() => transitionData.IsActiveScene;

    public void CheckForAppearance()
    {
        if (IsVisible || !diver.IsUnderWater || !IsThisScene()) return;
        if (Chance.Value > chanceOfAppearance)
        {
            chanceOfAppearance += ChanceIncrease;
            return;
        }
        chanceOfAppearance = originalChanceOfAppearance;
        var man = fisherman.Transform.Position;
        var position = BoatAndFisherman.Instance!.RandomPointNearBoat(
            point => point.GroundDistanceTo(man) < MinDistance || point.GroundDistanceTo(log.Position) < MinLogDistance, MaxDistance);
        Transform.Position = position with { Y = originalY };
        Transform.Rotation = Angle.LookRotation((man - position) with { Y = 0 });
        ShowCroc();
    }

    public void ShowCroc()
    {
        IsVisible = true;
        // This near to somebody who has a bite, the camera would show it below a button.
        CameraEffects.Instance.OrNull()?.ResetCamera(1);
        fisherman.SetTemporaryObjectOfInterest(Transform, 3, true);
        After(ref boredom, Chance.Range(10, 20f), OnClick);
        AnimatePeekTo(1);
    }

    public override void OnClick()
    {
        base.OnClick();
        boredom?.Stop();
        BoatAndFisherman.Instance?.SurprisedReactionAndResetCatch();
        After(splashDelay, () => IsVisible = false);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        originalY = Transform.Position.Y;
        originalChanceOfAppearance = chanceOfAppearance;
        CallEvery(appearanceTime, CheckForAppearance);
    }
}
