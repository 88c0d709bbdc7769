using Mobbi;
using static Toybox.Toys.Faces.Face;

namespace Toybox.Toys.Motion;

/// <summary>
/// Adds procedural motion to a toy with joints, on top of its clips: the toy blinks, looks around, swings its hair, ears and tail, and
/// keeps the objects in its hands upright. Updates after all other components that rotate the joints, and pauses while no camera sees the
/// toy.
/// </summary>
public sealed class ProceduralAnimation : Component, IGreeter
{
    static readonly int blink = Animator.Hash("EyeBlink");
    static readonly int playsGuitar = Animator.Hash("IsPlayingGuitar");

    readonly HeadLookAt headLookAt = new();
    readonly Curiosity curiosity = new();
    readonly Sway sway = new();
    readonly HandToMouth handToMouth = new();
    SpringBone[] springBones = [];
    RiggedModelRenderer? body;
    Animator? animator;
    Transform? rightHand;
    Transform? leftHand;
    Transform? bothHands;
    Transform? belly;
    float secondsToBlink;
    bool wasVisible;
    bool hasHeadController;

    protected override int Order => 100;

    /// <summary>World position that the toy looks at, or null to look around at random.</summary>
    public Vector3? LookPoint { get; set; }

    /// <summary>Object that the toy looks at and follows with its eyes, or null. Overrides <see cref="LookPoint"/>.</summary>
    public Transform? LookTarget { get; set; }

    /// <summary>Facial expression that overrides the expressions of the animation clips, or null.</summary>
    public Face? Face
    {
        get => (Face?)body?.FaceOverride;
        set => (body ?? this.Get<RiggedModelRenderer>())!.FaceOverride = (int?)value;
    }

    /// <summary>Whether the toy looks around at random if there is no point or object to look at.</summary>
    public bool LooksAround { get; set; } = true;

    public bool Blinks { get; set; } = true;

    public Voice? Voice { get; set; }

    /// <inheritdoc cref="Voice.GetSoundName"/>
    public string GetSoundName(string utterance) =>
        Voice?.GetSoundName(utterance) ?? throw new InvalidOperationException($"{Name} has no voice to say \"{utterance}\".");

    // The names of all sleeping states contain "Sleep" or "Asleep".
    bool IsAsleep => animator?.CurrentState()?.Name.Contains("sleep", StringComparison.OrdinalIgnoreCase) == true;

    bool IsUnhappy => (Face?)body?.FaceIndex is Sad or Tearful or ScaredNervous or Screaming or Sick or SickWithThermometer;

    /// <summary>
    /// Speaks a greeting in the character's voice. A sleeping character snores, and an unhappy one says "uh-oh". Returns false if the
    /// character has no voice or is already speaking.
    /// </summary>
    bool IGreeter.Greet()
    {
        if (Voice is null || !IsAsleep && Sound.IsSpeaking(Transform)) return false;
        double now = Sound.Now;
        Sound.Play(GetSoundName(GetGreeting()), Transform, volume: .7f, Voice.Pitch);
        // A snore that was already playing does not count as a greeting.
        return Sound.HasStartedSince(Transform, now);
    }

    string GetGreeting()
    {
        if (IsAsleep) return "snore";
        return IsUnhappy ? "uh_oh" : "hello";
    }

    protected override void OnCreated()
    {
        body = this.Get<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        if (body is null) return;
        springBones = [.. FindSpringBones(body).Select(bone => new SpringBone(bone.Joint, bone.TipOffset))];
        // The seed makes toys blink at different times, but at the same times in each run.
        curiosity.Initialise(Transform.Position, Transform.SiblingIndex);
        secondsToBlink = 4 * curiosity.NextRandom();
    }

    protected override void OnStarted()
    {
        hasHeadController = Object.GetInParents<IHeadController>().IsAlive() || Object.GetInChildren<IHeadController>().IsAlive();
        if (body is null) return;
        rightHand = body[Joint.HandRight]?.Find(HoldSockets.RightHand);
        leftHand = body[Joint.HandLeft]?.Find(HoldSockets.LeftHand);
        bothHands = body[Joint.Body]?.Find(HoldSockets.BothHands);
        belly = body[Joint.Body]?.Find(HoldSockets.Belly);
    }

    protected override void OnLateUpdate()
    {
        if (body is null) return;
        UpdateBlinking();
        bool isVisible = body.IsVisible;
        // Only an animator resets the joints. Without it, the rotations would add up from frame to frame.
        if (isVisible && animator is { IsActiveAndEnabled: true }) MoveJoints(body, animator);
        wasVisible = isVisible;
        KeepUpright(rightHand);
        KeepUpright(leftHand);
        if (bothHands is not null && (isVisible || bothHands.Children.Count > 0)) PlaceBetweenHands(bothHands);
    }

    void UpdateBlinking()
    {
        secondsToBlink -= Time.Delta;
        if (secondsToBlink < 0)
        {
            secondsToBlink = 2 + 2.4f * curiosity.NextRandom();
            if (Blinks && !hasHeadController && animator is not null && animator.HasParameter(blink)) animator.SetTrigger(blink);
        }
    }

    void MoveJoints(RiggedModelRenderer body, Animator animator)
    {
        if (!wasVisible) sway.Reset();
        sway.Apply(body, GetSwayMode(animator), Time.Delta);
        var lookPoint = LookTarget.IsAlive() ? LookTarget.Position : LookPoint ?? FindLookPoint();
        headLookAt.Apply(body, lookPoint, Time.Delta);
        handToMouth.Apply(body, animator, rightHand, leftHand);
        foreach (var bone in springBones)
        {
            if (!wasVisible) bone.Reset();
            bone.Apply(body, Time.Delta);
        }
        if (headLookAt.IsTurning) secondsToBlink = MathF.Min(secondsToBlink, 0);
    }

    static Sway.Mode GetSwayMode(Animator animator)
    {
        if (animator.CurrentState()?.Clip.SwingsWhenCarried == true) return Sway.Mode.Hanging;
        return animator.Pose.SittingAmount > .5f ? Sway.Mode.Seated : Sway.Mode.None;
    }

    Vector3? FindLookPoint() =>
        LooksAround && !hasHeadController && animator!.LeavesHeadFree ? curiosity.UpdateLookPoint(body!, Time.Delta) : null;

    /// <summary>Keeps an object in the toy's hand upright regardless of the arm's rotation, so that a cup does not spill.</summary>
    static void KeepUpright(Transform? hand)
    {
        if (hand is null || hand.Children.Count == 0) return;
        var forward = hand.Parent!.Forward;
        hand.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(forward.X, forward.Z));
    }

    /// <summary>Positions the anchor of an object that is held in both hands or that rests on the belly, such as a guitar.</summary>
    void PlaceBetweenHands(Transform anchor)
    {
        if (belly is not null && animator?.HasParameter(playsGuitar) == true && animator.GetBool(playsGuitar))
        {
            anchor.SetPose(belly.Position, belly.Rotation);
            return;
        }
        if (body![Joint.HandRight] is not { } right || body[Joint.HandLeft] is not { } left) return;
        Vector3 rightGrip = right.PointToWorld(HoldSockets.Grip);
        Vector3 leftGrip = left.PointToWorld(HoldSockets.Grip);
        Vector3 across = rightGrip - leftGrip;
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-across.Z, across.X));
        anchor.SetPose((rightGrip + leftGrip) / 2, rotation);
    }

    static IEnumerable<(Joint Joint, Vector3 TipOffset)> FindSpringBones(RiggedModelRenderer body)
    {
        foreach (var bone in body.RiggedModel.SpringBones) yield return bone;
        if (body[Joint.Tail] is not null) yield return (Joint.Tail, new(0, .3f, -.5f));
        if (body[Joint.TailTip] is not null) yield return (Joint.TailTip, new(0, 0, -.4f));
    }
}
