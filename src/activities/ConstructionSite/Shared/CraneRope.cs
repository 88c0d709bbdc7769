namespace Mobbi.ConstructionSite;

/// <summary>Draws the rope from a crane's tip to what hangs on it.</summary>
public sealed class CraneRope : Component
{
    public Transform stringStart = null!;
    public Transform hookTop = null!;

    protected override void OnStarted() => this.Add<LineRenderer>(rope =>
    {
        rope.Width = .08f;
        rope.IsTube = true;
        rope.Colour = SiteModels.Rubber;
        rope.AttachEnds(stringStart, hookTop);
    });
}
