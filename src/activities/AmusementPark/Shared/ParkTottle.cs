namespace Mobbi.AmusementPark;

/// <summary>Base class for the figures in the amusement park.</summary>
abstract class ParkTottle : MobbiTottle
{
    public override bool Fart() => Freak();

    /// <summary>Whether the figure can enter a state. Unlike other figures, it can jump while holding props.</summary>
    public override bool CanEnterState(ITottleState? state)
    {
        if (state is JumpingState) return !IsDragging && !IsInAir;
        return base.CanEnterState(state);
    }

    public void ReleaseBalloons()
    {
        var balloons = HeldProps.FindAll(static prop => prop.TryGetComponent<Balloon>(out _));
        foreach (var balloon in balloons) balloon.Detach();
    }

    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new BalloonHolder());
        base.AddPropHolderComponents();
    }
}
