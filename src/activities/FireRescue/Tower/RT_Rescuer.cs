namespace Mobbi.FireRescue;

/// <summary>Firefighter that the player guides through the training tower. Carries a fire extinguisher when he needs one.</summary>
sealed class RT_Rescuer : RT_Tottle
{
    const float GrabLift = .5f;

    public AiAgent agent = null!;
    public RT_Extinguisher extingusher = null!;

    public override void SetGroundLevel(float value)
    {
        base.SetGroundLevel(value);
        agent.GroundY = value;
    }

    public override bool CanEnterState(ITottleState? state) =>
        (state is not FireRescueClimbingState || !IsHoldingProp) && base.CanEnterState(state);

    /// <summary>Raises the rescuer's arms to hold on to a ladder, or lowers them.</summary>
    public void GrabRung(bool isGrabbing) => animator.LiftArms(isGrabbing ? GrabLift : 0);

    public void GrabExtinguisher()
    {
        animator.SetRightArmLiftAmount(GrabLift);
        extingusher.Object.IsActive = true;
    }

    public void DropExtinguisher()
    {
        extingusher.Object.IsActive = false;
        animator.SetRightArmLiftAmount(0);
    }

    public void TurnOnExtinguisher() => extingusher.TurnOn();

    public void TurnOffExtinguisher() => extingusher.TurnOff();

    protected override void SetInitialState()
    {
        if (CurrentState is null) base.SetInitialState();
    }
}
