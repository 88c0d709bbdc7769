using Mobbi.Tottle.States;

namespace Mobbi.HomeDecorating;

/// <summary>The girl whose room it is. At the foot of her slide a tap sends her up, at its top it sends her down.</summary>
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

    /// <summary>Up the steps she jumps from where no ground is.</summary>
    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState && Slide.HasRider(this) ? !IsDragging : base.CanEnterState(state);

    protected override void HandleTap()
    {
        if (!Slide.HandleTapOn(this)) base.HandleTap();
    }
}
