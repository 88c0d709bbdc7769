namespace Mobbi.NumberTrain;

/// <summary>Present that releases a cloud and a rainbow when pressed.</summary>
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
