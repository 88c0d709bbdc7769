using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// Watering can that waters the strawberry plant below its spout. Tapping a plant waters it for one growth stage, and tapping the can
/// waters the first plant that is not fully grown.
/// </summary>
public sealed class WateringCan : Component
{
    // Interval at which the dragged watering can checks for a plant below its spout, in seconds.
    const float PlantCheckInterval = .2f;

    public float floorLevel;
    public ParticleSystem waterParticles = null!;

    /// <summary>Transform at the tip of the spout.</summary>
    public Transform wateringReferencePoint = null!;

    public StrawberryPlant[] strawberryPlants = [];

    DraggableItem draggableItem = null!;
    Animator animator = null!;
    Vector3 basePosition;
    Vector3 baseScale;
    Tweener? flight;
    StrawberryPlant? wateredPlant;
    double nextWateringCheckTime;

    /// <summary>Whether the watering can is off the ground, because it is being dragged or is hovering over a plant.</summary>
    public bool IsFloating { get; private set; }

    public bool IsPouring => wateredPlant is not null;

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    protected override void OnCreated()
    {
        draggableItem = this.Require<DraggableItem>();
        animator = this.Require<Animator>();
        basePosition = Transform.Position;
        baseScale = Transform.LocalScale;
        foreach (var plant in strawberryPlants)
        {
            plant.OnTap += HandlePlantTap;
            plant.FinishedGrowing += HandlePlantStageFinished;
        }

        Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        if (wateredPlant is { IsFullyGrown: true }) StopWatering();
        wateredPlant?.TriggerNextStage();
    }

    /// <summary>Makes the watering can fly in. If it is already there, it only wobbles.</summary>
    public void Spawn()
    {
        if (Object.IsActive)
        {
            Wobble();
            return;
        }

        Object.IsActive = true;
        Transform.Position = basePosition.Add(y: 1.25f);
        Transform.LocalScale = default;
        Transform.ScaleTo(baseScale, seconds: .65f).WithEase(Ease.InOutSine);
        ReturnToBasePosition(speed: 2);
        Controller.PlaySFX(AudioId.wateringcan_pickUp);
        Controller.HandleInteraction();
    }

    public void Wobble()
    {
        if (!Object.IsActive) return;
        Controller.PlaySFX(AudioId.wateringcan_pickUp);
        Controller.PlaySFX(AudioId.prompt);
        animator.SetTrigger("Wobble");
    }

    public void HandleTap(PointerEvent pointer)
    {
        if (Array.Find(strawberryPlants, plant => !plant.IsFullyGrown) is not { } thirsty) return;
        if (IsFloating && thirsty == FindClosestPlant()) SetWateredPlant(thirsty);
        else HoverTo(thirsty);
    }

    void HandlePlantTap(StrawberryPlant plant)
    {
        if (!Object.IsActive || plant.IsFullyGrown || draggableItem.IsDragging) return;
        // A can that is already in the air starts to pour during the flight.
        if (IsFloating) SetWateredPlant(plant);
        HoverTo(plant);
    }

    void HoverTo(StrawberryPlant plant)
    {
        animator.SetTrigger("StopWobble");
        if (!IsFloating) Controller.PlaySFX(AudioId.wateringcan_pickUp);
        IsFloating = true;
        flight?.Kill();
        if (IsAt(plant.wateringSpot)) SetWateredPlant(plant);
        else flight = Transform.MoveTo(plant.wateringSpot.Position, seconds: .5f).WhenDone(() => SetWateredPlant(plant));
    }

    bool IsAt(Transform spot)
    {
        const float SquaredTolerance = .001f;
        return Vector3.DistanceSquared(Transform.Position, spot.Position) < SquaredTolerance;
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        Controller.PlaySFX(AudioId.wateringcan_pickUp);
        flight?.Kill();
        IsFloating = true;
        animator.SetTrigger("StopWobble");
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        Transform.SetPose(position.With(y: MathF.Max(position.Y, floorLevel)), rotation);
        if (Time.Now < nextWateringCheckTime) return;
        nextWateringCheckTime = Time.Now + PlantCheckInterval;
        Controller.HandleInteraction();
        SetWateredPlant(FindClosestPlant());
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        ReturnToBasePosition(speed: 6);
        IsFloating = false;
        StopWatering();
        Controller.HandleInteraction();
    }

    void ReturnToBasePosition(float speed)
    {
        flight?.Kill();
        float seconds = Vector3.Distance(Transform.Position, basePosition) / speed;
        flight = Transform.MoveTo(basePosition, seconds).WithEase(Ease.InOutSine);
    }

    StrawberryPlant? FindClosestPlant()
    {
        var spout = wateringReferencePoint.Position;
        return strawberryPlants.Where(plant => !plant.IsFullyGrown && plant.IsUnder(spout))
            .MinBy(plant => (plant.Transform.Position - spout).With(z: 0).LengthSquared());
    }

    void SetWateredPlant(StrawberryPlant? plant)
    {
        bool wasPouring = IsPouring;
        wateredPlant = plant;
        if (IsPouring == wasPouring) return;

        animator.SetBool("IsPouring", IsPouring);
        if (IsPouring)
        {
            waterParticles.Play();
            Controller.PlaySFX(AudioId.wateringcan_loop);
        }
        else
        {
            waterParticles.Stop();
            Controller.StopSFX(AudioId.wateringcan_loop);
        }
    }

    void StopWatering() => SetWateredPlant(null);

    // Stops the watering, unless the player is dragging the watering can. Called when the plant has finished a growth stage.
    void HandlePlantStageFinished(StrawberryPlant plant)
    {
        if (plant == wateredPlant && !draggableItem.IsDragging) StopWatering();
    }

    /// <summary>Cancels the watering can's drag or flight, and stops it where it is.</summary>
    public void CancelActions()
    {
        draggableItem.CancelDrag();
        IsFloating = false;
        StopWatering();
        Tweening.Kill(Transform);
    }

    public void Disappear()
    {
        if (!Object.IsActive) return;
        CancelActions();
        this.Require<ItemDisappear>().SpawnDisappearCloud();
        Object.IsActive = false;
    }
}
