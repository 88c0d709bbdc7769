namespace Mobbi.FamilyCamping;

/// <summary>The family's tent. It knows who sleeps in it, shows the last of them in its door, and snores.</summary>
public sealed class CampingTent : Component, IPointerClick
{
    const float SnoreRate = .8f;

    /// <summary>Its door, which shows a sleeper or nothing.</summary>
    public SpriteRenderer tentRenderer = null!;

    public Picture occupiedKidSprite = null!, occupiedAdultSprite = null!;
    public AC_SnapPeg entrancePeg = null!, sleepingPeg = null!;
    public List<AC_MobbiHuman> kidOccupants = [], adultOccupants = [];
    public ParticleSystem snoringParticleSystem = null!;

    readonly List<AC_MobbiHuman> occupants = [];

    public event Action? OnTap;

    public AC_SnapPeg EntrancePeg => entrancePeg;

    public AC_SnapPeg SleepingPeg => sleepingPeg;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AC_MobbiHuman> Occupants => occupants;

    public bool IsOccupied => occupants.Count > 0;

    public bool IsOccupant(AC_MobbiHuman human) => occupants.Contains(human);

    public int AddOccupant(AC_MobbiHuman occupant)
    {
        occupants.Add(occupant);
        SetOccupied(true, occupant);
        Sound.PlayOnce("vo_character_snore", Transform);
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
        if (occupant is not null && kidOccupants.Contains(occupant)) tentRenderer.Picture = occupiedKidSprite;
        else if (occupant is not null && adultOccupants.Contains(occupant)) tentRenderer.Picture = occupiedAdultSprite;
        tentRenderer.IsEnabled = value;
        SetParticleEmmision(value ? SnoreRate : 0);
    }

    public void SetParticleEmmision(float value) => snoringParticleSystem.Rate = value;

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        Object.Act("Wobble");
        Sound.Play("sfx_tent_cloth", Transform);
        OnTap?.Invoke();
    }

    protected override void OnCreated() => SetOccupied(false, null);
}
