namespace Mobbi.WinterHoliday;

/// <summary>
/// Controller of the snowman building. It decides which child shows the tutorial, and prompts an idle player through the menu.
/// </summary>
public sealed class SnowmanBuildingSceneController : AbstractSceneController<SnowmanBuildingSceneController>
{
    public SnowbuildingKid snowbuildingKid = null!;

    /// <summary>Raised when the player should be prompted. The buttons of the menu then wobble.</summary>
    public event Action? Invited;

    public override void HandleTimeOut()
    {
        if (!snowbuildingKid.IsIntroducing) Invited?.Invoke();
        ResetTimeout();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        snowbuildingKid.IsIntroKid = true;
    }
}
