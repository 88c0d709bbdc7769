namespace Mobbi.FamilyCamping;

/// <summary>Lets out a puff now and then while the van drives.</summary>
public sealed class Exhaust : Component
{
    public CampingVan van = null!;
    public VanFart puffTemplate = null!;
    public float period = .55f;

    protected override void OnStarted() => CallEvery(period, () =>
    {
        if (van.IsDrivingOnScreen) puffTemplate.Object.Copy(Transform, isActive: true);
    });
}
