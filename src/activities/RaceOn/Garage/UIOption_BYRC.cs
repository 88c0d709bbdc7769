namespace Mobbi.RacingCars;

/// <summary>A button that changes one part of the car. Who changes it listens for its taps.</summary>
public sealed class UIOption_BYRC : AbstractTappable
{
    const float Pause = .15f;

    /// <summary>Its picture.</summary>
    public UiRect group = null!;

    public void HandleTimeout() => group.Wobble();

    protected override void HandleTap()
    {
        IsTappable = false;
        CallAfter(Pause, () => IsTappable = true);
        Glides.Kill(group.Transform);
        group.Transform.LocalAngles = default;
        group.Transform.LocalScale = Vector3.One;
        group.Transform.PunchScale(new(-.2f), .3f, vibrato: 6, elasticity: .8f);
        SceneController_BYRC.Instance.ResetTimeout();
    }
}
