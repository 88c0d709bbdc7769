namespace Mobbi.CreativeBuilding;

/// <summary>
/// The board of a page, and the finished model on it. Both are put away while another page lies open, or a wide picture would show them
/// beside what is built there.
/// </summary>
public sealed class PageStand : Component
{
    /// <summary>Units from the view to the page: as soon as it sets out for a neighbour, that is there.</summary>
    const float PutAwayDistance = FreeBuildLevelTransition.transitionDistance - .1f;

    public BuildBlueprint model = null!;

    public Transform view = null!;

    protected override void OnUpdate()
    {
        if (IsInUse) return;
        bool isNear = MathF.Abs(view.Position.X - Transform.Position.X) < PutAwayDistance;
        model.newBase.Object.IsActive = isNear;
        if (model.IsBuildComplete) model.Object.IsActive = isNear;
    }

    // From when it grows until it has taken its bricks back, which it does when the next one begins.
    bool IsInUse => model.IsBuildComplete ? BrickBuilding.Instance.AnchoredKiroBricks.Contains(model.newBase) : model.Object.IsActive;
}
