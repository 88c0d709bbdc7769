namespace Mobbi.FeelingGood;

/// <summary>
/// Giant mix-and-match figure, whose legs, torso, head and hair the player can swap. It celebrates when its face has matched the signpost
/// for two seconds.
/// </summary>
public sealed class CharacterBuilder_FG : Component
{
    const float enableButtonsDelay = .5f;

    static readonly int partTypeCount = Enum.GetValues<BodyPartType>().Length;

    public SignpostExpressionsController signpost = null!;
    public BackgroundController backgroundController = null!;
    public BodyPartChangeMenu bodyPartChangeMenu = null!;
    public ParticleSystem faceVfx = null!;
    public ParticleSystem signpostVfx = null!;

    /// <summary>Small figures beside the stage, which celebrate with the giant figure.</summary>
    public MobbiTottle[] figs = [];

    /// <summary>Inactive prefabs of the giant figure's legs.</summary>
    public List<BodyPartBrick_FG> legList = [];

    /// <summary>Inactive prefabs of the giant figure's torsos.</summary>
    public List<BodyPartBrick_FG> bodyList = [];

    /// <summary>Inactive prefabs of the giant figure's heads, in the order of <see cref="Feeling.All"/>.</summary>
    public List<BodyPartBrick_FG> headList = [];

    /// <summary>Inactive prefabs of the giant figure's hairstyles.</summary>
    public List<BodyPartBrick_FG> hairList = [];

    /// <summary>Index of the current prefab for each type of body part, indexed by <see cref="BodyPartType"/>.</summary>
    public int[] currentPartIndex = new int[partTypeCount];

    /// <summary>Current body parts of the giant figure, indexed by <see cref="BodyPartType"/>.</summary>
    public BodyPartBrick_FG[] currentPartBrick = new BodyPartBrick_FG[partTypeCount];

    readonly FaceConfirmation confirmation;
    readonly PartStack parts;

    public CharacterBuilder_FG()
    {
        confirmation = new(this);
        parts = new(this);
    }

    /// <summary>Types of the giant figure's body parts, from bottom to top.</summary>
    public enum BodyPartType { Leg, Body, Head, Hair }

    public static CharacterBuilder_FG Instance { get; private set; } = null!;

    public bool BodyPartInteractionEnabled { get; set; } = true;

    internal BodyPartBrick_FG Head => parts.Get(BodyPartType.Head);

    internal int HeadIndex => currentPartIndex[(int)BodyPartType.Head];

    // Runs after the signpost, which selects its first face in the same frame.
    protected override int Order => 1;

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        GenerateRandomCharacter();
        backgroundController.SetBackgroundImmediate(HeadIndex);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    /// <summary>Gives the giant figure random body parts. The face never matches the signpost.</summary>
    public void GenerateRandomCharacter()
    {
        foreach (var type in Enum.GetValues<BodyPartType>()) parts.Set(type, PickRandomIndex(type));
    }

    int PickRandomIndex(BodyPartType type)
    {
        int count = GetPartListByType(type).Count;
        int index;
        // The figure must not start with the correct face.
        do index = GameRandom.Range(0, count);
        while (type == BodyPartType.Head && index == signpost.GetCurrentIndex());
        return index;
    }

    public void ReplaceLeg() => ReplacePart(BodyPartType.Leg, reverseOrder: false);

    public void ReplaceBody() => ReplacePart(BodyPartType.Body, reverseOrder: false);

    public void ReplaceHead() => ReplacePart(BodyPartType.Head, reverseOrder: false);

    public void ReplaceHair() => ReplacePart(BodyPartType.Hair, reverseOrder: false);

    /// <summary>Swaps a body part of the giant figure for the next or previous one of the same type.</summary>
    /// <param name="reverseOrder">Whether to use the previous body part instead of the next one.</param>
    public void ReplacePart(BodyPartType bodyPartType, bool reverseOrder)
    {
        if (bodyPartType == BodyPartType.Head) confirmation.Cancel();
        SetChangesEnabled(false);
        After(enableButtonsDelay, EnableButtons);
        parts.Swap(bodyPartType, GetNextIndex(bodyPartType, reverseOrder));
        parts.Hop(bodyPartType);
        Sound.Restart(SFX.fg_bodypart_change);
        if (bodyPartType == BodyPartType.Head) CheckCorrectFace();
    }

    int GetNextIndex(BodyPartType type, bool reverseOrder)
    {
        int count = GetPartListByType(type).Count;
        int step = reverseOrder ? count - 1 : 1;
        return (currentPartIndex[(int)type] + step) % count;
    }

    public List<BodyPartBrick_FG> GetPartListByType(BodyPartType bodyPartType) => bodyPartType switch
    {
        BodyPartType.Leg => legList,
        BodyPartType.Body => bodyList,
        BodyPartType.Head => headList,
        BodyPartType.Hair => hairList,
        _ => throw new ArgumentOutOfRangeException(nameof(bodyPartType)),
    };

    /// <summary>Checks whether the giant figure's face matches the signpost. If so, the figure celebrates after two seconds.</summary>
    public void CheckCorrectFace()
    {
        if (HasCorrectFace()) StartConfirmation();
    }

    internal bool HasCorrectFace() => signpost.GetCurrentIndex() == HeadIndex;

    void StartConfirmation()
    {
        confirmation.Start();
        Sound.PlayIfIdle(SFX.fg_timer_up);
        // The signpost nods at once, so that the player knows that the face matches and waits.
        signpost.AnimateNod();
        SceneController_FG.Instance.ResetTimeout();
    }

    internal void SetChangesEnabled(bool value)
    {
        bodyPartChangeMenu.SetButtonsInteractable(value);
        BodyPartInteractionEnabled = value;
    }

    // Enables the buttons with which the player exchanges body parts, except during a celebration.
    void EnableButtons()
    {
        if (!confirmation.IsCelebrating) SetChangesEnabled(true);
    }
}
