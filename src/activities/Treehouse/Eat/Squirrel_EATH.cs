namespace Mobbi.Treehouse;

/// <summary>Squirrel that is startled by figures that come too close.</summary>
public sealed class Squirrel_EATH : BaseProp
{
    /// <summary>Figures that can startle the squirrel.</summary>
    public List<Tottle_TH> figs = [];

    /// <summary>Distance on each axis within which a figure startles the squirrel, in units.</summary>
    public Vector3 reach = new(.6f, 1.1f, .6f);

    /// <summary>Whether a figure is within <see cref="reach"/>.</summary>
    bool isFigureNear = true;

    public event Action<Squirrel_EATH>? OnSquirrelCollision;

    /// <summary>Moves the squirrel to a hiding place instantly. Figures that are already near do not startle it.</summary>
    public void SitAt(AttachPoint point)
    {
        SetOrigin(point.Transform.Position, point.Transform.EulerAngles);
        Transform.SetPose(point.Transform.Position, point.Transform.Rotation);
        isFigureNear = IsFigureWithinReach();
    }

    bool IsFigureWithinReach()
    {
        foreach (var figure in figs)
        {
            var offset = Vector3.Abs(figure.Transform.Position - Transform.Position);
            if (offset.X < reach.X && offset.Y < reach.Y && offset.Z < reach.Z) return true;
        }
        return false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool wasFigureNear = isFigureNear;
        isFigureNear = IsFigureWithinReach();
        if (isFigureNear && !wasFigureNear) OnSquirrelCollision?.Invoke(this);
    }
}
