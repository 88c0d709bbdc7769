namespace Mobbi.ConstructionSite;

/// <summary>Draws the rope from a crane's tip to what hangs on it.</summary>
public sealed class CraneRope : Component
{
    public Transform stringStart = null!, hookTop = null!;

    LineRenderer lineRenderer = null!;

    protected override void OnCreated()
    {
        lineRenderer = this.With<LineRenderer>();
        lineRenderer.Count = 2;
        lineRenderer.Width = .08f;
        lineRenderer.IsRound = true;
        lineRenderer.Colour = SiteModels.Rubber;
    }

    protected override void OnLateUpdate()
    {
        lineRenderer[0] = stringStart.Position;
        lineRenderer[1] = hookTop.Position;
    }
}
