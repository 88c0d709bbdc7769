namespace Mobbi.FamilyCamping;

/// <summary>The family's tent. It knows who sleeps in it, shows the last of them in its door, and snores.</summary>
public sealed class CampingTent : Component, IPointerClick
{
    const float SnoreRate = .8f;
    const float FlatHeight = .005f;

    /// <summary>Its door, which shows a sleeper or nothing.</summary>
    public SpriteRenderer tentRenderer = null!;

    /// <summary>Off while it lies flat.</summary>
    public Collider tentCollider = null!;

    public Texture occupiedKidSprite = null!;
    public Texture occupiedAdultSprite = null!;
    public AC_SnapPeg entrancePeg = null!;
    public AC_SnapPeg sleepingPeg = null!;
    public List<AC_MobbiHuman> kidOccupants = [];
    public List<AC_MobbiHuman> adultOccupants = [];
    public ParticleSystem snoringParticleSystem = null!;

    readonly List<AC_MobbiHuman> occupants = [];
    Tweener? change;
    Vector3 size;
    bool isCollapsed;

    public event Action? OnTap;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AC_MobbiHuman> Occupants => occupants;

    public bool IsOccupied => occupants.Count > 0;

    bool isAnimating => change is { IsAlive: true };

    public bool IsOccupant(AC_MobbiHuman human) => occupants.Contains(human);

    public int AddOccupant(AC_MobbiHuman occupant)
    {
        occupants.Add(occupant);
        SetOccupied(true, occupant);
        Sound.PlayIfIdle("vo_character_snore", Transform);
        return occupants.Count;
    }

    public int RemoveOccupant(AC_MobbiHuman occupant)
    {
        occupants.Remove(occupant);
        if (!IsOccupied) SetOccupied(false, null);
        return occupants.Count;
    }

    public void SetOccupied(bool value, AC_MobbiHuman? occupant)
    {
        if (occupant is not null && kidOccupants.Contains(occupant)) tentRenderer.Texture = occupiedKidSprite;
        else if (occupant is not null && adultOccupants.Contains(occupant)) tentRenderer.Texture = occupiedAdultSprite;
        tentRenderer.IsEnabled = value;
        SetParticleEmmision(value ? SnoreRate : 0);
    }

    public void SetParticleEmmision(float value) => snoringParticleSystem.Rate = value;

    /// <summary>It falls down in a heap.</summary>
    public void Collapse()
    {
        if (isAnimating || isCollapsed) return;
        isCollapsed = true;
        tentCollider.IsEnabled = false;
        Transform.PunchRotation(new(0, 0, 12 * Chance.Range(-.5f, .5f) * Chance.Range(2.75f, 4)), .5f);
        change = Raise(FlatHeight, .5f).Eased(Ease.OutBounce);
    }

    /// <summary>It springs up again.</summary>
    public void Setup()
    {
        if (isAnimating || !isCollapsed) return;
        isCollapsed = false;
        change = Raise(1, .25f).Eased(Ease.OutBack).WhenDone(() => tentCollider.IsEnabled = true);
    }

    public void ToggleCollapse()
    {
        if (isCollapsed) Setup();
        else Collapse();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        Object.Animate("Wobble");
        Sound.Play("sfx_tent_cloth", Transform);
        OnTap?.Invoke();
    }

    protected override void OnCreated()
    {
        size = Transform.LocalScale;
        SetOccupied(false, null);
    }

    Tweener Raise(float progress, float seconds) => Transform.ScaleTo(size with { Y = size.Y * progress }, seconds);
}
