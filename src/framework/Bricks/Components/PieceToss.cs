using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// How a piece leaves the hand that has dragged it: it is put down, flies on a little, or flies out of the picture, with a puff where it
/// leaves and a trail that goes along.
/// </summary>
sealed class PieceToss : Toss
{
    TrailRenderer? activeDisappearTrail;

    /// <summary>It flies, whichever way: no place holds it up.</summary>
    public bool IsInFlight => IsThrown || IsTossed;

    /// <summary>It stays as deep in the picture as it is.</summary>
    public Vector3 FlatVelocity => Velocity with { Z = 0 };

    /// <summary>To be called when a hand takes the piece. Nothing before counts.</summary>
    public void Begin(Transform piece) => Stamp(piece.Position, Time.Now, isInitalPosition: true);

    /// <summary>
    /// To be called in each frame of the drag, and not only when the finger moves: once it rests, whatever it did before is no throw any
    /// more.
    /// </summary>
    public void Follow(Transform piece) => Stamp(piece.Position, Time.Now, isInitalPosition: false);

    public void Release(ITossable piece)
    {
        if (IsThrown) piece.ThrowAway();
        else if (IsTossed) piece.Toss();
        else piece.LetGo();
    }

    /// <param name="puff">A sleeping one, if there is any.</param>
    /// <param name="trail">A sleeping one, if there is any.</param>
    public void PlayLeavingEffects(Transform piece, ParticleSystem? puff, TrailRenderer? trail)
    {
        puff.OrNull()?.Object.Copy(at: piece.Position, rotation: Angle.Euler(-180, 0, -180), isActive: true);
        if (trail.OrNull() is not { } template) return;
        EndTrail();
        activeDisappearTrail = template.Object.Copy(piece, piece.Position, piece.Rotation, isActive: true).Get<TrailRenderer>();
    }

    public void EndTrail()
    {
        activeDisappearTrail.OrNull()?.Object.Destroy();
        activeDisappearTrail = null;
    }
}
