namespace Mobbi.WinterHoliday;

/// <summary>
/// Controller of the snowman sub-scene. It selects the child who shows the tutorial, and prompts an idle player by wobbling the buttons of
/// the brick menu.
/// </summary>
public sealed class SnowmanBuildingSceneController : AbstractSceneController<SnowmanBuildingSceneController>
{
    public SnowbuildingKid snowbuildingKid = null!;

    /// <summary>Raised when the player has been idle. The buttons of the brick menu then wobble.</summary>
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
