namespace Mobbi.RacingCars;

/// <summary>
/// Dance of a <see cref="BrickHead"/>: a jump to one side, a spin or small jump there, and a jump to the other side. Each instance has
/// random variations.
/// </summary>
sealed class BrickHeadDance
{
    const float TiltAngle = 20;

    /// <summary>Additional distance from obstacles, because a tilted brick head is wider than an upright one.</summary>
    const float TiltMargin = .25f;

    readonly BrickHead head;
    readonly Vector3 centre;
    readonly float tiltSeconds;
    readonly float moveSeconds;
    readonly float jumpSeconds;
    readonly float rightDistance;
    readonly float leftDistance;
    readonly float firstHeight;
    readonly float secondHeight;

    public BrickHeadDance(BrickHead head)
    {
        const float JumpHeight = .25f;
        float variation = head.danceRandomOffsetMultiplier;
        this.head = head;
        centre = head.Transform.Position;
        tiltSeconds = Vary(.3f, min: .2f);
        moveSeconds = Vary(.3f, min: .2f);
        jumpSeconds = Vary(.6f, min: .3f);
        float distance = .4f * (1 + variation * GameRandom.Range(-1, 1f));
        rightDistance = LimitToFreeSpace(1);
        leftDistance = LimitToFreeSpace(-1);
        firstHeight = JumpHeight * (1 + 2 * variation * GameRandom.NextValue);
        secondHeight = JumpHeight * (1 + 3 * variation * GameRandom.NextValue);

        float LimitToFreeSpace(int side) => MathF.Max(SpectatorWalk.GetFreeDistance(head, side, distance + TiltMargin) - TiltMargin, 0);

        float Vary(float seconds, float min) => MathF.Max(seconds * (1 + variation / 2 * GameRandom.Range(-1, 1f)), min);
    }

    public void AppendTo(TweenSequence sequence)
    {
        JumpToSide(sequence, -TiltAngle, rightDistance, firstHeight, Ease.OutSine);
        if (GameRandom.NextValue <= head.spinChance) Bounce(sequence);
        else Spin(sequence);
        JumpToSide(sequence, TiltAngle, -leftDistance, secondHeight, Ease.Linear);
        ReturnToCentre(sequence);
    }

    void JumpToSide(TweenSequence sequence, float tiltAngle, float offset, float height, Ease ease) => sequence
        .Append(head.Transform.RotateTo(new Vector3(0, 0, tiltAngle), tiltSeconds).WithEase(ease))
        .Join(MoveToSide(offset))
        .Join(MoveToHeight(height, jumpSeconds / 2).WhenStarted(head.ShowJumpFace))
        .Append(MoveToHeight(0, jumpSeconds / 2).WhenDone(head.Land));

    void Spin(TweenSequence sequence) =>
        sequence.Append(head.Transform.SpinBy(new(0, 360, 0), jumpSeconds).WithEase(Ease.Linear));

    void Bounce(TweenSequence sequence) => sequence
        .Append(MoveToHeight(.3f * secondHeight, .15f * jumpSeconds))
        .Append(MoveToHeight(0, .15f * jumpSeconds).WhenDone(head.Step));

    void ReturnToCentre(TweenSequence sequence) => sequence
        .Append(head.Transform.RotateTo(Vector3.Zero, tiltSeconds).WithEase(Ease.Linear))
        .Join(MoveToSide(0));

    Tweener MoveToSide(float offset) => head.Transform.MoveTo(moveSeconds, x: centre.X + offset).WithEase(Ease.Linear);

    Tweener MoveToHeight(float height, float seconds) => head.Transform.MoveTo(seconds, y: centre.Y + height).WithEase(Ease.Linear);
}
