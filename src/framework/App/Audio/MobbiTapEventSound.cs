namespace Mobbi;

/// <summary>Plays a sound when the object is tapped. The sound is assigned to the event <see cref="TapEventId"/>.</summary>
public class MobbiTapEventSound : MobbiEventSounds, IPointerClick
{
    public const string TapEventId = "Mobbi_Tap";

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) HandleEvent(TapEventId);
    }
}
