namespace Mobbi.AirplaneAdventures;

/// <summary>Carries a rainbow between two clouds through the sky, until that has faded.</summary>
public sealed class CloudRainbowIncidental : AbstractIncidental
{
    public FH_CloudOnRainbow rainbow = null!;

    protected override float EntryMargin => 2;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        Transform.LocalScale = new(Chance.Between(1.75f, 2.5f));
        CallAfter(.25f, rainbow.DoRainbow);
    }

    protected override void OnUpdate() => Drift(.2f * target.Velocity);
}
