using Mobbi;

namespace Toybox.Toys.Motion;

/// <summary>
/// Procedural animation of a toy with joints, on top of its clips. The toy blinks, looks around, swings its hair, ears and tail, and keeps
/// held objects upright. Updates after all other components that rotate joints, and pauses while the toy is not visible to any camera.
/// </summary>
public sealed class ProceduralAnimation : Component, IGreeter
{
    static readonly int blink = Animator.Hash("EyeBlink");
    static readonly int isSeenFromLeft = Animator.Hash("IsSeenFromLeft");

    readonly HeadLookAt headLookAt = new();
    readonly Sway sway = new();
    readonly TeleportSmoothing teleportSmoothing = new();
    readonly HandToMouth handToMouth = new();
    RiggedModelRenderer body = null!;
    Animator? animator;
    ToyMood mood = null!;
    SpringBone[] springBones = [];
    Curiosity curiosity = null!;
    BlinkTimer blinkTimer = null!;
    HoldAnchors holdAnchors = null!;
    bool wasVisible;
    bool hasHeadController;

    protected override int Order => 100;

    /// <summary>World position for the toy to look at, or null to look around at random.</summary>
    public Vector3? LookPoint { get; set; }

    /// <summary>Object that the toy's gaze follows, or null for none. Takes precedence over <see cref="LookPoint"/>.</summary>
    public Transform? LookTarget { get; set; }

    /// <summary>Facial expression that overrides those of the animation clips, or null for no override.</summary>
    public Face? Face
    {
        get => (Face?)this.Require<RiggedModelRenderer>().FaceOverride;
        set => this.Require<RiggedModelRenderer>().FaceOverride = (int?)value;
    }

    /// <summary>Whether the toy looks around at random when it has no point or object to look at.</summary>
    public bool LooksAround { get; set; } = true;

    public bool Blinks { get; set; } = true;

    public Voice? Voice { get; set; }

    /// <inheritdoc cref="Voice.GetSoundName"/>
    public string GetSoundName(string utterance) =>
        Voice?.GetSoundName(utterance) ?? throw new InvalidOperationException($"{Name} has no voice to say \"{utterance}\".");

    /// <summary>
    /// Speaks a greeting that matches the character's mood. Returns false if the character has no voice or is already speaking.
    /// </summary>
    bool IGreeter.Greet()
    {
        if (Voice is null || !mood.IsAsleep && Sound.IsSpeaking(Transform)) return false;
        double now = Sound.Now;
        Sound.Play(GetSoundName(mood.Greeting), Transform, volume: .7f, Voice.Pitch);
        // A snore that was already playing does not count as a greeting.
        return Sound.HasStartedSince(Transform, now);
    }

    protected override void OnCreated()
    {
        body = this.Require<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        mood = new(body, animator);
        springBones = [.. FindSpringBones().Select(bone => new SpringBone(bone.Joint, bone.TipOffset))];
        var random = new ToyRandom(Transform);
        curiosity = new(random);
        blinkTimer = new(random);
    }

    protected override void OnStarted()
    {
        hasHeadController = Object.GetInParents<IHeadController>().IsAlive() || Object.GetInChildren<IHeadController>().IsAlive();
        holdAnchors = new(body, animator);
    }

    protected override void OnLateUpdate()
    {
        if (blinkTimer.Advance(Time.Delta)) Blink();
        // Only an animator resets the joints. Without it, the rotations would add up from frame to frame.
        if (body.IsVisible && animator is { IsActiveAndEnabled: true }) MoveJoints(animator);
        wasVisible = body.IsVisible;
        holdAnchors.Update(body.IsVisible);
    }

    void Blink()
    {
        if (Blinks && !hasHeadController && animator?.HasParameter(blink) == true) animator.SetTrigger(blink);
    }

    void MoveJoints(Animator animator)
    {
        if (!wasVisible) ResetSwinging();
        ReportViewingSide(animator);
        sway.Apply(body, FindSupport(animator), Time.Delta);
        headLookAt.Apply(body, UpdateLookPoint(animator), Time.Delta);
        handToMouth.Apply(body, animator, holdAnchors.RightHand, holdAnchors.LeftHand);
        foreach (var bone in springBones) bone.Apply(body, Time.Delta);
        teleportSmoothing.Update(body, Time.Delta);
        if (headLookAt.IsTurning) blinkTimer.BlinkSoon();
    }

    // Tells the animator whether the player sees the toy from its left. If so, the toy waves with its left hand, because its head hides the
    // right one.
    void ReportViewingSide(Animator animator)
    {
        const float MinSine = .5f;
        if (!animator.HasParameter(isSeenFromLeft) || Camera.Main is not { } camera) return;
        var toCamera = Vector3.Normalize((camera.Transform.Position - Transform.Position).With(y: 0));
        animator.SetBool(isSeenFromLeft, Vector3.Dot(Transform.Right, toCamera) < -MinSine);
    }

    void ResetSwinging()
    {
        sway.Reset();
        teleportSmoothing.Reset();
        foreach (var bone in springBones) bone.Reset();
    }

    static Sway.Support? FindSupport(Animator animator)
    {
        if (animator.CurrentState()?.Clip.SwingsWhenCarried == true) return Sway.Support.Hand;
        return animator.Pose.SittingAmount > .5f ? Sway.Support.Seat : null;
    }

    Vector3? UpdateLookPoint(Animator animator)
    {
        if (LookTarget.IsAlive()) return LookTarget.Position;
        if (LookPoint is not null) return LookPoint;
        bool canLookAround = LooksAround && !hasHeadController && animator.LeavesHeadFree;
        return canLookAround ? curiosity.UpdateLookPoint(body, Time.Delta) : null;
    }

    IEnumerable<(Joint Joint, Vector3 TipOffset)> FindSpringBones()
    {
        foreach (var bone in body.RiggedModel.SpringBones) yield return bone;
        if (body[Joint.Tail] is not null) yield return (Joint.Tail, new(0, .3f, -.5f));
        if (body[Joint.TailTip] is not null) yield return (Joint.TailTip, new(0, 0, -.4f));
    }
}
