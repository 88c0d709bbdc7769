namespace Mobbi.WorldAnimals;

/// <summary>Deer in the woods that another character can ride. It calls when the player taps it or its rider.</summary>
public sealed class Deer : Giraffe
{
    public SoundClip callClip = null!;

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        SetTriggerBriefly("TapReact", resetAfter: .15f);
        PlayOnce(callClip);
    }
}
