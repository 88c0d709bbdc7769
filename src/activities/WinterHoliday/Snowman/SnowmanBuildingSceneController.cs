namespace Mobbi.WinterHoliday;

/// <summary>
/// Controller of the snowman sub-scene. Selects the kid who shows the tutorial, and wobbles the buttons of the brick menu to prompt an idle
/// player.
/// </summary>
public sealed class SnowmanBuildingSceneController : AbstractSceneController<SnowmanBuildingSceneController>
{
    public SnowbuildingKid snowbuildingKid = null!;

    /// <summary>Raised to prompt an idle player. The buttons of the brick menu then wobble.</summary>
    public event Action? IdlePrompted;

    public override void HandleTimeOut()
    {
        if (!snowbuildingKid.IsIntroducing) IdlePrompted?.Invoke();
        ResetTimeout();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        snowbuildingKid.IsIntroKid = true;
    }
}
