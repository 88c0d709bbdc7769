namespace Mobbi.AirplaneAdventures;

/// <summary>Rainbow between two clouds, which drifts through the sky and fades out.</summary>
public sealed class CloudRainbowIncidental : AbstractIncidental
{
    public FH_CloudOnRainbow rainbow = null!;

    protected override float EntryMargin => 2;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        Transform.LocalScale = new(GameRandom.Range(1.75f, 2.5f));
        CallAfter(.25f, rainbow.ShowRainbow);
    }

    protected override void OnUpdate() => Drift(.2f * target.Velocity);
}
