namespace Mobbi.Zelt.BrickBuilding;

/// <summary>What is seen of a thing that is thrown out of the picture: a puff where it leaves, and a trail that goes along.</summary>
sealed class ThrownAway
{
    TrailRenderer? trail;

    /// <param name="puff">A sleeping one, if there is any.</param>
    /// <param name="trail">A sleeping one, if there is any.</param>
    public void Show(Transform thing, ParticleSystem? puff, TrailRenderer? trail)
    {
        puff.OrNone()?.Object.Copy(at: thing.Position, turned: Angle.Turn(-180, 0, -180), isActive: true);
        if (trail.OrNone() is not { } template) return;
        End();
        this.trail = template.Object.Copy(thing, thing.Position, thing.Rotation, isActive: true).Get<TrailRenderer>();
    }

    public void End()
    {
        trail.OrNone()?.Object.Destroy();
        trail = null;
    }
}
