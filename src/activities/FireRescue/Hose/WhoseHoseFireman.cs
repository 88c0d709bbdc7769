namespace Mobbi.FireRescue;

/// <summary>
/// Figure in the hose puzzle, either the fireman beside the board or a volunteer on a balcony. Reacts to being hit by water.
/// </summary>
sealed class WhoseHoseFireman : MobbiTottle, IHitByWaterHandler
{
    public bool isVolunteer;

    WaterReaction waterReaction = null!;

    public void SetGroundLevel(float value) => groundLevel = value;

    public void HandleHitByWater()
    {
        WhoseHoseSceneController.Instance.ResetTimeout();
        waterReaction.HandleHit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        waterReaction = new(this);
    }

    protected override void OnEnabled() => TrySetState(new IdleState());

    // Does nothing, because OnEnabled has already set the initial state, and the figure may have another state by now.
    protected override void SetInitialState() { }
}
