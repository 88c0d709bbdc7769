namespace Mobbi.UnderTheSea;

/// <summary>
/// Fish in a <see cref="BackgroundFishCameo"/>. Passes taps and drags on to the school, and keeps its distance from other fish while one is
/// being dragged.
/// </summary>
public sealed class BackgroundFishCameoClick : Component, IPointerClick, IPointerUp, IDragBegin, IVisibleWhileDragged
{
    const float avoidanceDistance = .6f;
    const float snapSmoothTimeDrag = .15f;
    const float SwimAwaySeconds = .2f;

    /// <summary>Minimum drag speed for the fish to turn in the direction of the drag, in units per second.</summary>
    const float MinTurnSpeed = .5f;

    /// <summary>Speed at which the fish swims away from another one, per unit of distance between them, in units per second.</summary>
    const float AvoidanceSpeed = 1.2f;

    const float MinAvoidanceFactor = .4f;
    const float MaxAvoidanceFactor = 1.7f;

    /// <summary>Minimum height of the fish, as a y coordinate just above the sand.</summary>
    const float MinHeight = BossyFishActivityController.FloorLevel + .3f;

    public BackgroundFishCameo backgroundFishCameo = null!;

    Transform? avoidingFish;
    float snapRotVelocityDrag;
    float swimAwayTime;

    /// <summary>Pointer that drags the fish, or null.</summary>
    PointerEvent? activePointer;

    public void OnPointerClick(PointerEvent pointer) => backgroundFishCameo.Clicked(Transform.Position);

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == activePointer) EndDrag();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (activePointer is not null) return;
        activePointer = pointer;
        RunCoroutine(DragCoroutine(pointer));
        backgroundFishCameo.Dragged(Transform);
    }

    protected override void OnUpdate()
    {
        if (backgroundFishCameo.IsDragging && activePointer is null) AvoidCloseFish();
        if (avoidingFish is null || swimAwayTime <= 0) return;
        swimAwayTime -= Time.Delta;
        Transform.TurnTowards(Transform.Position - avoidingFish.Position, ref snapRotVelocityDrag, snapSmoothTimeDrag);
        Transform.MoveForward(AvoidanceSpeed * Math.Clamp(Transform.DistanceTo(avoidingFish), MinAvoidanceFactor, MaxAvoidanceFactor));
    }

    // Keeps the fish out of the sand, which would hide it after a drag or a flight downwards.
    protected override void OnLateUpdate()
    {
        if (Transform.Position.Y < MinHeight) Transform.Position = Transform.Position with { Y = MinHeight };
    }

    protected override void OnDisabled() => EndDrag();

    void AvoidCloseFish()
    {
        foreach (var other in backgroundFishCameo.fishCameo)
        {
            if (other == Transform || other.DistanceTo(Transform) >= avoidanceDistance) continue;
            avoidingFish = other;
            swimAwayTime = SwimAwaySeconds;
        }
    }

    void EndDrag()
    {
        if (activePointer is not null) backgroundFishCameo.EndDragged();
        activePointer = null;
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var drag = new PointerFollower(Transform, pointer, DragPlane.CreateThrough(Transform.Position));
        while (pointer == activePointer)
        {
            drag.Update();
            bool isMoving = drag.IsFasterThan(MinTurnSpeed, MinTurnSpeed);
            if (isMoving) Transform.TurnTowards(drag.Position - Transform.Position, ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = drag.Position;
            yield return Wait.NextFrame;
        }
    }
}
