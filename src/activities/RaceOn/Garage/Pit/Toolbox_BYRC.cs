namespace Mobbi.RacingCars;

/// <summary>Toolbox that hops when tapped, with tools flying out.</summary>
public sealed class Toolbox_BYRC : AbstractTappable
{
    /// <summary>Visible part of the toolbox, which hops.</summary>
    public Transform group = null!;

    Vector3 basePosition;
    Vector3 baseRotation;
    Coroutine? hop;

    public ParticleSystem VFX { get; set; } = null!;

    protected override void OnStarted()
    {
        basePosition = group.LocalPosition;
        baseRotation = group.LocalEulerAngles;
    }

    protected override void HandleTap()
    {
        Sound.Restart(SFX.rcrs_brick_toolbox);
        VFX.Play();
        Hop.ForTools.Start(this, ref hop, group, () => basePosition, baseRotation);
        SceneController_BYRC.Instance.ResetTimeout();
    }
}
