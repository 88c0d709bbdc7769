using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Decides from the drag velocity whether a released brick drops, is tossed a short distance, or is thrown off-screen. Also plays the
/// effects for a thrown brick.
/// </summary>
sealed class BrickToss : Toss
{
    const float ThrowVelocityFactor = 1.5f;

    TrailRenderer? activeDisappearTrail;

    /// <summary>Whether the brick has been tossed or thrown. If so, it must not be attached.</summary>
    public bool IsInFlight => IsThrown || IsTossed;

    /// <summary>Release velocity of the brick with Z set to 0, so that its depth does not change, in units per second.</summary>
    public Vector3 FlatVelocity => Velocity with { Z = 0 };

    /// <summary>Velocity of a brick that is thrown off-screen, in units per second. Faster than the drag.</summary>
    public Vector3 ThrowVelocity => ThrowVelocityFactor * FlatVelocity;

    /// <summary>Starts tracking the drag velocity of a brick when it is picked up.</summary>
    public void StartTracking(Transform brick) => Stamp(brick.Position, Time.Now, isInitalPosition: true);

    /// <summary>
    /// Updates the drag velocity of a brick. Must be called in every frame of the drag. Otherwise, a brick held still before its release
    /// would be thrown.
    /// </summary>
    public void Track(Transform brick) => Stamp(brick.Position, Time.Now, isInitalPosition: false);

    public void Release(ITossable brick)
    {
        if (IsThrown) brick.ThrowAway();
        else if (IsTossed) brick.Toss();
        else brick.LetGo();
    }

    /// <summary>Plays the particle effect and adds the trail for a brick that is thrown off-screen.</summary>
    /// <param name="particles">Prefab of the particle effect, or null.</param>
    /// <param name="trail">Prefab of the trail, or null.</param>
    public void PlayThrowEffects(Transform brick, ParticleSystem? particles, TrailRenderer? trail)
    {
        particles.AliveOrNull()?.Object.Copy(position: brick.Position, rotation: Angle.Euler(-180, 0, -180), isActive: true);
        if (trail.AliveOrNull() is not { } template) return;
        EndTrail();
        activeDisappearTrail = template.Object.Copy(brick, brick.Position, brick.Rotation, isActive: true).Get<TrailRenderer>();
    }

    public void EndTrail()
    {
        activeDisappearTrail.AliveOrNull()?.Object.Destroy();
        activeDisappearTrail = null;
    }
}
