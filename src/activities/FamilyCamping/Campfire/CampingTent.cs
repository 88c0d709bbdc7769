namespace Mobbi.FamilyCamping;

/// <summary>The family's tent at the campfire. Its door shows the silhouette of the last character to go to sleep.</summary>
public sealed class CampingTent : Component, IPointerClick
{
    /// <summary>Emission rate of the snoring particles while a character sleeps in the tent, in particles per second.</summary>
    const float SnoreRate = .8f;

    /// <summary>Height of the collapsed tent, as a fraction of its normal height.</summary>
    const float FlatHeight = .005f;

    /// <summary>
    /// Renderer of the tent's door with the silhouette of a sleeping character. Disabled while the tent is empty, or while a character is
    /// walking in or out.
    /// </summary>
    public SpriteRenderer tentRenderer = null!;

    /// <summary>Collider that receives taps on the tent. Disabled while the tent is collapsed.</summary>
    public Collider tentCollider = null!;

    /// <summary>Texture of the tent's door while a kid is sleeping in the tent.</summary>
    public Texture occupiedKidSprite = null!;

    /// <summary>Texture of the tent's door while an adult is sleeping in the tent.</summary>
    public Texture occupiedAdultSprite = null!;

    public AC_SnapPeg entrancePeg = null!;
    public AC_SnapPeg sleepingPeg = null!;

    /// <summary>Characters who appear as a sleeping kid on the tent's door.</summary>
    public List<AC_MobbiHuman> kidOccupants = [];

    /// <summary>Characters who appear as a sleeping adult on the tent's door.</summary>
    public List<AC_MobbiHuman> adultOccupants = [];

    public ParticleSystem snoringParticleSystem = null!;

    readonly List<AC_MobbiHuman> occupants = [];
    Tweener? heightChange;
    Vector3 originalScale;
    bool isCollapsed;

    public event Action? OnTap;

    /// <summary>Characters sleeping in the tent, in the order in which they entered.</summary>
    public IReadOnlyList<AC_MobbiHuman> Occupants => occupants;

    public bool IsOccupied => occupants.Count > 0;

    bool isAnimating => heightChange is { IsAlive: true };

    public bool IsOccupant(AC_MobbiHuman human) => occupants.Contains(human);

    /// <summary>Adds a sleeping character to the tent, and returns the new number of occupants.</summary>
    public int AddOccupant(AC_MobbiHuman occupant)
    {
        occupants.Add(occupant);
        SetOccupied(true, occupant);
        Sound.PlayIfIdle("vo_character_snore", Transform);
        return occupants.Count;
    }

    /// <summary>Removes a character from the tent, and returns the remaining number of occupants.</summary>
    public int RemoveOccupant(AC_MobbiHuman occupant)
    {
        occupants.Remove(occupant);
        if (!IsOccupied) SetOccupied(false, occupant: null);
        return occupants.Count;
    }

    /// <summary>Sets whether the tent's door shows a sleeping character.</summary>
    /// <param name="occupant">Character who determines whether the door shows a kid or an adult. Null to keep the current texture.</param>
    public void SetOccupied(bool value, AC_MobbiHuman? occupant)
    {
        if (occupant is not null) ShowOccupant(occupant);
        tentRenderer.IsEnabled = value;
        SetParticleEmmision(value ? SnoreRate : 0);
    }

    /// <summary>Sets the emission rate of the snoring particles, in particles per second.</summary>
    public void SetParticleEmmision(float value) => snoringParticleSystem.Rate = value;

    /// <summary>Makes the tent collapse. Has no effect if it is already collapsed or still moving.</summary>
    public void Collapse()
    {
        if (isAnimating || isCollapsed) return;
        isCollapsed = true;
        tentCollider.IsEnabled = false;
        Transform.PunchRotation(new(0, 0, GetRandomTilt()), seconds: .5f);
        heightChange = SetHeight(FlatHeight, seconds: .5f).WithEase(Ease.OutBounce);
    }

    /// <summary>Puts up the tent again after <see cref="Collapse"/>.</summary>
    public void Setup()
    {
        if (isAnimating || !isCollapsed) return;
        isCollapsed = false;
        heightChange = SetHeight(1, seconds: .25f).WithEase(Ease.OutBack).WhenDone(() => tentCollider.IsEnabled = true);
    }

    public void ToggleCollapse()
    {
        if (isCollapsed) Setup();
        else Collapse();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        Object.TriggerAnimation("Wobble");
        Sound.Play("sfx_tent_cloth", Transform);
        OnTap?.Invoke();
    }

    protected override void OnCreated()
    {
        originalScale = Transform.LocalScale;
        SetOccupied(false, occupant: null);
    }

    protected override void OnUpdate()
    {
        if (IsOccupied) tentRenderer.IsEnabled = !kidOccupants.Exists(IsInDoorway) && !adultOccupants.Exists(IsInDoorway);
    }

    bool IsInDoorway(AC_MobbiHuman human) => human.IsInTent && !IsOccupant(human);

    void ShowOccupant(AC_MobbiHuman occupant)
    {
        if (kidOccupants.Contains(occupant)) tentRenderer.Texture = occupiedKidSprite;
        else if (adultOccupants.Contains(occupant)) tentRenderer.Texture = occupiedAdultSprite;
    }

    static float GetRandomTilt() => 12 * GameRandom.Range(-.5f, .5f) * GameRandom.Range(2.75f, 4);

    Tweener SetHeight(float fraction, float seconds) =>
        Transform.ScaleTo(originalScale with { Y = originalScale.Y * fraction }, seconds);
}
