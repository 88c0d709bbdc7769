namespace Mobbi.FeelingGood;

/// <summary>
/// The figure: legs, body, head and hair, each on top of the one before. When its head looks like the face on the signpost, and still does
/// two seconds later, that feeling is celebrated.
/// </summary>
public sealed class CharacterBuilder_FG : Component
{
    const float enableButtonsDelay = .5f;
    const float confirmationDelay = 2;
    const float newFaceDelay = 5.5f;
    const float Pop = .4f;
    const float PopSeconds = .35f;
    const float TiltDegrees = 6;

    public SignpostExpressionsController signpost = null!;
    public BackgroundController backgroundController = null!;
    public BodyPartChangeMenu bodyPartChangeMenu = null!;

    public ParticleSystem faceVfx = null!;
    public ParticleSystem signpostVfx = null!;

    /// <summary>They are glad too.</summary>
    public MobbiTottle[] figs = [];

    /// <summary>Sleeping ones, to be copied. The heads are in the order of the signpost's faces.⧉4</summary>
    public List<BodyPartBrick_FG> legList = [];
    public List<BodyPartBrick_FG> bodyList = [];
    public List<BodyPartBrick_FG> headList = [];
    public List<BodyPartBrick_FG> hairList = [];

    public int[] currentPartIndex = new int[4];
    public BodyPartBrick_FG[] currentPartBrick = new BodyPartBrick_FG[4];

    Coroutine? confirming;
    bool isCelebrating;

    /// <summary>From the ground up.</summary>
    public enum BodyPartType { Leg, Body, Head, Hair }

    public static CharacterBuilder_FG Instance { get; private set; } = null!;

    public bool BodyPartInteractionEnabled { get; set; } = true;

    // The signpost has chosen by then.
    protected override int Order => 1;

    public void ReplaceLeg() => ReplacePart(BodyPartType.Leg, false);

    public void ReplaceBody() => ReplacePart(BodyPartType.Body, false);

    public void ReplaceHead() => ReplacePart(BodyPartType.Head, false);

    public void ReplaceHair() => ReplacePart(BodyPartType.Hair, false);

    /// <summary>Puts the next part of the list in the place of this one, or the one before.</summary>
    public void ReplacePart(BodyPartType bodyPartType, bool reverseOrder)
    {
        if (bodyPartType == BodyPartType.Head)
        {
            confirming?.Stop();
            Sound.Fire("cancel_ticking", Transform);
        }
        AllowChanges(false);
        After(enableButtonsDelay, EnableButtons);

        int part = (int)bodyPartType;
        var above = bodyPartType == BodyPartType.Hair ? null : currentPartBrick[part + 1];
        above?.Transform.SetParent(Transform, keepWorld: true);
        currentPartBrick[part].Object.Destroy();
        int count = GetPartListByType(bodyPartType).Count;
        SetPart(bodyPartType, (currentPartIndex[part] + (reverseOrder ? count - 1 : 1)) % count);
        above?.Transform.SetParent(currentPartBrick[part].topPosition, keepWorld: true);

        Run(AnimationCoroutine(bodyPartType, Pop));
        if (above is not null) Run(AnimationCoroutine(bodyPartType + 1, Pop));
        Sound.Restart(SFX.fg_bodypart_change);
        if (bodyPartType == BodyPartType.Head) CheckCorrectFace();
    }

    /// <summary>Anybody, only not with the right face.</summary>
    public void GenerateRandomCharacter()
    {
        foreach (var type in Enum.GetValues<BodyPartType>())
        {
            int count = GetPartListByType(type).Count;
            int index = Chance.Range(0, count);
            if (type == BodyPartType.Head)
                while (index == signpost.GetCurrentIndex()) index = Chance.Range(0, count);
            SetPart(type, index);
        }
    }

    public List<BodyPartBrick_FG> GetPartListByType(BodyPartType bodyPartType) => bodyPartType switch
    {
        BodyPartType.Leg => legList,
        BodyPartType.Body => bodyList,
        BodyPartType.Head => headList,
        BodyPartType.Hair => hairList,
        _ => throw new ArgumentOutOfRangeException(nameof(bodyPartType)),
    };

    public void CheckCorrectFace()
    {
        if (!HasCorrectFace()) return;
        Restart(ref confirming, ConfirmCorrectFace());
        Sound.PlayIfIdle(SFX.fg_timer_up);
        // So that it is seen too, and a child in a hurry waits.
        signpost.Nod();
        SceneController_FG.Instance.ResetTimeout();
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        GenerateRandomCharacter();
        backgroundController.SetBackgroundImmediate(currentPartIndex[(int)BodyPartType.Head]);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    bool HasCorrectFace() => signpost.GetCurrentIndex() == currentPartIndex[(int)BodyPartType.Head];

    void SetPart(BodyPartType type, int index)
    {
        int part = (int)type;
        var below = type == BodyPartType.Leg ? Transform : currentPartBrick[part - 1].topPosition;
        currentPartIndex[part] = index;
        currentPartBrick[part] = GetPartListByType(type)[index].Object.Copy(below, isActive: true).Require<BodyPartBrick_FG>();
    }

    void AllowChanges(bool value)
    {
        bodyPartChangeMenu.SetButtonsInteractable(value);
        BodyPartInteractionEnabled = value;
    }

    // While a feeling is celebrated, its face stays.
    void EnableButtons()
    {
        if (!isCelebrating) AllowChanges(true);
    }

    IEnumerator<Wait> AnimationCoroutine(BodyPartType type, float heightMultiplier)
    {
        Vector3 axis = new(Utils.SignedRandomValue(), 0, Utils.SignedRandomValue());
        yield return Over(PopSeconds, progress =>
        {
            var part = currentPartBrick[(int)type].Transform;
            part.LocalPosition = new(0, heightMultiplier * MathF.Sin(MathF.PI * Easing.Quadratic.Out(progress)), 0);
            part.LocalAngles = axis * TiltDegrees * MathF.Sin(MathF.PI * progress);
        });
        currentPartBrick[(int)type].Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
    }

    IEnumerator<Wait> ConfirmCorrectFace()
    {
        yield return Wait.Seconds(confirmationDelay);
        SceneController_FG.Instance.ResetTimeout();
        if (!HasCorrectFace()) yield break;
        isCelebrating = true;
        AllowChanges(false);
        var head = currentPartBrick[(int)BodyPartType.Head];
        Sound.PlayIfIdle(head.celebrationAudio);
        backgroundController.SetBackground(currentPartIndex[(int)BodyPartType.Head]);
        faceVfx.Transform.Position = head.Transform.Position + new Vector3(0, .5f, -1);
        faceVfx.Play();
        signpostVfx.Play();
        Sound.PlayIfIdle(SFX.fg_sparkles);
        foreach (var figure in figs) figure.Celebrate();
        Dance();
        Run(NewFace());
    }

    void Dance()
    {
        const float Seconds = 3.6f;
        const float Height = .9f;
        const float Lean = 7;
        const int Hops = 6;
        var position = Transform.LocalPosition;
        var direction = Transform.LocalAngles;
        Over(Seconds, progress =>
        {
            float beat = MathF.Sin(progress * Hops * MathF.PI);
            float less = 1 - progress * progress;
            Transform.LocalPosition = position.Add(y: Height * MathF.Abs(beat) * less);
            Transform.LocalAngles = direction with { Z = Lean * beat * less };
        }, () => (Transform.LocalPosition, Transform.LocalAngles) = (position, direction));
    }

    IEnumerator<Wait> NewFace()
    {
        yield return Wait.Seconds(newFaceDelay);
        isCelebrating = false;
        AllowChanges(true);
        signpost.GetRandomNewface();
        signpost.Nod();
    }
}
