namespace Mobbi.FamilyCamping;

/// <summary>Lets out a puff now and then while the van drives.</summary>
public sealed class Exhaust : Component
{
    public CampingVan van = null!;

    /// <summary>Used again and again; enough for the longest life of a puff.</summary>
    public VanFart[] puffs = [];

    public float period = .55f;

    protected override void OnStarted() => CallEvery(period, () =>
    {
        if (van.IsDrivingOnScreen) Array.Find(puffs, static puff => !puff.Object.IsActive)?.Object.IsActive = true;
    });
}
