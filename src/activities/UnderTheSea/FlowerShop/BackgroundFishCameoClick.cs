namespace Mobbi.UnderTheSea;

/// <summary>One fish of a <see cref="BackgroundFishCameo"/>: it tells the school of fingers, and keeps its distance in a chase.</summary>
public sealed class BackgroundFishCameoClick : Component, IPointerClick, IPointerUp, IDragBegin
{
    const float avoidanceDistance = .6f;
    const float snapSmoothTimeDrag = .15f;
    const float SwimAwaySeconds = .2f;

    public BackgroundFishCameo backgroundFishCameo = null!;

    Transform? avoidingFish;
    float snapRotVelocityDrag;
    float swimAwayTime;
    bool isDragged;

    public void OnPointerClick(PointerEvent pointer) => backgroundFishCameo.Clicked(Transform.Position);

    public void OnPointerUp(PointerEvent pointer) => EndDrag();

    public void OnDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        Run(DragCoroutine(pointer));
        backgroundFishCameo.Dragged(Transform);
    }

    protected override void OnUpdate()
    {
        if (backgroundFishCameo.IsDragging && !isDragged)
            foreach (var other in backgroundFishCameo.fishCameo)
            {
                if (other == Transform || other.DistanceTo(Transform) >= avoidanceDistance) continue;
                avoidingFish = other;
                swimAwayTime = SwimAwaySeconds;
            }
        if (avoidingFish is null || swimAwayTime <= 0) return;
        swimAwayTime -= Time.Delta;
        Transform.Steer(Transform.Position - avoidingFish.Position, ref snapRotVelocityDrag, snapSmoothTimeDrag);
        Transform.MoveForward(1.2f * Math.Clamp(Transform.DistanceTo(avoidingFish), .4f, 1.7f));
    }

    protected override void OnDisabled() => EndDrag();

    void EndDrag()
    {
        if (isDragged) backgroundFishCameo.EndDragged();
        isDragged = false;
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = DragPlane.Through(Transform.Position);
        var offset = Transform.Position - pointer.PointOnPlane(plane);
        var hand = new VelocityTracker(Transform.Position);
        while (isDragged)
        {
            var position = pointer.PointOnPlane(plane) + offset;
            hand.Update(position);
            if (MathF.Abs(hand.Velocity.X) > .5f || MathF.Abs(hand.Velocity.Y) > .5f)
                Transform.Steer(position - Transform.Position, ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = position;
            yield return Wait.Frame;
        }
    }
}
