using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// How the figure makes room for others: it steps aside, or waits in a queue.
public partial class MobbiTottle
{
    // Distance within which a figure counts as standing at its place in a queue, in units.
    const float QueueStep = .6f;

    /// <summary>
    /// Whether the figure stands on the floor and is free to move aside: it has no seat and no task, and is not being dragged.
    /// </summary>
    protected virtual bool IsFreeOnFloor =>
        IsActiveAndEnabled && !IsBusy && !IsInQueue && !IsAttached && !IsSitting && !IsInAir && !IsDragging;

    /// <summary>Place of the figure in a <see cref="FigureQueue{T}"/>, or null.</summary>
    internal Transform? QueuePlace { get; set; }

    /// <summary>Whether the figure stands at its place in a queue.</summary>
    internal bool IsInQueue => QueuePlace is { } target && (Transform.Position - target.Position).With(y: 0).Length() < QueueStep;

    /// <summary>Whether the figure is currently moving aside for other figures, which then do not avoid it.</summary>
    internal bool IsSteppingAside { get; private set; }

    bool IRepositionable.CanStepAside => IsIdle && IsFreeOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !IsDragging && !IsInAir && CurrentState is not WalkingState;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ModifyDragPositionAndRotation(position, Transform.Rotation).Position;

    void IRepositionable.AnimateSteps(float speed)
    {
        IsSteppingAside = speed > 0;
        (CurrentState as IdleState)?.AnimateSteps(speed);
    }
}
