namespace Mobbi.NumberTrain;

/// <summary>Squeezed, it lets out a cloud and a rainbow.</summary>
public sealed class RainbowPresent : CelebrationProp
{
    public RainbowOnClouds rainbow = null!;

    public SoundClip cludPuffCLip = null!;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        rainbow.DoRainbow();
        Object.Animate("Pulse");
        Train.Instance.PlayClip(cludPuffCLip);
    }
}
