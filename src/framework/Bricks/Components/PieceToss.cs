using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Determines from the drag velocity whether a released building piece is dropped, tossed a little, or thrown out of view. Also plays
/// the effects of a thrown piece.
/// </summary>
sealed class PieceToss : Toss
{
    TrailRenderer? activeDisappearTrail;

    /// <summary>Whether the building piece has been tossed or thrown, in which case it must not be attached.</summary>
    public bool IsInFlight => IsThrown || IsTossed;

    /// <summary>Velocity of the building piece without its Z component, so that the piece keeps its distance from the camera.</summary>
    public Vector3 FlatVelocity => Velocity with { Z = 0 };

    /// <summary>Starts to measure the drag velocity of a building piece. Called when the piece is picked up.</summary>
    public void Begin(Transform piece) => Stamp(piece.Position, Time.Now, isInitalPosition: true);

    /// <summary>
    /// Updates the measured drag velocity of a building piece. Must be called in every frame of the drag, so that a piece at rest is not
    /// thrown.
    /// </summary>
    public void Follow(Transform piece) => Stamp(piece.Position, Time.Now, isInitalPosition: false);

    public void Release(ITossable piece)
    {
        if (IsThrown) piece.ThrowAway();
        else if (IsTossed) piece.Toss();
        else piece.LetGo();
    }

    /// <summary>Plays the particle effect and the trail of a building piece that is thrown out of view.</summary>
    /// <param name="puff">Inactive template of the particle effect, or null.</param>
    /// <param name="trail">Inactive template of the trail, or null.</param>
    public void PlayThrowEffects(Transform piece, ParticleSystem? puff, TrailRenderer? trail)
    {
        puff.AliveOrNull()?.Object.Copy(position: piece.Position, rotation: Angle.Euler(-180, 0, -180), isActive: true);
        if (trail.AliveOrNull() is not { } template) return;
        EndTrail();
        activeDisappearTrail = template.Object.Copy(piece, piece.Position, piece.Rotation, isActive: true).Get<TrailRenderer>();
    }

    public void EndTrail()
    {
        activeDisappearTrail.AliveOrNull()?.Object.Destroy();
        activeDisappearTrail = null;
    }
}
