namespace Mobbi.FireRescue;

/// <summary>
/// Figure of the hose puzzle: the fireman beside the hose board, or a volunteer on a balcony. Both react when water hits them.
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
