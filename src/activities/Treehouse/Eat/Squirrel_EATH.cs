namespace Mobbi.Treehouse;

/// <summary>Sits where it likes. Whoever comes too near startles it.</summary>
public sealed class Squirrel_EATH : BaseProp
{
    /// <summary>Whom it minds.</summary>
    public List<Tottle_TH> figs = [];

    /// <summary>How near is too near, in units: to the side, and up or down.</summary>
    public Vector2 reach = new(.6f, 1.1f);

    bool isTouched = true;

    public event Action<Squirrel_EATH>? OnSquirrelCollision;

    /// <summary>Whoever stands there already does not startle it again.</summary>
    public void SitAt(AttachPoint point)
    {
        SetOrigin(point.Transform.Position, point.Transform.Angles);
        Transform.SetPose(point.Transform.Position, point.Transform.Rotation);
        isTouched = IsTouched();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool wasTouched = isTouched;
        isTouched = IsTouched();
        if (isTouched && !wasTouched) OnSquirrelCollision?.Invoke(this);
    }

    bool IsTouched()
    {
        foreach (var figure in figs)
        {
            var offset = Vector3.Abs(figure.Transform.Position - Transform.Position);
            if (offset.X < reach.X && offset.Z < reach.X && offset.Y < reach.Y) return true;
        }
        return false;
    }
}
