using Mobbi.Tottle.States;

namespace Mobbi.HomeDecorating;

/// <summary>The girl in the bedroom. A tap sends her to the top of her slide, or down if she is already there.</summary>
public sealed class HomeDecoratingBedroomTottle : MobbiTottle
{
    const int GreetingCount = 6;

    public HDBEDRSlide Slide = null!;

    public void GreetUser()
    {
        HomeDecoratingBedroomSceneController.Instance.ResetTimeout();
        WaveAt(null);
        Sound.Play($"vo_hd_mobbi_hi-{Chance.Range(1, GreetingCount + 1):00}", Transform);
    }

    /// <summary>Allows her to jump while she climbs the slide, although she does not stand on the ground there.</summary>
    public override bool CanEnterState(ITottleState? state)
    {
        bool isClimbing = state is JumpingState && Slide.HasRider(this);
        return isClimbing ? !IsDragging : base.CanEnterState(state);
    }

    protected override void HandleTap()
    {
        if (!Slide.HandleTapOn(this)) base.HandleTap();
    }
}
