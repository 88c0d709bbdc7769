namespace Mobbi;

/// <summary>Plays sounds in response to events, but only while the player is in the object's sub-scene.</summary>
public class MobbiEventSounds : EventSounds
{
    protected override bool CanPlay => MobbiAnimationStateSounds.AllowSoundsToPlay(Object);
}
