namespace Mobbi.FamilyCamping;

/// <summary>Component that emits puffs from the van's exhaust while the van drives.</summary>
public sealed class Exhaust : Component
{
    public CampingVan van = null!;

    /// <summary>Object pool of exhaust puffs, large enough for puffs with the maximum lifetime.</summary>
    public VanFart[] puffs = [];

    /// <summary>Interval between two exhaust puffs, in seconds.</summary>
    public float period = .55f;

    protected override void OnStarted() => CallEvery(period, EmitPuff);

    void EmitPuff()
    {
        if (!van.IsDrivingOnScreen) return;
        var freePuff = Array.Find(puffs, static puff => !puff.Object.IsActive);
        freePuff?.Object.IsActive = true;
    }
}
