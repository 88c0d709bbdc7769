namespace Mobbi.WinterHoliday;

/// <summary>
/// Controller of the snowman sub-scene. Selects the child who shows the tutorial, and prompts an idle player with the menu.
/// </summary>
public sealed class SnowmanBuildingSceneController : AbstractSceneController<SnowmanBuildingSceneController>
{
    public SnowbuildingKid snowbuildingKid = null!;

    /// <summary>Raised when an idle player gets a prompt. The buttons of the menu then wobble.</summary>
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
