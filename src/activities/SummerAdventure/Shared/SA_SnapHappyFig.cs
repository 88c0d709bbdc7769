namespace Mobbi.SummerAdventure;

/// <summary>Photographer who reacts to taps as soon as he has arrived, even while he is still waving.</summary>
sealed class SA_SnapHappyFig : Photographer
{
    public SA_SnapHappyFig() => windingSeconds = 1.2f;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnPhoto += () => Sound.RaiseEvent("camera_click", Transform);
    }

    protected override void HandleArrived() => BecomeReady();

    protected override void WhenReadyToInteract() => TurnTo(Camera.GetCameraOf(this).Transform, () => WhenIdle(() => WaveAtCamera()));
}
