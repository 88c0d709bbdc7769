namespace Mobbi.RacingCars;

/// <summary>Component for a toolbox that hops when tapped, while tools fly out.</summary>
public sealed class Toolbox_BYRC : AbstractTappable
{
    /// <summary>Visible part of the toolbox, which hops when tapped.</summary>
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
