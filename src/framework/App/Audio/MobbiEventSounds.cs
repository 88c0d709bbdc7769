namespace Mobbi;

/// <summary>Plays sounds for events, as long as the child is in its sub-scene.</summary>
public class MobbiEventSounds : EventSounds
{
    protected override bool CanPlay => MobbiAnimationStateSounds.AllowSoundsToPlay(Object);
}
