namespace Mobbi.WorldAnimals;

/// <summary>A deer of the woods. It giggles at a tap, also at one on its rider.</summary>
public sealed class Deer : Giraffe
{
    public SoundClip callClip = null!;

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        Trigger("TapReact", .15f);
        PlayOnce(callClip);
    }
}
