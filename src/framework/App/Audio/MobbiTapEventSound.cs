namespace Mobbi;

/// <summary>Plays its sounds for <see cref="TapEventId"/> when it is tapped.</summary>
public class MobbiTapEventSound : MobbiEventSounds, IPointerClick
{
    public const string TapEventId = "Mobbi_Tap";

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) Receive(TapEventId);
    }
}
