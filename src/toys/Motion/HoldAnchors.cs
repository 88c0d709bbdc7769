namespace Toybox.Toys.Motion;

/// <summary>Attach points for the objects that a toy holds in its hands. Keeps held objects upright while the arms move.</summary>
sealed class HoldAnchors(RiggedModelRenderer body, Animator? animator)
{
    static readonly int playsGuitar = Animator.Hash("IsPlayingGuitar");

    readonly Transform? bothHands = body[Joint.Body]?.Find(HoldSockets.BothHands);
    readonly Transform? belly = body[Joint.Body]?.Find(HoldSockets.Belly);

    public Transform? RightHand { get; } = body[Joint.HandRight]?.Find(HoldSockets.RightHand);
    public Transform? LeftHand { get; } = body[Joint.HandLeft]?.Find(HoldSockets.LeftHand);

    bool IsPlayingGuitar => animator?.HasParameter(playsGuitar) == true && animator.GetBool(playsGuitar);

    public void Update(bool isVisible)
    {
        KeepUpright(RightHand);
        KeepUpright(LeftHand);
        if (bothHands is null || !isVisible && bothHands.Children.Count == 0) return;
        if (belly is not null && IsPlayingGuitar) bothHands.SetPose(belly.Position, belly.Rotation);
        else PlaceBetweenHands(bothHands);
    }

    /// <summary>Keeps a held object upright however the arm is rotated, so that a cup does not spill.</summary>
    static void KeepUpright(Transform? hand)
    {
        if (hand is null || hand.Children.Count == 0) return;
        var forward = hand.Parent!.Forward;
        hand.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(forward.X, forward.Z));
    }

    void PlaceBetweenHands(Transform anchor)
    {
        if (body[Joint.HandRight] is not { } right || body[Joint.HandLeft] is not { } left) return;
        Vector3 rightGrip = right.PointToWorld(HoldSockets.Grip);
        Vector3 leftGrip = left.PointToWorld(HoldSockets.Grip);
        Vector3 across = rightGrip - leftGrip;
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-across.Z, across.X));
        anchor.SetPose((rightGrip + leftGrip) / 2, rotation);
    }
}
