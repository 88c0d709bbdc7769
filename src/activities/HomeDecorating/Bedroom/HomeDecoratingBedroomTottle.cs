using Mobbi.Tottle.States;

namespace Mobbi.HomeDecorating;

/// <summary>Girl in the bedroom. When tapped, she climbs to the top of the slide, or slides down if she is already there.</summary>
public sealed class HomeDecoratingBedroomTottle : MobbiTottle
{
    const int GreetingCount = 6;

    public HDBEDRSlide Slide = null!;

    public void GreetUser()
    {
        HomeDecoratingBedroomSceneController.Instance.ResetTimeout();
        WaveAtCamera();
        Sound.Play($"vo_hd_mobbi_hi-{GameRandom.Range(1, GreetingCount + 1):00}", Transform);
    }

    /// <summary>
    /// Returns whether the girl can enter a state. Allows jumping while she climbs the slide, although she is not on the ground.
    /// </summary>
    public override bool CanEnterState(ITottleState? state)
    {
        bool isClimbing = state is JumpingState && Slide.HasRider(this);
        return isClimbing ? !IsDragging : base.CanEnterState(state);
    }

    protected override void HandleTap()
    {
        if (!Slide.TryHandleTap(this)) base.HandleTap();
    }
}
