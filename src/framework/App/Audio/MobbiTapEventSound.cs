namespace Mobbi;

/// <summary>Plays the sounds of the event <see cref="TapEventId"/> when its object is tapped.</summary>
public class MobbiTapEventSound : MobbiEventSounds, IPointerClick
{
    public const string TapEventId = "Mobbi_Tap";

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) HandleEvent(TapEventId);
    }
}
