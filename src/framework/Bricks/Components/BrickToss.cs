using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Determines from the drag velocity whether a released brick is dropped, tossed a little, or thrown out of view. Also plays
/// the effects of a thrown brick.
/// </summary>
sealed class BrickToss : Toss
{
    const float ThrowVelocityFactor = 1.5f;

    TrailRenderer? activeDisappearTrail;

    /// <summary>Whether the brick has been tossed or thrown, in which case it must not be attached.</summary>
    public bool IsInFlight => IsThrown || IsTossed;

    /// <summary>Velocity of the brick without its Z component, so that the brick keeps its distance from the camera.</summary>
    public Vector3 FlatVelocity => Velocity with { Z = 0 };

    /// <summary>Velocity at which a thrown brick flies out of view. Higher than the drag velocity.</summary>
    public Vector3 ThrowVelocity => ThrowVelocityFactor * FlatVelocity;

    /// <summary>Starts to measure the drag velocity of a brick. Called when the brick is picked up.</summary>
    public void StartTracking(Transform brick) => Stamp(brick.Position, Time.Now, isInitalPosition: true);

    /// <summary>
    /// Updates the measured drag velocity of a brick. Must be called in every frame of the drag, so that a brick at rest is not
    /// thrown.
    /// </summary>
    public void Track(Transform brick) => Stamp(brick.Position, Time.Now, isInitalPosition: false);

    public void Release(ITossable brick)
    {
        if (IsThrown) brick.ThrowAway();
        else if (IsTossed) brick.Toss();
        else brick.LetGo();
    }

    /// <summary>Plays the particle effect and the trail of a brick that is thrown out of view.</summary>
    /// <param name="particles">Inactive template of the particle effect, or null.</param>
    /// <param name="trail">Inactive template of the trail, or null.</param>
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
