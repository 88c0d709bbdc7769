namespace Mobbi.Treehouse;

/// <summary>Ladder between two floors of a dream tree. The player can tap it, or drop the dreaming kid onto its rungs.</summary>
public sealed class Ladder : AbstractTappable
{
    public CheckPoint bottom = null!;
    public CheckPoint top = null!;
    public List<CheckPoint> rungs = [];

    public event Action<Ladder>? OnHandleTouch;

    public bool IsLadderPoint(AttachPoint? point) =>
        point is not null && (point == bottom || point == top || rungs.Exists(rung => rung == point));

    protected override void HandleTap() => OnHandleTouch?.Invoke(this);
}
