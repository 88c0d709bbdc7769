namespace Mobbi.AmusementPark;

/// <summary>One of the park's visitors, who goes where a finger takes him, but not where the buttons would hide him.</summary>
abstract class ParkTottle : MobbiTottle
{
    // From the edge of the picture to beside the arrows.
    const float ButtonWidth = 1.3f;

    public override bool Fart() => Freak();

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (Camera.Of(this).Inside(position, ButtonWidth), rotation);

    /// <summary>Whoever jumps keeps what he has in his hands.</summary>
    public override bool CanEnterState(ITottleState? state) => state is JumpingState ? !IsDragging && !IsInAir : base.CanEnterState(state);

    public void ReleaseBalloons()
    {
        foreach (var prop in HeldProps.FindAll(static prop => prop.TryGetComponent<Balloon>(out _))) prop.Detach();
    }

    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new BalloonHolder());
        base.AddPropHolderComponents();
    }
}
