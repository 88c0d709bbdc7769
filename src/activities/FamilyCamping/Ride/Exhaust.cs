namespace Mobbi.FamilyCamping;

/// <summary>Emits exhaust puffs while the van is driving.</summary>
public sealed class Exhaust : Component
{
    public CampingVan van = null!;

    /// <summary>Object pool of exhaust puffs. Must be large enough for puffs with the maximum lifetime.</summary>
    public VanFart[] puffs = [];

    /// <summary>Interval between exhaust puffs, in seconds.</summary>
    public float period = .55f;

    protected override void OnStarted() => CallEvery(period, EmitPuff);

    void EmitPuff()
    {
        if (!van.IsDrivingOnScreen) return;
        var freePuff = Array.Find(puffs, static puff => !puff.Object.IsActive);
        freePuff?.Object.IsActive = true;
    }
}
