using Mobbi;

namespace Toybox.Examples;

/// <summary>Is carried from stump to stump and into hands. Let go in the air, it falls on its foot.</summary>
public sealed class FlowerPot : Component, ISnappable, IHoldable
{
    /// <summary>As far as it may lie from the middle, so that nobody loses it.</summary>
    public float reach = 9.5f;

    public BaseSnapHole? SnapHole { get; set; }

    public Transform HoldInHandsRef { get; set; } = null!;

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    bool IsInHands => Transform.Parent is not null;

    public void Lift()
    {
        Glides.Kill(Transform);
        Sound.Play("brick_pick_up", Transform);
    }

    public void Move(Vector3 position, Quaternion rotation) => Transform.SetPose(position, rotation);

    public void ClickOn() => Sound.Play("brick_click", Transform);

    public void Wobble()
    {
        Object.Act("Wobble");
        Sound.Play("sfx_rcrs_boing", Transform);
    }

    public void Drop()
    {
        if (IsInHands || SnapHole!.AttachedPeg.IsAlive()) return;
        var ground = new Vector3(Math.Clamp(Transform.Position.X, -reach, reach), 0, Transform.Position.Z);
        float seconds = .25f + .08f * MathF.Max(Transform.Position.Y, 0);
        Transform.GlideTo(ground, seconds).Eased(Ease.InQuad).WhenDone(Wobble);
    }
}
