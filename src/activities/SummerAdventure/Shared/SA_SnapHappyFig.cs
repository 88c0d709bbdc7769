using Toybox.Toys.People;

namespace Mobbi.SummerAdventure;

/// <summary>Comes by with a camera. He can be tapped from the moment he is here, and waves all the same.</summary>
sealed class SA_SnapHappyFig : Photographer
{
    public SA_SnapHappyFig() => delay = 1.2f;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnPhoto += () => Sound.Fire("camera_click", Transform);
    }

    protected override void HandleArrived() => BecomeReady();

    protected override void WhenReadyToInteract() => TurnTo(Camera.For(this).Transform, () => WhenIdle(() => WaveAt(null)));
}
