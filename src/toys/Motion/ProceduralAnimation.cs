using Mobbi;
using static Toybox.Toys.Faces.Face;

namespace Toybox.Toys.Motion;

/// <summary>
/// What makes a jointed toy alive besides its movements: it blinks, looks at things, lets hair, ears and tail trail, and keeps upright
/// what it holds. It comes after everybody else who turns its joints, and rests while no camera sees the toy.
/// </summary>
public sealed class ProceduralAnimation : Component, IGreeter
{
    static readonly int blink = Animator.Hash("EyeBlink");
    static readonly int strums = Animator.Hash("IsPlayingGuitar");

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
    float untilBlink;
    bool wasVisible;
    bool hasHeadController;

    protected override int Order => 100;

    /// <summary>A point in the world that it looks at, softly; none lets it look around as it likes.</summary>
    public Vector3? LookPoint { get; set; }

    /// <summary>An object that it looks at wherever that goes.</summary>
    public Transform? LookTarget { get; set; }

    /// <summary>Worn whatever it does.</summary>
    public Face? Face
    {
        get => (Face?)body?.FaceOverride;
        set => (body ?? this.Get<RiggedModelRenderer>())!.FaceOverride = (int?)value;
    }

    /// <summary>Off for those who stare, or look where they go.</summary>
    public bool LooksAround { get; set; } = true;

    public bool Blinks { get; set; } = true;

    public Voice? Voice { get; set; }

    /// <inheritdoc cref="Voice.SoundFor"/>
    public string SoundFor(string what) =>
        Voice?.SoundFor(what) ?? throw new InvalidOperationException($"{Name} has no voice to say \"{what}\".");

    bool IsUnhappy => (Face?)body?.FaceCell is Sad or Tearful or ScaredNervous or Screaming or Sick or SickWithThermometer;

    /// <summary>Who sleeps only snores, who is unhappy has no hello to give, and nobody interrupts himself for one.</summary>
    bool IGreeter.Greet()
    {
        bool isAsleep = animator?.State()?.Name.Contains("leep") == true;
        if (Voice is null || !isAsleep && Sound.IsSpeaking(Transform)) return false;
        double now = Sound.Now;
        Sound.Play(SoundFor(isAsleep ? "snore" : IsUnhappy ? "uh_oh" : "hello"), Transform, volume: .7f, Voice.Pitch);
        // Who snores already snores on, and that answers nobody.
        return Sound.HasStartedSince(Transform, now);
    }

    protected override void OnCreated()
    {
        (body, animator) = (this.Get<RiggedModelRenderer>(), this.Get<Animator>());
        if (body is null) return;
        springBones = [.. FindSpringBones(body).Select(part => new SpringBone(part.Joint, part.Hangs))];
        // No two do it together, and a run can be repeated.
        curiosity.Begin(Transform.Position, Transform.SiblingIndex);
        untilBlink = 4 * curiosity.NextValue;
    }

    protected override void OnStarted()
    {
        hasHeadController = Object.GetAbove<IHeadController>().IsAlive() || Object.GetBelow<IHeadController>().IsAlive();
        if (body is null) return;
        rightHand = body[Joint.HandRight]?.Find(Hold.RightHand);
        leftHand = body[Joint.HandLeft]?.Find(Hold.LeftHand);
        bothHands = body[Joint.Body]?.Find(Hold.BothHands);
        belly = body[Joint.Body]?.Find(Hold.Belly);
    }

    protected override void OnLateUpdate()
    {
        if (body is null) return;
        if ((untilBlink -= Time.Delta) < 0)
        {
            untilBlink = 2 + 2.4f * curiosity.NextValue;
            if (Blinks && !hasHeadController && animator is not null && animator.HasParameter(blink)) animator.SetTrigger(blink);
        }
        bool isSeen = body.IsVisible;
        // Without an animator nobody takes back what was turned in the last frame.
        if (isSeen && animator is { IsActiveAndEnabled: true })
        {
            if (!wasVisible) sway.Reset();
            sway.Apply(body, hangs: animator.State()?.Clip.SwingsWhenCarried == true, sits: animator.Pose.Seat > .5f, Time.Delta);
            headLookAt.Apply(body, LookTarget.IsAlive() ? LookTarget.Position : LookPoint ?? FindLookPoint(), Time.Delta);
            handToMouth.Apply(body, animator, rightHand, leftHand);
            if (!wasVisible)
                foreach (var part in springBones) part.Reset();
            foreach (var part in springBones) part.Apply(body, Time.Delta);
            if (headLookAt.IsTurning) untilBlink = MathF.Min(untilBlink, 0);
        }
        wasVisible = isSeen;
        KeepUpright(rightHand);
        KeepUpright(leftHand);
        if (bothHands is not null && (isSeen || bothHands.Children.Count > 0)) PlaceBetweenHands(bothHands);
    }

    Vector3? FindLookPoint() =>
        LooksAround && !hasHeadController && animator!.LeavesHeadFree ? curiosity.LookPointFor(body!, Time.Delta) : null;

    /// <summary>Cups do not spill, however the arm is turned.</summary>
    static void KeepUpright(Transform? hand)
    {
        if (hand is null || hand.Children.Count == 0) return;
        var forward = hand.Parent!.Forward;
        hand.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(forward.X, forward.Z));
    }

    void PlaceBetweenHands(Transform target)
    {
        // Whoever plays it lets it lie there.
        if (belly is not null && animator?.HasParameter(strums) == true && animator.GetBool(strums))
        {
            target.SetPose(belly.Position, belly.Rotation);
            return;
        }
        if (body![Joint.HandRight] is not { } right || body[Joint.HandLeft] is not { } left) return;
        Vector3 one = right.PointToWorld(Hold.Grip);
        Vector3 other = left.PointToWorld(Hold.Grip);
        Vector3 across = one - other;
        target.SetPose((one + other) / 2, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-across.Z, across.X)));
    }

    static IEnumerable<(Joint Joint, Vector3 Hangs)> FindSpringBones(RiggedModelRenderer body)
    {
        foreach (var part in body.RiggedModel.SpringBones) yield return part;
        if (body[Joint.Tail] is not null) yield return (Joint.Tail, new(0, .3f, -.5f));
        if (body[Joint.TailTip] is not null) yield return (Joint.TailTip, new(0, 0, -.4f));
    }
}
