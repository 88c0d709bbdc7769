namespace Mobbi.PlayHouse;

/// <summary>Drawer of the nightstand, which bounces open and shoots confetti.</summary>
sealed class BedroomDrawer : SlidingDrawer
{
    public BedroomController room = null!;
    public ParticleSystem confetti = null!;
    public SoundClip[] confettiAudio = [];

    public BedroomDrawer() => ease = Tween.BounceOut;

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        room.CancelTimeOut();
    }

    protected override void HandleOpened()
    {
        room.KidGazeInAwe(confetti.Transform);
        room.PlayOneShot(GameRandom.Pick(confettiAudio));
        confetti.Play();
    }
}
