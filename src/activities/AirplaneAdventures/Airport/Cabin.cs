namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Base class for single-occupancy cabins, such as the toilet. The door opens when a character is dragged in, and closes when the character
/// is released.
/// </summary>
public abstract class Cabin : StationWithDoor
{
    /// <summary>Visitor inside the cabin, or null. Visitors who are still jumping in or out do not count.</summary>
    protected AirportVisitor? Visitor =>
        StationPeg?.AttachedItem is AirportVisitor { IsInAir: false } visitor && visitor.Transform.Parent == StationPeg.Transform
            ? visitor : null;

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        Close();
    }

    public override void DragAttachItem(SceneObject item) => Open();

    public override void DragDetachItem(SceneObject item) => Close();

    /// <summary>Opens the cabin door and makes the visitor jump out and walk back to the gate.</summary>
    protected void JumpOutOfCabin(AirportVisitor visitor) => visitor.RunCoroutine(JumpOut(visitor));

    IEnumerator<Wait> JumpOut(AirportVisitor visitor)
    {
        const float CelebrationSeconds = 1.5f;
        var token = visitor.CreateTaskToken();
        Open();
        visitor.SetSitPoseActive(false);
        visitor.ToIdle();
        yield return Wait.NextFrame;
        while (token.IsCurrent && !visitor.IsIdle()) yield return Wait.NextFrame;
        if (!token.IsCurrent) yield break;

        visitor.animator.SetTrigger("Jump");
        visitor.airport.PlayAudio(visitor.jumpAudioID);
        visitor.IsInAir = true;
        yield return LeapForward(visitor, token);
        // A drag that interrupts the jump also detaches the visitor from the peg.
        if (!token.IsCurrent) yield break;
        HandleLanded(visitor);
        yield return Wait.Seconds(CelebrationSeconds);
        if (token.IsCurrent) visitor.GoToStation(visitor.airport.gateArriveStation);
    }

    void HandleLanded(AirportVisitor visitor)
    {
        visitor.DetachFromBaseSnapPeg(visitor.SnapPeg, shouldDragDetach: false);
        visitor.IsInAir = false;
        if (StationPeg is { AttachedItem: null }) Close();
        visitor.Celebrate();
    }

    static Wait LeapForward(AirportVisitor visitor, GenerationCounter.Generation token)
    {
        const float CrouchSeconds = .3f;
        const float LeapSeconds = .5f;
        const float TotalSeconds = CrouchSeconds + LeapSeconds;
        var transform = visitor.Transform;
        var start = transform.Position;
        var target = (start + 2 * transform.Forward) with { Y = visitor.floorLevel };
        return visitor.Over(TotalSeconds, asLongAs: () => token.IsCurrent, onProgress: t =>
            transform.Position = Blend.Lerp(start, target, (TotalSeconds * t - CrouchSeconds) / LeapSeconds));
    }
}
