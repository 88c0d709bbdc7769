namespace Mobbi.AmusementPark;

/// <summary>One of the park's visitors.</summary>
abstract class ParkTottle : MobbiTottle
{
    public override bool Fart() => Freak();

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
