namespace Mobbi.WinterHoliday;

/// <summary>Says who of the children shows how to build, and lets the menu invite whoever does nothing.</summary>
public sealed class SnowmanBuildingSceneController : AbstractSceneController<SnowmanBuildingSceneController>
{
    public SnowbuildingKid snowbuildingKid = null!;

    /// <summary>The buttons wobble.</summary>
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
