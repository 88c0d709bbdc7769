namespace Mobbi.CreativeBuilding;

/// <summary>
/// Hides the base plate and the finished model of a puzzle page while another page is open. Otherwise, they would be visible at the edge of
/// a wide screen.
/// </summary>
public sealed class PageVisibility : Component
{
    /// <summary>
    /// Distance from the camera beyond which a page hides its base plate and model, in units. Slightly less than the page spacing, so that
    /// they appear as soon as the camera moves towards the page.
    /// </summary>
    const float PutAwayDistance = FreeBuildLevelTransition.transitionDistance - .1f;

    public BuildBlueprint blueprint = null!;

    /// <summary>Camera rig, which moves the camera from page to page of the puzzle book.</summary>
    public Transform cameraRig = null!;

    protected override void OnUpdate()
    {
        if (IsInUse) return;
        bool isNear = MathF.Abs(cameraRig.Position.X - Transform.Position.X) < PutAwayDistance;
        blueprint.newBase.Object.IsActive = isNear;
        if (blueprint.IsBuildComplete) blueprint.Object.IsActive = isNear;
    }

    // Whether the page's base plate is in use: from the appearance of the model until the model takes back its bricks, at the start of the
    // next model.
    bool IsInUse =>
        blueprint.IsBuildComplete ? BrickBuilding.Instance.AnchoredKiroBricks.Contains(blueprint.newBase) : blueprint.Object.IsActive;
}
