namespace Mobbi.NumberTrain;

/// <summary>Component for a present that lets out a cloud and a rainbow when it is pressed.</summary>
public sealed class RainbowPresent : CelebrationProp
{
    public RainbowOnClouds rainbow = null!;

    public SoundClip cludPuffCLip = null!;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        rainbow.ShowRainbow();
        Object.TriggerAnimation("Pulse");
        Train.Instance.PlayClip(cludPuffCLip);
    }
}
